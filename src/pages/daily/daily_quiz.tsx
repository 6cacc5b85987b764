import { use, useState } from 'react';
import { DailyActivity } from '../../backend/model/daily_activity';
import { dailyActivities } from '../../backend/state/notifiers';
import { useTexts } from '../../l10n/use_texts';
import { questionMaker } from '../../lessons/lesson_content';
import { loadLesson } from '../../lessons/load_lesson';
import { drawQuestions } from '../../quizzes/draw_questions';
import type { RouteProps } from '../../widgets/navigation/routes';
import { Quiz } from '../quizzes/quiz';
import { drawSlots, todaySeed } from './daily_choice';

/** Quiz of the daily challenge. The result counts for the day on which the learner started the quiz. */
export function DailyQuiz(challenge: RouteProps['dailyQuiz']) {
  const { startTime, quizTypes, themes } = challenge;
  const texts = useTexts();
  const [slots] = useState(() => drawSlots(challenge));
  // Starts to load all lessons at the same time, because `use` below waits for one lesson after another.
  for (const { lesson } of slots) void loadLesson(lesson);
  const makers = slots.map(({ lesson, quizType, difficulty }) => ({
    make: questionMaker(use(loadLesson(lesson)), quizType),
    difficulty,
  }));
  const [questions] = useState(() => drawQuestions(makers, todaySeed(startTime)));
  const save = (score: number, endTime: number) =>
    void dailyActivities.save(
      new DailyActivity(
        new Date(startTime),
        quizTypes,
        themes,
        questions.length,
        score,
        (endTime - startTime) / 1000,
        startTime,
      ),
    );
  return (
    <Quiz
      title={texts.dailyTitle}
      questions={questions}
      startTime={startTime}
      countsAt={startTime}
      soundEffects
      onEnd={save}
      completeText={texts.dailyComplete}
    />
  );
}
