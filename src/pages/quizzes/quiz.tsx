import CheckRounded from '@mui/icons-material/CheckRounded';
import FavoriteRounded from '@mui/icons-material/FavoriteRounded';
import { useStore } from '@nanostores/react';
import { type ReactElement, useState } from 'react';
import { SoundEffect } from '../../audio/sound_effect';
import { LocalSettings } from '../../backend/settings/local_settings';
import { askReviewIfAvailable } from '../../backend/settings/review';
import { dailyActivities, quizActivities } from '../../backend/state/notifiers';
import { useLessonTexts } from '../../l10n/use_texts';
import { PASSING_SCORE } from '../../lessons/lesson_entry';
import type { QuizQuestion } from '../../quizzes/question';
import { QuizShowExplanation } from '../../quizzes/quiz_show_explanation';
import { AnimatedProgressBar } from '../../widgets/animation/animated_progress_bar';
import { PopButton } from '../../widgets/navigation/pop_button';
import { ChapterPager } from '../lessons/chapter_pager';
import { LessonAppBar } from '../lessons/lesson_app_bar';
import { LessonBottomNavigation } from '../lessons/lesson_bottom_navigation';
import { toggleButtons } from '../lessons/toggles';
import { celebrateStreak } from './celebrate_streak';
import { exampleToggles } from './example_toggles';
import { explain } from './explanation';
import { showHeartLossOverlay } from './overlays/heart_loss_overlay';
import { PopScopeAlert } from './pop_scope_alert';
import { QuestionPage } from './question_page';
import styles from './quiz.module.css';
import { QuizRun } from './quiz_run';
import { ScorePage } from './score_page';
import { scoreSound } from './score_sound';
import { useConfetti } from './use_confetti';
import { playQuizSound, useQuizSounds } from './use_quiz_sounds';

export interface QuizProps {
  title: string;
  questions: readonly QuizQuestion[];
  /** In milliseconds since the epoch. */
  startTime: number;
  /** Whether the third error ends the quiz. */
  withHearts?: boolean;
  /** Whether answers make a sound of their own. */
  soundEffects?: boolean;
  /** When it counts as done, if not when it ends; in milliseconds since the epoch too. */
  countsAt?: number;
  /** Told once, with the last answer: the score out of 100, and the time. */
  onEnd: (score: number, endTime: number) => void;
  /** More buttons while there are questions. */
  questionActions?: readonly ReactElement[];
  /** The buttons beside the score. */
  endActions?: readonly ReactElement[];
  /** The heading of the score. */
  completeText: string;
  /** Whether the score is kept and may be the learner's best. Absent where that is no question. */
  scoreSaved?: boolean;
  previousBest?: number | undefined;
}

/** Runs a list of questions, from the first one to the score. */
export function Quiz({
  title,
  questions,
  startTime,
  withHearts = false,
  soundEffects = false,
  countsAt,
  onEnd,
  questionActions = [],
  endActions = [],
  completeText,
  scoreSaved,
  previousBest,
}: QuizProps) {
  const texts = useLessonTexts();
  useQuizSounds();
  const [run] = useState(
    () =>
      new QuizRun({
        questions,
        startTime,
        withHearts,
        stopsAfter,
        onAnswer: correct =>
          soundEffects && playQuizSound(correct ? SoundEffect.quizSuccess : SoundEffect.quizFailure),
        loseHeart: showHeartLossOverlay,
        onEnd,
      }),
  );
  const [isScoreNew, setScoreNew] = useState(true);
  const { canvas, throwConfetti } = useConfetti();
  const celebrate = () => {
    setScoreNew(false);
    playQuizSound(scoreSound(run.score));
    throwConfetti(run.score);
  };
  const { page, answers, explained } = useStore(run);
  const { isOver, isAtScore } = run;
  const question = questions[page];
  const answer = answers[page];
  const shown = !question ? [] : answer && explained.get(page) ? explain(question, answer) : [question];
  const onPop = () => {
    if (!isOver) return;
    const quizCount = quizActivities.models.length + dailyActivities.models.length;
    if (quizCount > 2 && run.score >= PASSING_SCORE) void askReviewIfAvailable();
    celebrateStreak(texts, new Date(countsAt ?? run.endTime ?? startTime));
  };

  return (
    <PopScopeAlert
      title={texts.pageLessonQuizExit}
      message={texts.pageLessonLoseProgress}
      popWithoutAlert={() => run.isOver || run.value.answers.length === 0}
      onPop={onPop}
    >
      <div className={styles.page}>
        <LessonAppBar title={title} complete={isAtScore} primary>
          {run.hearts !== undefined && (
            <span className={styles.hearts}>
              {run.hearts}
              <FavoriteRounded titleAccess={texts.showcaseQuizHeartsTitle} />
            </span>
          )}
        </LessonAppBar>
        <AnimatedProgressBar
          value={isOver ? 1 : answers.length / questions.length}
          color="var(--mui-palette-primary-main)"
          opacity={isAtScore ? 0 : 1}
        />
        <ChapterPager page={page} count={questions.length + 1} keep={false}>
          {index => {
            const question = questions[index];
            return question && !(isOver && index === run.lastPage) ? (
              <QuestionPage
                index={index}
                question={question}
                answer={answers[index]}
                explained={explained.get(index)}
                shown={index === page}
                onChoose={run.choose}
                onTurn={run.turn}
              />
            ) : (
              <ScorePage
                answers={answers}
                score={run.score}
                seconds={((run.endTime ?? startTime) - startTime) / 1000}
                title={completeText}
                shown={isAtScore}
                isNew={isScoreNew}
                celebrate={celebrate}
                saved={scoreSaved}
                previousBest={previousBest}
                onOpen={run.goTo}
              />
            );
          }}
        </ChapterPager>
        <LessonBottomNavigation
          complete={isAtScore}
          items={
            isAtScore
              ? endActions
              : [...toggleButtons(exampleToggles(...shown.map(({ example }) => example))), ...questionActions]
          }
          showPrevious={run.canGoBack}
          showNext={run.canGoOn || isAtScore}
          onPrevious={() => run.goTo(page - 1)}
          onNext={() => run.goTo(page + 1)}
          onPreviousLong={() => run.goTo(0)}
          onNextLong={() => run.goTo(run.lastPage)}
          next={
            isAtScore ? (
              <PopButton icon={<CheckRounded />} label={texts.pageLessonFinish} filled onPop={onPop} />
            ) : undefined
          }
        />
        <canvas ref={canvas} className={styles.confetti} />
      </div>
    </PopScopeAlert>
  );
}

function stopsAfter(correct: boolean): boolean {
  const wish = LocalSettings.quizShowExplanation.value;
  return wish === QuizShowExplanation.always || (wish === QuizShowExplanation.onError && !correct);
}
