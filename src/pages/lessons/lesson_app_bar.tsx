import clsx from 'clsx';
import { type ReactNode, useRef } from 'react';
import { useStatusBarColour } from '../../theme/status_bar';
import { BackButton } from '../../widgets/navigation/back_button';
import { PageTitle } from '../../widgets/navigation/page_title';
import { WholeWords } from '../../widgets/text/whole_words';
import styles from './lesson_app_bar.module.css';

interface LessonAppBarProps {
  title?: string;
  /** True after the last chapter of a lesson. The bar and its back button then fade out. */
  complete?: boolean;
  /** True to use the primary colour of the theme instead of the secondary colour. */
  primary?: boolean;
  /** Buttons beside the title. */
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
        <PageTitle className={styles.title} dir="auto">
          <WholeWords>{title}</WholeWords>
        </PageTitle>
      )}
      <span className={styles.trailing}>{children}</span>
    </header>
  );
}
