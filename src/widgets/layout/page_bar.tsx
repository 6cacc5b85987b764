import { type CSSProperties, type ReactNode, useRef } from 'react';
import { useStatusBarColour } from '../../theme/status_bar';
import { BackButton } from '../navigation/back_button';
import { PageTitle } from '../navigation/page_title';
import { StyledText } from '../text/styled_text';
import styles from './page_bar.module.css';

interface PageBarProps {
  /** Title in the page's top bar. Without a title, the top bar is transparent. */
  title?: string | undefined;
  actions?: ReactNode;
  color?: string | undefined;
  foregroundColor?: string | undefined;
}

/** Top bar of a page that was opened from another page, with a back button and a centred title. */
export function PageBar({ title, actions, color, foregroundColor }: PageBarProps) {
  const colours = {
    '--bar': title ? color : undefined,
    '--on-bar': title ? foregroundColor : undefined,
  } as CSSProperties;
  const bar = useRef<HTMLElement>(null);
  useStatusBarColour(bar);
  return (
    <header ref={bar} className={title ? styles.bar : `${styles.bar} ${styles.clear}`} style={colours}>
      <BackButton />
      {title && (
        <PageTitle className={styles.title} dir="auto">
          <StyledText>{title}</StyledText>
        </PageTitle>
      )}
      <div className={styles.actions}>{actions}</div>
    </header>
  );
}
