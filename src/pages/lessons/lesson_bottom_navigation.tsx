import ArrowBackRounded from '@mui/icons-material/ArrowBackRounded';
import ArrowDownwardRounded from '@mui/icons-material/ArrowDownwardRounded';
import ArrowForwardRounded from '@mui/icons-material/ArrowForwardRounded';
import clsx from 'clsx';
import { type MouseEvent, type ReactElement, type ReactNode, useRef } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { GrowFadeSwitcher } from '../../widgets/animation/grow_fade_switcher';
import { TonalIconButton } from '../../widgets/buttons/filled_icon_button';
import styles from './lesson_bottom_navigation.module.css';
import { useLongPress } from './use_long_press';

interface LessonBottomNavigationProps {
  complete: boolean;
  /** The buttons in the middle; six have room. */
  items: readonly ReactElement[];
  showPrevious: boolean;
  showNext: boolean;
  onPrevious: () => void;
  onNext: () => void;
  /** What the buttons do when they are held. */
  onPreviousLong?: () => void;
  onNextLong?: () => void;
  /** Whether the next button leads down the page before it leads on. */
  moreBelow?: boolean;
  /** In place of the next button. */
  next?: ReactNode;
}

const SLOTS = 6;
/** Presses that follow each other faster are meant for one and the same button. */
const QUICK_MS = 400;

/** The bar that leads through a lesson or a quiz. */
export function LessonBottomNavigation({
  complete,
  items,
  showPrevious,
  showNext,
  onPrevious,
  onNext,
  onPreviousLong,
  onNextLong,
  moreBelow = false,
  next,
}: LessonBottomNavigationProps) {
  const texts = useTexts();
  const previous = useLongPress(onPreviousLong);
  const following = useLongPress(onNextLong);
  // Whoever hurries on to the end doesn't mean the button that stands there.
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  const holdBack = (event: MouseEvent) => {
    if (next && event.timeStamp - lastPress.current < QUICK_MS) event.stopPropagation();
    lastPress.current = event.timeStamp;
  };
  const isEmpty = items.length === 0 && !showPrevious && !showNext;
  return (
    <nav className={clsx(styles.bar, complete && styles.complete, isEmpty && styles.empty)}>
      <div className={styles.row}>
        <TonalIconButton
          className={clsx(styles.step, !showPrevious && styles.gone)}
          aria-label={texts.pageLessonPrevious}
          disabled={!showPrevious}
          onClick={onPrevious}
          {...previous}
        >
          <ArrowBackRounded className={styles.arrow} />
        </TonalIconButton>
        <div className={styles.items}>
          {Array.from({ length: SLOTS }, (_, slot) => {
            const item = items[slot];
            return (
              <GrowFadeSwitcher key={slot}>
                {item && (
                  <div key={item.key} className={styles.item}>
                    {item}
                  </div>
                )}
              </GrowFadeSwitcher>
            );
          })}
        </div>
        <span className={styles.next} onClickCapture={holdBack}>
          {next ?? (
            <TonalIconButton
              className={clsx(styles.step, !showNext && styles.gone)}
              aria-label={moreBelow ? texts.pageLessonMoreBelow : texts.pageLessonNext}
              disabled={!showNext}
              onClick={onNext}
              {...following}
            >
              {moreBelow ? <ArrowDownwardRounded /> : <ArrowForwardRounded className={styles.arrow} />}
            </TonalIconButton>
          )}
        </span>
      </div>
    </nav>
  );
}
