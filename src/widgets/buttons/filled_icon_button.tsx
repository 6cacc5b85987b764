/** Round icon buttons in three styles, from the most to the least noticeable: filled, tonal and outlined. */

import IconButton, { type IconButtonProps } from '@mui/material/IconButton';
import clsx from 'clsx';
import type { CSSProperties } from 'react';
import styles from './filled_icon_button.module.css';

export interface FilledIconButtonProps extends Omit<IconButtonProps, 'color'> {
  /** Background colour of a filled button, or outline colour of an outlined button. Defaults to a theme colour. */
  color?: string;
  /** Colour of the button's icon. Defaults to a theme colour. */
  foregroundColor?: string;
}

const make =
  (look: 'filled' | 'tonal') =>
  ({ color, foregroundColor, className = '', style, ...props }: FilledIconButtonProps) => (
    <IconButton
      className={clsx(styles[look], className)}
      style={{ '--background': color, '--foreground': foregroundColor, ...style } as CSSProperties}
      {...props}
    />
  );

export const FilledIconButton = make('filled');
export const TonalIconButton = make('tonal');

export function OutlinedIconButton({
  color,
  className = '',
  style,
  ...props
}: Omit<FilledIconButtonProps, 'foregroundColor'>) {
  return (
    <IconButton
      className={clsx(styles.outlined, className)}
      style={{ '--foreground': color, ...style } as CSSProperties}
      {...props}
    />
  );
}
