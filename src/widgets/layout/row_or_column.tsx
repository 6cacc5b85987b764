import type { CSSProperties, ReactNode } from 'react';

interface RowOrColumnProps {
  column: boolean;
  children: ReactNode;
  mainAxisAlignment?: CSSProperties['justifyContent'];
  /** `max` takes all the room there is along the axis, `min` what the children need. */
  mainAxisSize?: 'min' | 'max';
  spacing?: number;
}

/** Lays its children out under one another or side by side. */
export function RowOrColumn({
  column,
  children,
  mainAxisAlignment = 'start',
  mainAxisSize = 'max',
  spacing = 0,
}: RowOrColumnProps) {
  const extent = mainAxisSize === 'max' ? '100%' : 'fit-content';
  return (
    <div
      style={{
        display: 'flex',
        flexDirection: column ? 'column' : 'row',
        alignItems: 'center',
        justifyContent: mainAxisAlignment,
        gap: spacing,
        [column ? 'blockSize' : 'inlineSize']: extent,
      }}
    >
      {children}
    </div>
  );
}
