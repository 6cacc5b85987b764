import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './lesson_card_symbol.module.css';

interface LessonCardSymbolProps {
  icon: ReactNode;
  /** How far the part of the lesson is: done, within reach, or (none) not yet. */
  state?: boolean;
  textForTrue?: ReactNode;
  textForFalse?: ReactNode;
  textForNone?: ReactNode;
  highlight?: boolean;
}

/** The state of one part of a lesson on its closed card: a small icon and a few signs. */
export function LessonCardSymbol({
  icon,
  state,
  textForTrue,
  textForFalse = textForTrue,
  textForNone,
  highlight = false,
}: LessonCardSymbolProps) {
  const text = state === undefined ? textForNone : state ? textForTrue : textForFalse;
  const look = [
    styles.symbol,
    highlight ? styles.highlight : state === undefined && styles.faint,
    state && styles.done,
  ];
  return (
    <span className={clsx(look)}>
      {icon}
      {text && <span>{text}</span>}
    </span>
  );
}
