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

/** Who learns here, and what practice has led to. */
export function ProfilePage() {
  const texts = useTexts();
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  // Nobody's streak is 0 because the records come late.
  const knowsQuizzes = useStore(quizActivities.loaded);
  const knowsChallenges = useStore(dailyActivities.loaded);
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
            {knowsQuizzes && knowsChallenges && (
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
