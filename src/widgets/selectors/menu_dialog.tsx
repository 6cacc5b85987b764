import ExpandLessRounded from '@mui/icons-material/ExpandLessRounded';
import ExpandMoreRounded from '@mui/icons-material/ExpandMoreRounded';
import DialogTitle from '@mui/material/DialogTitle';
import IconButton from '@mui/material/IconButton';
import type { ReactNode } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { PageDialog } from '../navigation/page_dialog';
import styles from './menu_dialog.module.css';

interface MenuDialogProps {
  title: string;
  children: ReactNode;
  /** What the menu answers when it is left without a choice, in whatever way. */
  dismissed?: () => unknown;
  /** Whether the groups are open; absent: there is nothing to open. */
  expanded?: boolean | undefined;
  onToggleExpanded?: () => void;
}

/** The dialog that a menu of the library opens. */
export function MenuDialog({ title, children, dismissed, expanded, onToggleExpanded }: MenuDialogProps) {
  const texts = useTexts();
  return (
    <PageDialog dismissed={dismissed} classes={{ paper: styles.dialog }}>
      <div className={styles.head}>
        <DialogTitle className={styles.title}>
          <span>{title}</span>
        </DialogTitle>
        {expanded !== undefined && (
          <IconButton
            className={styles.expand}
            aria-label={texts.pageLibraryMenuSingleOptions}
            aria-expanded={expanded}
            onClick={onToggleExpanded}
          >
            {expanded ? <ExpandLessRounded /> : <ExpandMoreRounded />}
          </IconButton>
        )}
      </div>
      <div ref={showChoice} className={styles.options}>
        {children}
      </div>
    </PageDialog>
  );
}

/** A low screen shows only a part of a menu at once: it opens where the present choice is in view. */
function showChoice(options: HTMLElement | null) {
  options
    ?.querySelector('[aria-current=true], [role=radio][aria-checked=true]')
    ?.scrollIntoView({ block: 'nearest' });
}

/** Options of which one is chosen, under a caption. */
export const MenuChoice = ({ title, children }: { title: string; children: ReactNode }) => (
  <div role="radiogroup" aria-label={title}>
    <p className={styles.heading} aria-hidden>
      {title}
    </p>
    {children}
  </div>
);

/** A caption between the options of a menu. */
export const MenuHeading = ({ children, dimmed = false }: { children: ReactNode; dimmed?: boolean }) => (
  <h3 className={dimmed ? `${styles.heading} ${styles.dimmed}` : styles.heading}>{children}</h3>
);
