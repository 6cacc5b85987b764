import FavoriteBorderRounded from '@mui/icons-material/FavoriteBorderRounded';
import FavoriteRounded from '@mui/icons-material/FavoriteRounded';
import { useEffect, useState } from 'react';
import { useLessonTexts } from '../../../l10n/use_texts';
import { showOverlay } from '../../../widgets/alerts/overlays';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { HEARTS } from '../quiz_run';
import { OverlayScreen } from './custom_overlay';
import styles from './heart_loss_overlay.module.css';

const animationTime = 800;
const restTime = 500;
/** A tap so soon is the second half of a double tap on the wrong answer. */
const doubleTapTime = 300;

/** Shows one of the hearts being lost, then calls back; a tap shortens it. */
export function showHeartLossOverlay(heartsLeft: number, onDone: () => void): void {
  showOverlay(remove => <HeartLoss heartsLeft={heartsLeft} remove={remove} />, onDone);
}

function HeartLoss({ heartsLeft, remove }: { heartsLeft: number; remove: () => void }) {
  const texts = useLessonTexts();
  const [shownAt] = useState(() => performance.now());
  const tap = () => {
    if (performance.now() - shownAt > doubleTapTime) remove();
  };
  useEffect(() => {
    const timer = setTimeout(remove, animationTime + restTime);
    return () => clearTimeout(timer);
  }, [remove]);
  // While a dialog is open, screen readers ignore the page behind it, where the verdict appears.
  const label = `${texts.pageLessonQuizWrongAnswer} ${texts.labelAndValue(texts.showcaseQuizHeartsTitle, `${heartsLeft}`)}`;
  return (
    <OverlayScreen label={label} onDismiss={remove} onTap={tap}>
      <ConstrainedWidget size={ConstraintSize.small}>
        <div className={styles.hearts}>
          {Array.from({ length: HEARTS }, (_, heart) => (
            <span key={heart} className={styles.heart}>
              {heart < heartsLeft && <FavoriteRounded />}
              {heart === heartsLeft && (
                <>
                  <FavoriteRounded className={styles.going} />
                  <FavoriteBorderRounded className={styles.gone} />
                </>
              )}
              {heart > heartsLeft && <FavoriteRounded className={styles.thin} />}
            </span>
          ))}
        </div>
      </ConstrainedWidget>
    </OverlayScreen>
  );
}
