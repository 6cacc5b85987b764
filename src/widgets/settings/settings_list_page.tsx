import { type ReactNode, useState } from 'react';
import { settingsNotifier } from '../../backend/state/notifiers';
import { ConstrainedSingleChildScrollView } from '../layout/constrained';
import { ConstraintSize } from '../layout/constraint_size';
import { PageBar } from '../layout/page_bar';
import { PullToRefresh } from '../layout/pull_to_refresh';
import styles from './settings_list_page.module.css';

interface SettingsListPageProps {
  title: string;
  /** Cards that contain the settings rows. */
  children: ReactNode;
}

/** Page with several settings. Pulling the page down loads changes that the learner made on other devices. */
export function SettingsListPage({ title, children }: SettingsListPageProps) {
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  return (
    <>
      <PageBar title={title} />
      <div className={styles.body}>
        <ConstrainedSingleChildScrollView
          controller={setScroller}
          size={ConstraintSize.medium}
          verticalPadding={16}
        >
          <div className={styles.cards}>{children}</div>
        </ConstrainedSingleChildScrollView>
        <PullToRefresh scroller={scroller} onRefresh={() => settingsNotifier.reload()} />
      </div>
    </>
  );
}
