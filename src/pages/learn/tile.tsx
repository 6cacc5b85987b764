import ButtonBase from '@mui/material/ButtonBase';
import type { CSSProperties, ReactNode } from 'react';
import styles from './tile.module.css';

/** Corner radii in pixels; they follow the direction of reading. */
export interface CornerRadii {
  topStart: number;
  topEnd: number;
  bottomStart: number;
  bottomEnd: number;
}

interface TileProps {
  onTap: () => void;
  /** Of the outline. */
  color: string;
  borderRadius: CornerRadii;
  children: ReactNode;
  width?: number | string;
  height?: number;
  /** What the tile does, when it shows no text. */
  label?: string;
}

/** An outlined tile whose corners are rounded one by one, so that tiles can fit together into a larger shape. */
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
