import { mdiFireOff } from '@mdi/js';
import { useMemo, useState } from 'react';
import type { ActivitiesByDay, Activity } from '../../backend/model/activities_by_day';
import { DailyActivity } from '../../backend/model/daily_activity';
import { dateFormat, monthTitle } from '../../l10n/dates';
import { useTexts } from '../../l10n/use_texts';
import { dayOfNumber } from '../../utils/calendar';
import { CommunityIcon } from '../../widgets/icons/community_icon';
import { ConstrainedListView } from '../../widgets/layout/constrained';
import { GroupCard } from '../../widgets/layout/group_card';
import { PageBar } from '../../widgets/layout/page_bar';
import styles from './activity_day.module.css';
import { DailyActivityRow, QuizActivityRow } from './activity_rows';
import { DayTimeline } from './day_timeline';
import { hoursOf } from './hours';

/** Days are counted from 1 January 1970, which is day 0. */
interface ActivityDayProps {
  /** Day that the page shows when it opens. */
  day: number;
  /** Earliest day for which the learner can see activities. */
  firstDay: number;
  days: ActivitiesByDay;
  restDays: ReadonlySet<number>;
}

/** Page with the learner's activities on one day. A row at the top opens the days before and after. */
export function ActivityDay({ day: firstShown, firstDay, days, restDays }: ActivityDayProps) {
  const texts = useTexts();
  const [day, setDay] = useState(firstShown);
  const activities = days.get(day);
  return (
    <>
      <PageBar
        title={monthTitle(dayOfNumber(day), texts)}
        color="var(--mui-palette-primary-main)"
        foregroundColor="var(--mui-palette-primary-contrastText)"
      />
      <div className={styles.page}>
        <DayTimeline day={day} firstDay={firstDay} {...{ days, restDays }} onChangeDay={setDay} />
        {activities ? (
          <ConstrainedListView key={day}>
            <Hours activities={activities} />
          </ConstrainedListView>
        ) : (
          <div className={styles.nothing}>
            <CommunityIcon path={mdiFireOff} />
            <p>{restDays.has(day) ? texts.pageActivityRestDay : texts.pageActivityNoActivity}</p>
          </div>
        )}
      </div>
    </>
  );
}

function Hours({ activities }: { activities: readonly Activity[] }) {
  const texts = useTexts();
  const hour = useMemo(() => dateFormat(texts, { hour: 'numeric' }), [texts]);
  const hours = useMemo(() => hoursOf(activities), [activities]);
  const [expanded, setExpanded] = useState<Activity>();
  return (
    <div className={styles.hours}>
      {Array.from(hours, ([end, activities]) => (
        <GroupCard key={end} title={hour.format(end)} dividers>
          {activities.map((activity, index) => {
            const row = {
              expanded: activity === expanded,
              onTap: () => setExpanded(last => (last === activity ? undefined : activity)),
            };
            return activity instanceof DailyActivity ? (
              <DailyActivityRow key={`daily ${index}`} activity={activity} {...row} />
            ) : (
              <QuizActivityRow key={`quiz ${index}`} activity={activity} {...row} />
            );
          })}
        </GroupCard>
      ))}
    </div>
  );
}
