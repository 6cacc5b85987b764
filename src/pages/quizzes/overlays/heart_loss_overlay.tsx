/*
 * Shows the row of hearts while one of them disappears. The timer, a tap and the dismissal of the
 * dialog all end in the same `remove` function, which the overlay helper supplies along with
 * handling `onDone`.
 */
import FavoriteBorderRounded from '@mui/icons-material/FavoriteBorderRounded';
import FavoriteRounded from '@mui/icons-material/FavoriteRounded';
import { useEffect } from 'react';
import { useLessonTexts } from '../../../l10n/use_texts';
import { showOverlay } from '../../../widgets/alerts/overlays';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { HEARTS } from '../quiz_run';
import { OverlayScreen } from './custom_overlay';
import styles from './heart_loss_overlay.module.css';

const ANIMATION_MS = 800;
const PAUSE_MS = 500;

interface HeartLossProps {
  /**
   * Count after the loss, so it is also the index of the heart that disappears. With 1 heart left,
   * heart 0 stays full, heart 1 is animated and later hearts are thin. The value must be below
   * `HEARTS`, or no heart is animated.
   */
  heartsLeft: number;
  /** True if screen readers also read "Wrong answer!". False if an explanation with this heading follows. */
  saysVerdict: boolean;
}

/** Shows the animation of a lost heart, and then calls `onDone`. A tap ends the animation early. */
export function showHeartLossOverlay(loss: HeartLossProps, onDone: () => void): void {
  showOverlay(remove => <HeartLoss {...loss} remove={remove} />, onDone);
}

function HeartLoss({ heartsLeft, saysVerdict, remove }: HeartLossProps & { remove: () => void }) {
  const texts = useLessonTexts();
  // Without a tap, the overlay stays for 800 + 500 = 1300 ms. The cleanup stops the timer after an
  // early end, so that it doesn't call `remove` again.
  useEffect(() => {
    const timer = setTimeout(remove, ANIMATION_MS + PAUSE_MS);
    return () => clearTimeout(timer);
  }, [remove]);
  // The hearts are only icons, so the dialog's label carries the number for screen readers.
  const hearts = texts.labelAndValue(texts.showcaseQuizHeartsTitle, `${heartsLeft}`);
  return (
    <OverlayScreen
      label={saysVerdict ? `${texts.pageLessonQuizWrongAnswer} ${hearts}` : hearts}
      onDismiss={remove}
      onTap={remove}
    >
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
