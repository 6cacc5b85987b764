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
  /** Buttons in the middle of the bottom bar. The bar has space for six buttons. */
  items: readonly ReactElement[];
  showPrevious: boolean;
  showNext: boolean;
  onPrevious: () => void;
  onNext: () => void;
  /** Called after a long press on the "Previous" button. */
  onPreviousLong?: () => void;
  /** Called after a long press on the "Next" button. */
  onNextLong?: () => void;
  /** True if the "Next" button scrolls down, because the chapter continues below the visible part. */
  moreBelow?: boolean;
  /** Button to show instead of the "Next" button. */
  next?: ReactNode;
}

const SLOTS = 6;
/** Maximum time between two taps that count as quick taps. */
const QUICK_TAP_MS = 400;

/** Bar at the bottom of a lesson or quiz, with the "Previous" and "Next" buttons. */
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
  const lastTap = useRef(Number.NEGATIVE_INFINITY);
  const ignoreQuickTap = (event: MouseEvent) => {
    // Ignores a quick tap that was meant for the "Next" button, which was here a moment ago.
    if (next && event.timeStamp - lastTap.current < QUICK_TAP_MS) event.stopPropagation();
    lastTap.current = event.timeStamp;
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
        <span className={styles.next} onClickCapture={ignoreQuickTap}>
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
