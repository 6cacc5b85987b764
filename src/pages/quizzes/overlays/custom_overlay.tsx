import CheckRounded from '@mui/icons-material/CheckRounded';
import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { useTexts } from '../../../l10n/use_texts';
import { GrowAndHover } from '../../../widgets/animation/looping_motion';
import { FilledIconButton } from '../../../widgets/buttons/filled_icon_button';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { StyledText } from '../../../widgets/text/styled_text';
import styles from './custom_overlay.module.css';

interface CustomOverlayProps {
  icon: ReactNode;
  /** Title of the overlay. Tags such as `<b>` are allowed. */
  title: string;
  text: string;
  onDismiss: () => void;
  /** Buttons of the overlay. By default, the overlay has a single button that closes it. */
  actions?: ReactNode;
}

/** Message that covers the whole screen, with a large icon, a title and a text. */
export function CustomOverlay({ icon, title, text, onDismiss, actions }: CustomOverlayProps) {
  const texts = useTexts();
  return (
    <OverlayScreen label={title.replace(/<[^>]*>/g, '')} onDismiss={onDismiss}>
      <ConstrainedWidget size={ConstraintSize.small} horizontalPadding={48}>
        <div className={styles.content}>
          <div className={styles.icon}>
            <GrowAndHover icon={icon} />
          </div>
          <h2 className={styles.title}>
            <StyledText>{title}</StyledText>
          </h2>
          <p className={styles.text}>
            <StyledText>{text}</StyledText>
          </p>
          <div className={styles.actions}>
            {actions ?? (
              <FilledIconButton aria-label={texts.done} onClick={onDismiss}>
                <CheckRounded />
              </FilledIconButton>
            )}
          </div>
        </div>
      </ConstrainedWidget>
    </OverlayScreen>
  );
}

interface OverlayScreenProps {
  label: string;
  children: ReactNode;
  /** Called when the learner closes the overlay, including with the Escape key or the device's back button. */
  onDismiss: () => void;
  onTap?: () => void;
}

/** Modal dialog that covers the whole screen. */
export function OverlayScreen({ label, children, onDismiss, onTap }: OverlayScreenProps) {
  const screen = useRef<HTMLDialogElement>(null);
  useEffect(() => screen.current?.showModal(), []);
  useLayoutEffect(() => {
    const dialog = screen.current;
    // Closes the dialog before React removes it. Otherwise, the browser wouldn't return the focus to the page.
    return () => dialog?.close();
  }, []);
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the escape key does the same
    <dialog
      ref={screen}
      className={styles.screen}
      aria-label={label}
      onClick={onTap}
      onClose={event => !event.currentTarget.open && onDismiss()}
    >
      {children}
    </dialog>
  );
}
