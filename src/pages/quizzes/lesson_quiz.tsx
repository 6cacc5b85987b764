import { use, useState } from 'react';
import { useLessonTexts } from '../../l10n/use_texts';
import { questionMaker } from '../../lessons/lesson_content';
import { loadLesson } from '../../lessons/load_lesson';
import { drawQuestions, quizSlots } from '../../quizzes/draw_questions';
import { QuizType } from '../../quizzes/quiz_type';
import { LaunchQuizButton } from '../../widgets/buttons/launch_quiz_button';
import { LaunchRecapButton } from '../../widgets/buttons/launch_recap_button';
import type { RouteProps } from '../../widgets/navigation/routes';
import { statusOf } from '../lessons/save_progress';
import { Quiz } from './quiz';
import { saveQuiz } from './save_quiz';

/** A quiz of a lesson: for practice, or as a challenge whose score is kept. */
export function LessonQuiz(quiz: RouteProps['lessonQuiz']) {
  const { lesson, quizType, seed, questionCount, difficulty, challenge } = quiz;
  const texts = useLessonTexts();
  const content = use(loadLesson(lesson));
  const [questions] = useState(() =>
    drawQuestions(quizSlots(questionMaker(content, quizType), questionCount, difficulty), seed),
  );
  // Read before the quiz, which may raise it.
  const [previousBest] = useState(() => statusOf(lesson)?.quizScore(quizType));
  const otherTypes = lesson.quizTypes.filter(type => type !== quizType);
  return (
    <Quiz
      title={lesson.title(texts)}
      questions={questions}
      startTime={seed}
      withHearts={challenge}
      // They would sound over what is still to be heard.
      soundEffects={quizType !== QuizType.audio}
      onEnd={(score, endTime) => saveQuiz(quiz, score, endTime)}
      completeText={challenge ? texts.pageLessonQuizChallengeComplete : texts.pageLessonQuizPracticeComplete}
      scoreSaved={challenge}
      previousBest={previousBest}
      questionActions={
        challenge ? [] : [<LaunchRecapButton key="recap" lesson={lesson} recapDone chaptersDone fromQuiz />]
      }
      endActions={[
        ...otherTypes.map(type => (
          <LaunchQuizButton key={type.memberName} lesson={lesson} quizType={type} iconOnly />
        )),
        <LaunchQuizButton key="restart" lesson={lesson} quizType={quizType} iconOnly restart />,
      ]}
    />
  );
}
