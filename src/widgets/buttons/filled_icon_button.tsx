/** Round buttons that hold an icon and stand out from the page: filled, tonal for a second choice, outlined. */

import IconButton, { type IconButtonProps } from '@mui/material/IconButton';
import clsx from 'clsx';
import type { CSSProperties } from 'react';
import styles from './filled_icon_button.module.css';

export interface FilledIconButtonProps extends Omit<IconButtonProps, 'color'> {
  /** In place of the theme's colour for the fill, or for icon and outline of the outlined one. */
  color?: string;
  /** In place of the theme's colour for the icon. */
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
