import ButtonBase from '@mui/material/ButtonBase';
import clsx from 'clsx';
import type { CSSProperties, ReactNode } from 'react';
import { useGuardedPress } from './guarded_press';
import styles from './round_button.module.css';

interface RoundButtonProps {
  text: ReactNode;
  onPressed?: () => void;
  /** True if the button submits the form that contains the button. */
  submits?: boolean;
  /** Minimum height of the button in pixels. Also the radius of its corners, unless `radius` is defined. */
  size?: number;
  radius?: number;
  outlined?: boolean;
  leading?: ReactNode;
  trailingIcon?: ReactNode;
  backgroundColor?: string;
  foregroundColor?: string;
  /** Colour of the ripple effect when the button is pressed. */
  overlayColor?: string;
  textStyle?: CSSProperties;
  /** Time after a press during which further presses are ignored, in milliseconds. */
  debounce?: number;
}

/** Text button with round ends. */
export function RoundButton({
  text,
  onPressed,
  submits = false,
  size = 56,
  radius = size,
  outlined = false,
  leading,
  trailingIcon,
  backgroundColor,
  foregroundColor,
  overlayColor,
  textStyle,
  debounce = 200,
}: RoundButtonProps) {
  const press = useGuardedPress(onPressed, debounce);
  const flat = backgroundColor === 'transparent';
  const look = clsx(styles.button, outlined && styles.outlined, flat && styles.flat);
  const colours = {
    ...(backgroundColor && { '--fill': backgroundColor }),
    ...(foregroundColor && { '--text': foregroundColor, '--border': foregroundColor }),
    ...(overlayColor && { '--overlay': overlayColor }),
  };
  return (
    <ButtonBase
      className={look}
      type={submits ? 'submit' : 'button'}
      onClick={press}
      style={{ minBlockSize: size, borderRadius: radius, ...colours } as CSSProperties}
    >
      {leading && <span className={styles.leading}>{leading}</span>}
      <span className={styles.label}>
        <span className={styles.text} style={textStyle}>
          {text}
        </span>
        {trailingIcon}
      </span>
    </ButtonBase>
  );
}
