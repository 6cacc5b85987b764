import LightbulbRounded from '@mui/icons-material/LightbulbRounded';
import RefreshRounded from '@mui/icons-material/RefreshRounded';
import { type ReactNode, use, useState } from 'react';
import { useLessonTexts } from '../../l10n/use_texts';
import { questionMaker } from '../../lessons/lesson_content';
import { loadLesson } from '../../lessons/load_lesson';
import { drawQuestions, quizSlots } from '../../quizzes/draw_questions';
import { QuizType } from '../../quizzes/quiz_type';
import { TonalIconButton } from '../../widgets/buttons/filled_icon_button';
import { QuizTypeIcon } from '../../widgets/icons/quiz_type_icon';
import { openRoute, replaceRoute } from '../../widgets/navigation/navigator';
import type { RouteProps } from '../../widgets/navigation/routes';
import { statusOf } from '../lessons/save_progress';
import { Quiz } from './quiz';
import { quizName } from './quiz_name';
import { saveQuiz } from './save_quiz';

/** Quiz of a lesson, taken for practice or as a challenge. Only challenges change the learner's best score. */
export function LessonQuiz(quiz: RouteProps['lessonQuiz']) {
  const { lesson, quizType, seed, questionCount, difficulty, challenge } = quiz;
  const texts = useLessonTexts();
  const content = use(loadLesson(lesson));
  const [questions] = useState(() =>
    drawQuestions(quizSlots(questionMaker(content, quizType), questionCount, difficulty), seed),
  );
  // Reads the previous best score only once, because the end of this quiz can save a new best score.
  const [previousBest] = useState(() => statusOf(lesson)?.quizScore(quizType));
  const otherTypes = lesson.quizTypes.filter(type => type !== quizType);
  const quizButton = (type: QuizType, icon: ReactNode) => (
    <TonalIconButton
      key={type.memberName}
      aria-label={quizName(type, texts)}
      onClick={() => replaceRoute('lessonQuizIntroduction', { lesson, quizType: type })}
    >
      {icon}
    </TonalIconButton>
  );
  return (
    <Quiz
      title={lesson.title(texts)}
      questions={questions}
      startTime={seed}
      withHearts={challenge}
      // Audio quizzes have no sound effects, because the effects would interrupt the music of the questions.
      soundEffects={quizType !== QuizType.audio}
      onEnd={(score, endTime) => saveQuiz(quiz, score, endTime)}
      completeText={challenge ? texts.pageLessonQuizChallengeComplete : texts.pageLessonQuizPracticeComplete}
      scoreSaved={challenge}
      previousBest={previousBest}
      questionActions={
        challenge
          ? []
          : [
              <TonalIconButton
                key="recap"
                aria-label={texts.pageLessonRecap}
                onClick={() => openRoute('lessonRecap', { lesson, fromQuiz: true })}
              >
                <LightbulbRounded />
              </TonalIconButton>,
            ]
      }
      endActions={[
        ...otherTypes.map(type => quizButton(type, <QuizTypeIcon quizType={type} />)),
        quizButton(quizType, <RefreshRounded />),
      ]}
    />
  );
}
