import AccountCircleRounded from '@mui/icons-material/AccountCircleRounded';
import { useStore } from '@nanostores/react';
import { useState } from 'react';
import { dailyActivities, lessonStatuses, quizActivities } from '../../backend/state/notifiers';
import { useTexts } from '../../l10n/use_texts';
import { BelowRoundedBar } from '../../widgets/layout/below_rounded_bar';
import { ConstrainedListView } from '../../widgets/layout/constrained';
import { PullToRefresh } from '../../widgets/layout/pull_to_refresh';
import { RoundedAppBar } from '../../widgets/layout/rounded_app_bar';
import { DailyCard } from '../daily/daily_card';
import { ChangelogButton } from './changelog_button';
import { Practice } from './practice';
import { ProfileCard } from './profile_card';
import styles from './profile_page.module.css';
import { Trophies } from './trophies';

/** Page with the learner's account, daily challenge, practice calendar and total scores. */
export function ProfilePage() {
  const texts = useTexts();
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  // Hides the streak and the scores until the records are loaded. Otherwise, they would wrongly show 0.
  const hasQuizzes = useStore(quizActivities.loaded);
  const hasChallenges = useStore(dailyActivities.loaded);
  return (
    <>
      <RoundedAppBar
        title={texts.appBarProfile}
        backgroundIcon={<AccountCircleRounded />}
        leading={<ChangelogButton />}
      />
      <BelowRoundedBar>
        <ConstrainedListView controller={setScroller}>
          <div className={styles.list}>
            <ProfileCard />
            <DailyCard />
            {hasQuizzes && hasChallenges && (
              <>
                <Practice />
                <Trophies />
              </>
            )}
          </div>
        </ConstrainedListView>
        <PullToRefresh scroller={scroller} onRefresh={reload} />
      </BelowRoundedBar>
    </>
  );
}

async function reload(): Promise<void> {
  await quizActivities.reload();
  await dailyActivities.reload();
  await lessonStatuses.reload();
}
