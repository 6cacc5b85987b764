import clsx from 'clsx';
import { type ReactNode, useRef } from 'react';
import { useStatusBarColour } from '../../theme/status_bar';
import { BackButton } from '../../widgets/navigation/back_button';
import { WholeWords } from '../../widgets/text/whole_words';
import styles from './lesson_app_bar.module.css';

interface LessonAppBarProps {
  title?: string;
  /** Fades the bar out, back button and all. */
  complete?: boolean;
  /** The first choice of colours instead of the second. */
  primary?: boolean;
  /** Beside the title. */
  children?: ReactNode;
}

export function LessonAppBar({ title, complete = false, primary = false, children }: LessonAppBarProps) {
  const bar = useRef<HTMLElement>(null);
  useStatusBarColour(bar);
  return (
    <header ref={bar} className={clsx(styles.bar, primary && styles.primary, complete && styles.complete)}>
      <span className={styles.back} inert={complete}>
        <BackButton />
      </span>
      {title && (
        <h1 className={styles.title} dir="auto">
          <WholeWords>{title}</WholeWords>
        </h1>
      )}
      <span className={styles.trailing}>{children}</span>
    </header>
  );
}
