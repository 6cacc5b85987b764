import ArrowBackRounded from '@mui/icons-material/ArrowBackRounded';
import ArrowDownwardRounded from '@mui/icons-material/ArrowDownwardRounded';
import ArrowForwardRounded from '@mui/icons-material/ArrowForwardRounded';
import clsx from 'clsx';
import type { ReactElement, ReactNode } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { GrowFadeSwitcher } from '../../widgets/animation/grow_fade_switcher';
import { TonalIconButton } from '../../widgets/buttons/filled_icon_button';
import styles from './lesson_bottom_navigation.module.css';

interface LessonBottomNavigationProps {
  complete: boolean;
  /** The buttons in the middle; six have room. */
  items: readonly ReactElement[];
  showPrevious: boolean;
  showNext: boolean;
  onPrevious: () => void;
  onNext: () => void;
  /** Whether the next button leads down the page before it leads on. */
  moreBelow?: boolean;
  /** In place of the next button. */
  next?: ReactNode;
}

const SLOTS = 6;

/** The bar that leads through a lesson or a quiz. */
export function LessonBottomNavigation({
  complete,
  items,
  showPrevious,
  showNext,
  onPrevious,
  onNext,
  moreBelow = false,
  next,
}: LessonBottomNavigationProps) {
  const texts = useTexts();
  return (
    <nav className={clsx(styles.bar, complete && styles.complete)}>
      <div className={styles.row}>
        <TonalIconButton
          className={clsx(styles.step, !showPrevious && styles.gone)}
          aria-label={texts.back}
          disabled={!showPrevious}
          onClick={onPrevious}
        >
          <ArrowBackRounded className={styles.arrow} />
        </TonalIconButton>
        <div className={styles.items}>
          {Array.from({ length: SLOTS }, (_, slot) => (
            <GrowFadeSwitcher key={slot}>{items[slot]}</GrowFadeSwitcher>
          ))}
        </div>
        {next ?? (
          <TonalIconButton
            className={clsx(styles.step, !showNext && styles.gone)}
            aria-label={moreBelow ? texts.pageLessonMoreBelow : texts.pageLessonNext}
            disabled={!showNext}
            onClick={onNext}
          >
            {moreBelow ? <ArrowDownwardRounded /> : <ArrowForwardRounded className={styles.arrow} />}
          </TonalIconButton>
        )}
      </div>
    </nav>
  );
}
