import ButtonBase from '@mui/material/ButtonBase';
import type { CSSProperties, ReactNode } from 'react';
import styles from './tile.module.css';

/** Corner radii in pixels. "Start" is the left side, or the right side in right-to-left languages. */
export interface CornerRadii {
  topStart: number;
  topEnd: number;
  bottomStart: number;
  bottomEnd: number;
}

interface TileProps {
  onTap: () => void;
  /** Colour of the button's outline. */
  color: string;
  borderRadius: CornerRadii;
  children: ReactNode;
  width?: number | string;
  height?: number;
  /** Description for screen readers, for buttons without a text. */
  label?: string;
}

/** Button with an outline. Each corner has its own radius, so that a group of buttons can look like one rounded box. */
export function Tile({ onTap, color, borderRadius, children, width, height, label }: TileProps) {
  const { topStart, topEnd, bottomStart, bottomEnd } = borderRadius;
  const style: CSSProperties = {
    inlineSize: width,
    blockSize: height,
    borderColor: color,
    borderStartStartRadius: topStart,
    borderStartEndRadius: topEnd,
    borderEndStartRadius: bottomStart,
    borderEndEndRadius: bottomEnd,
  };
  return (
    <ButtonBase className={styles.tile} style={style} onClick={onTap} aria-label={label}>
      {children}
    </ButtonBase>
  );
}
