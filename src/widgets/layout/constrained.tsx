/** Components that limit the width of their content and centre it, so that it stays readable on wide screens. */

import type { CSSProperties, ReactNode, Ref } from 'react';
import styles from './constrained.module.css';
import { ConstraintSize } from './constraint_size';

interface ConstrainedWidgetProps {
  children: ReactNode;
  size: ConstraintSize;
  horizontalPadding?: number;
  verticalPadding?: number;
}

export function ConstrainedWidget({
  children,
  size,
  horizontalPadding = 0,
  verticalPadding = 0,
}: ConstrainedWidgetProps) {
  const style = {
    '--size': `${size.width}px`,
    '--side': `${horizontalPadding}px`,
    paddingBlock: verticalPadding,
  } as CSSProperties;
  return (
    <div className={styles.constrained} style={style}>
      {children}
    </div>
  );
}

interface ConstrainedSingleChildScrollViewProps {
  children: ReactNode;
  /** Ref that receives the scrolling element. */
  controller?: Ref<HTMLDivElement>;
  size: ConstraintSize;
  verticalPadding?: number;
}

export function ConstrainedSingleChildScrollView({
  children,
  controller,
  size,
  verticalPadding = 0,
}: ConstrainedSingleChildScrollViewProps) {
  return (
    <div ref={controller} className={styles.scrolls}>
      <ConstrainedWidget size={size} horizontalPadding={16} verticalPadding={verticalPadding}>
        {children}
      </ConstrainedWidget>
    </div>
  );
}

interface ConstrainedListViewProps {
  children: ReactNode;
  /** Ref that receives the scrolling element. */
  controller?: Ref<HTMLDivElement>;
}

export const ConstrainedListView = ({ children, controller }: ConstrainedListViewProps) => (
  <ConstrainedSingleChildScrollView controller={controller} size={ConstraintSize.medium}>
    {children}
  </ConstrainedSingleChildScrollView>
);

const rowSizes = [ConstraintSize.xsmall, ConstraintSize.small, ConstraintSize.medium, ConstraintSize.large];

/** Returns the maximum width of a library row with `rowSize` diagrams, or undefined if the width isn't limited. */
export function libraryRowConstraint(rowSize: number): ConstraintSize | undefined {
  return rowSize > 5 ? undefined : (rowSizes[rowSize - 1] ?? ConstraintSize.xlarge);
}
