import EmojiEventsOutlined from '@mui/icons-material/EmojiEventsOutlined';
import EmojiEventsRounded from '@mui/icons-material/EmojiEventsRounded';
import TimerRounded from '@mui/icons-material/TimerRounded';
import TrendingDownRounded from '@mui/icons-material/TrendingDownRounded';
import TrendingFlatRounded from '@mui/icons-material/TrendingFlatRounded';
import TrendingUpRounded from '@mui/icons-material/TrendingUpRounded';
import clsx from 'clsx';
import { useEffect } from 'react';
import type { LessonTexts } from '../../l10n/lesson_texts';
import { useLessonTexts } from '../../l10n/use_texts';
import type { QuizQuestionChoice } from '../../quizzes/question';
import { durationText } from '../../utils/duration_text';
import icons from '../../widgets/icons/mirrored.module.css';
import { MetricCard } from './metric_card';
import styles from './score_page.module.css';
import { useCount } from './use_count';

/** Time between the appearance of the score and the start of the sound and confetti. */
const CELEBRATION_DELAY_MS = 400;

interface ScorePageProps {
  answers: readonly QuizQuestionChoice[];
  /** Percentage of right answers. */
  score: number;
  /** Duration of the quiz. */
  seconds: number;
  title: string;
  /** Whether the page is in view. The page is drawn in advance, but its animations wait until the page is in view. */
  shown: boolean;
  /** Whether the score hasn't been celebrated with sound and confetti yet. */
  isNew: boolean;
  celebrate: () => void;
  /** Whether the score is saved. Undefined in the daily challenge, whose score page doesn't mention saving. */
  saved: boolean | undefined;
  previousBest: number | undefined;
  /** Called with the index of a question when the learner wants to see the question again. */
  onOpen: (question: number) => void;
}

export function ScorePage({
  answers,
  score,
  seconds,
  title,
  shown,
  isNew,
  celebrate,
  saved,
  previousBest = 0,
  onOpen,
}: ScorePageProps) {
  const texts = useLessonTexts();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the learner first sees the score
  useEffect(() => {
    if (!shown || !isNew) return;
    const timer = setTimeout(celebrate, CELEBRATION_DELAY_MS);
    return () => clearTimeout(timer);
  }, [shown]);
  const part = useCount(shown, isNew ? 0 : 1);

  return (
    <section className={styles.page}>
      <div className={styles.content}>
        <h2 className={styles.title}>{title}</h2>
        <div className={styles.metrics}>
          <MetricCard
            value={`${Math.round(score * part)}`}
            label={texts.labelAndValue(texts.showcaseQuizTrophiesTitle, `${score}`)}
            icon={
              <>
                {saved ? <EmojiEventsRounded /> : <EmojiEventsOutlined />}
                {saved && <Trend change={score - previousBest} />}
              </>
            }
            tooltip={saved === undefined ? '' : tooltip(texts, score, saved ? previousBest : undefined)}
            onTap={celebrate}
          />
          <MetricCard
            value={durationText(Math.floor(seconds) * part)}
            label={texts.labelAndValue(texts.pageActivityDuration, durationText(Math.floor(seconds)))}
            icon={<TimerRounded />}
            highlighted
            onTap={celebrate}
          />
        </div>
        <div className={styles.answers}>
          {answers.map(({ correct }, index) => (
            <button
              key={index}
              type="button"
              className={correct ? styles.right : styles.wrong}
              aria-label={texts.labelAndValue(
                `${index + 1}`,
                correct ? texts.pageLessonQuizRightAnswer : texts.pageLessonQuizWrongAnswer,
              )}
              onClick={() => onOpen(index)}
            />
          ))}
        </div>
      </div>
    </section>
  );
}

function Trend({ change }: { change: number }) {
  if (change > 0) return <TrendingUpRounded className={clsx(icons.mirrored, styles.up)} />;
  if (change < 0) return <TrendingDownRounded className={clsx(icons.mirrored, styles.down)} />;
  return <TrendingFlatRounded className={icons.mirrored} />;
}

function tooltip(texts: LessonTexts, score: number, best: number | undefined): string {
  if (best === undefined) return texts.pageLessonQuizScoreNotSaved;
  return best < score
    ? texts.pageLessonQuizPreviousBestTooltip(best)
    : texts.pageLessonQuizCurrentBestTooltip(best);
}
