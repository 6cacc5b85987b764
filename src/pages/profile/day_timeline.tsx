import ButtonBase from '@mui/material/ButtonBase';
import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import { useMemo } from 'react';
import { dateFormat } from '../../l10n/dates';
import { useTexts } from '../../l10n/use_texts';
import { today } from '../../platform/today';
import { dayNumber, dayOfNumber } from '../../utils/calendar';
import styles from './day_timeline.module.css';

/** Days are counted from 1 January 1970, which is day 0. */
interface DayTimelineProps {
  firstDay: number;
  day: number;
  activeDays: { has(day: number): boolean };
  onChangeDay: (day: number) => void;
}

/** Row of five days with the selected day in the middle. A tap selects another day. */
export function DayTimeline({ firstDay, day: shown, activeDays, onChangeDay }: DayTimelineProps) {
  const texts = useTexts();
  const lastDay = dayNumber(useStore(today));
  const name = useMemo(() => dateFormat(texts, { dateStyle: 'full' }), [texts]);
  return (
    <div className={styles.band}>
      <div className={styles.days}>
        {[-2, -1, 0, 1, 2].map(distance => {
          const day = shown + distance;
          const date = dayOfNumber(day);
          if (distance === 0)
            return (
              <div key={distance} className={styles.shown} role="img" aria-label={name.format(date)}>
                {date.getDate()}
              </div>
            );
          if (day < firstDay || day > lastDay) return <span key={distance} />;
          return (
            <ButtonBase
              key={distance}
              className={clsx(styles.day, !activeDays.has(day) && styles.idle)}
              aria-label={name.format(date)}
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
