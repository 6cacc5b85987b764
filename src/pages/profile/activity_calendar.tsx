import ChevronLeftRounded from '@mui/icons-material/ChevronLeftRounded';
import ChevronRightRounded from '@mui/icons-material/ChevronRightRounded';
import IconButton from '@mui/material/IconButton';
import clsx from 'clsx';
import { type CSSProperties, memo, useMemo, useRef, useState } from 'react';
import { dateFormat, monthTitle } from '../../l10n/dates';
import { useTexts } from '../../l10n/use_texts';
import { dayNumber, dayOfNumber } from '../../utils/calendar';
import { isScrolling } from '../../widgets/animation/animate_scroll';
import { turnToPage } from '../../widgets/animation/turn_page';
import { usePageDrag } from '../../widgets/gestures/drag_pages';
import styles from './activity_calendar.module.css';
import { daysAround, firstOfMonth, heatOf, monthOf } from './month_grid';

/** A month is turned in this time, in milliseconds. */
const TURN = 200;
/** Months on either side of the one shown that are drawn too, as two quick presses lead past the first. */
const AHEAD = 2;

/** Days are numbers of `dayNumber`. */
interface ActivityCalendarProps {
  /** The calendar begins in the month of this day. */
  firstDay: number;
  today: Date;
  activityCounts: ReadonlyMap<number, number>;
  /** Missed days that broke no streak. */
  restDays: ReadonlySet<number>;
  /** For days from the first one to today. */
  onDayTap: (day: number) => void;
}

/** The months since the learner began, opened on the present one. The more was done on a day, the stronger its colour. */
export function ActivityCalendar({ firstDay, today, ...days }: ActivityCalendarProps) {
  const texts = useTexts();
  const view = useRef<HTMLDivElement>(null);
  const [back, setBack] = useState(0);
  const thisMonth = monthOf(today);
  const monthCount = Math.max(thisMonth - monthOf(dayOfNumber(firstDay)), 0) + 1;
  const weekdays = useMemo(() => {
    const name = dateFormat(texts, { weekday: 'short' });
    return daysAround(thisMonth)
      .slice(0, 7)
      .map(day => name.format(dayOfNumber(day)));
  }, [texts, thisMonth]);
  const title = (monthsBack: number) => monthTitle(firstOfMonth(thisMonth - monthsBack), texts);

  const changeMonth = (next: number) => {
    setBack(next);
    if (view.current) turnToPage(view.current, next, TURN);
  };
  usePageDrag(view, changeMonth);
  const followFinger = () => {
    const element = view.current;
    if (element?.clientWidth && !isScrolling(element))
      setBack(Math.round(Math.abs(element.scrollLeft) / element.clientWidth));
  };
  const arrow = (next: number, Icon: typeof ChevronLeftRounded) => (
    <span className={styles.arrow}>
      {next >= 0 && next < monthCount && (
        <IconButton color="inherit" aria-label={title(next)} onClick={() => changeMonth(next)}>
          <Icon />
        </IconButton>
      )}
    </span>
  );

  return (
    <div className={styles.calendar}>
      <div className={styles.header}>
        {arrow(back + 1, ChevronLeftRounded)}
        <h2 className={styles.title}>{title(back)}</h2>
        {arrow(back - 1, ChevronRightRounded)}
      </div>
      <div className={styles.weekdays} aria-hidden>
        {weekdays.map(name => (
          <span key={name}>{name}</span>
        ))}
      </div>
      <div ref={view} className={styles.months} onScroll={followFinger}>
        {Array.from({ length: monthCount }, (_, index) => (
          <div key={thisMonth - index} className={styles.month} inert={index !== back}>
            {Math.abs(index - back) <= AHEAD && (
              <Month month={thisMonth - index} firstDay={firstDay} today={today} {...days} />
            )}
          </div>
        ))}
      </div>
    </div>
  );
}

const Month = memo(
  ({
    month,
    firstDay,
    today,
    activityCounts,
    restDays,
    onDayTap,
  }: ActivityCalendarProps & { month: number }) => {
    const texts = useTexts();
    const name = useMemo(() => dateFormat(texts, { dateStyle: 'full' }), [texts]);
    const days = daysAround(month);
    const heat = heatOf(days, activityCounts);
    const lastDay = dayNumber(today);
    return days.map((day, index) => {
      const date = dayOfNumber(day);
      const look = [
        heat[index] && styles.active,
        restDays.has(day) && styles.rest,
        day === lastDay && styles.today,
        monthOf(date) !== month && styles.outside,
      ];
      return (
        <button
          key={day}
          type="button"
          className={clsx(styles.day, look)}
          style={{ '--heat': `${(heat[index] ?? 0) * 100}%` } as CSSProperties}
          disabled={day < firstDay || day > lastDay}
          aria-label={name.format(date)}
          aria-current={day === lastDay ? 'date' : undefined}
          onClick={() => onDayTap(day)}
        >
          {date.getDate()}
        </button>
      );
    });
  },
);
