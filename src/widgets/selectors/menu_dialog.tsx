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
  /** Returns the dialog's result when the learner closes the dialog, for example with a tap outside. */
  dismissed?: () => unknown;
  /** True if all groups of options are expanded. Undefined for a menu without groups. */
  expanded?: boolean | undefined;
  onToggleExpanded?: () => void;
}

/** Dialog with the options of a library menu. */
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
      <div ref={scrollToSelected} className={styles.options}>
        {children}
      </div>
    </PageDialog>
  );
}

/** Scrolls a menu to its selected option, which a small screen might otherwise not show. */
function scrollToSelected(options: HTMLElement | null) {
  options
    ?.querySelector('[aria-current=true], [role=radio][aria-checked=true]')
    ?.scrollIntoView({ block: 'nearest' });
}

/** Group of menu options with a caption. Only one option of the group can be selected. */
export const MenuChoice = ({ title, children }: { title: string; children: ReactNode }) => (
  <div role="radiogroup" aria-label={title}>
    <p className={styles.heading} aria-hidden>
      {title}
    </p>
    {children}
  </div>
);

/** Caption between the options of a menu. */
export const MenuHeading = ({ children, dimmed = false }: { children: ReactNode; dimmed?: boolean }) => (
  <h3 className={dimmed ? `${styles.heading} ${styles.dimmed}` : styles.heading}>{children}</h3>
);
