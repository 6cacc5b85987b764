/*
 * Builds the buttons of an open lesson: chapters and recap in the first row, quizzes in the second
 * if there are any. Recap state and read flags together decide whether the quizzes count as
 * unlocked. The tour steps form the outer layer around the tiles. Inside them, a GrowFadeSwitcher
 * holds a tile keyed by its progress, so new progress replaces the tile instead of changing it in
 * place.
 */
import clsx from 'clsx';
import { Fragment, type ReactNode } from 'react';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { QuizType } from '../../quizzes/quiz_type';
import { ShowcaseSteps } from '../../widgets/alerts/tour/showcase_steps';
import { GrowFadeSwitcher } from '../../widgets/animation/grow_fade_switcher';
import { type LessonPartsProps, recapState } from './lesson_parts';
import styles from './lesson_parts.module.css';
import { LessonTile } from './lesson_tile';
import { QuizTile } from './quiz_tile';
import { RecapTile } from './recap_tile';

type Step = (texts: AppLocalizations, lesson: Lesson, child: ReactNode) => ReactNode;

/**
 * Each quiz type of a lesson needs an entry here. The tour step also renders the tile, so without
 * a step the optional call below gives undefined and React draws nothing.
 */
const quizSteps = new Map<QuizType, Step>([
  [QuizType.theory, ShowcaseSteps.lessonTheory],
  [QuizType.visual, ShowcaseSteps.lessonVisual],
  [QuizType.audio, ShowcaseSteps.lessonAudio],
]);

/** Buttons on the open card of a lesson. They open the chapters, the recap and the quizzes. */
export function LessonTiles(props: LessonPartsProps) {
  const { lesson, status, doneChapters, fastLearner } = props;
  const texts = useTexts();
  const recap = recapState(props);
  // With a finished recap, [true, true] gives true and [true, false] gives false. An undefined
  // recap state also gives false.
  const unlocked = !!recap && !doneChapters.includes(false);
  const quizzes = lesson.quizTypes.map(quizType => {
    // Used as the key of the tile: going from no score to 80 mounts a new tile, while a status
    // with the same score keeps the old one.
    const score = status?.quizScore(quizType);
    const tile = (
      <div className={styles.wide}>
        <GrowFadeSwitcher>
          <QuizTile key={score} {...{ lesson, quizType, score, unlocked }} />
        </GrowFadeSwitcher>
      </div>
    );
    return <Fragment key={quizType.index}>{quizSteps.get(quizType)?.(texts, lesson, tile)}</Fragment>;
  });
  return (
    <div className={clsx(styles.parts, !lesson.hasQuiz && styles.single)}>
      <div className={styles.row}>
        {!fastLearner &&
          ShowcaseSteps.lessonLesson(
            texts,
            lesson,
            <div className={styles.wide}>
              <GrowFadeSwitcher>
                <LessonTile key={doneChapters.filter(Boolean).length} {...{ lesson, doneChapters }} />
              </GrowFadeSwitcher>
            </div>,
          )}
        {ShowcaseSteps.lessonRecap(
          texts,
          lesson,
          fastLearner,
          <div className={clsx(fastLearner && styles.wide)}>
            <GrowFadeSwitcher>
              <RecapTile key={`${recap}`} {...{ lesson, state: recap, fastLearner }} />
            </GrowFadeSwitcher>
          </div>,
        )}
      </div>
      {lesson.hasQuiz &&
        ShowcaseSteps.lessonChallenges(texts, lesson, <div className={styles.row}>{quizzes}</div>)}
    </div>
  );
}
