import clsx from 'clsx';
import type { ReactNode } from 'react';
import { ConstrainedWidget } from '../../widgets/layout/constrained';
import { ConstraintSize } from '../../widgets/layout/constraint_size';
import { PageBar } from '../../widgets/layout/page_bar';
import { LanguageSetting } from '../settings/language_setting';
import styles from './login.module.css';

interface LoginPageTemplateProps {
  /** Title of the bar at the top, which also contains the back button. Without a title, the page has no bar. */
  title?: string;
  children: ReactNode;
}

/** Layout that all login pages share: an optional title bar, centred contents and the language button. */
export const LoginPageTemplate = ({ title, children }: LoginPageTemplateProps) => (
  <div className={styles.page}>
    {title && <PageBar title={title} />}
    <div className={clsx(styles.body, !title && styles.untitled)}>
      <ConstrainedWidget size={ConstraintSize.medium} horizontalPadding={16}>
        <div className={styles.column}>{children}</div>
      </ConstrainedWidget>
    </div>
    <div className={clsx(styles.languages, title && styles.besideTitle)}>
      <LanguageSetting compact />
    </div>
  </div>
);
