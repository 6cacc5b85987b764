import ButtonBase from '@mui/material/ButtonBase';
import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import { useMemo } from 'react';
import type { ActivitiesByDay } from '../../backend/model/activities_by_day';
import { dateFormat } from '../../l10n/dates';
import { useTexts } from '../../l10n/use_texts';
import { today } from '../../platform/today';
import { dayNumber, dayOfNumber } from '../../utils/calendar';
import { dayName } from './day_name';
import styles from './day_timeline.module.css';

/** Days are counted from 1 January 1970, which is day 0. */
interface DayTimelineProps {
  firstDay: number;
  day: number;
  days: ActivitiesByDay;
  restDays: ReadonlySet<number>;
  onChangeDay: (day: number) => void;
}

/** Row of five days with the selected day in the middle. A tap selects another day. */
export function DayTimeline({ firstDay, day: shown, days, restDays, onChangeDay }: DayTimelineProps) {
  const texts = useTexts();
  const lastDay = dayNumber(useStore(today));
  const format = useMemo(() => dateFormat(texts, { dateStyle: 'full' }), [texts]);
  return (
    <div className={styles.band}>
      <div className={styles.days}>
        {[-2, -1, 0, 1, 2].map(distance => {
          const day = shown + distance;
          const date = dayOfNumber(day);
          const name = dayName(format.format(date), days.get(day)?.length ?? 0, restDays.has(day), texts);
          if (distance === 0)
            return (
              <div key={distance} className={styles.shown} role="img" aria-label={name}>
                {date.getDate()}
              </div>
            );
          if (day < firstDay || day > lastDay) return <span key={distance} />;
          return (
            <ButtonBase
              key={distance}
              className={clsx(styles.day, !days.has(day) && styles.idle)}
              aria-label={name}
              onClick={() => onChangeDay(day)}
            >
              {date.getDate()}
            </ButtonBase>
          );
        })}
      </div>
    </div>
  );
}
