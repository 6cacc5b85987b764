/** Round icon buttons in three styles, from the most to the least noticeable: filled, tonal and outlined. */

import IconButton, { type IconButtonProps } from '@mui/material/IconButton';
import clsx from 'clsx';
import type { CSSProperties } from 'react';
import styles from './filled_icon_button.module.css';

export interface FilledIconButtonProps extends Omit<IconButtonProps, 'color'> {
  /** Background colour of a filled button, or outline colour of an outlined button. Defaults to a theme colour. */
  color?: string;
  /** Colour of the icon in a filled or tonal button. Defaults to a theme colour. */
  foregroundColor?: string;
}

interface RoundIconButtonProps extends FilledIconButtonProps {
  look: 'filled' | 'tonal' | 'outlined';
}

/** Icon button whose look can change. The button then keeps the keyboard focus. */
export function RoundIconButton({
  look,
  color,
  foregroundColor,
  className = '',
  style,
  ...props
}: RoundIconButtonProps) {
  const colours =
    look === 'outlined'
      ? { '--foreground': color }
      : { '--background': color, '--foreground': foregroundColor };
  return (
    <IconButton
      className={clsx(styles[look], className)}
      style={{ ...colours, ...style } as CSSProperties}
      {...props}
    />
  );
}

const make = (look: RoundIconButtonProps['look']) => (props: FilledIconButtonProps) => (
  <RoundIconButton look={look} {...props} />
);

export const FilledIconButton = make('filled');
export const TonalIconButton = make('tonal');
export const OutlinedIconButton = make('outlined');
