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
import { dayName } from './day_name';
import { colourStrengths, daysOnMonthPage, firstOfMonth, monthOf } from './month_grid';

const MONTH_TURN_MS = 200;
/** Number of months that are drawn before and after the visible month, so that quick taps don't show an empty page. */
const PRERENDERED_MONTHS = 2;

/** Days are counted from 1 January 1970, which is day 0. */
interface ActivityCalendarProps {
  /** Earliest day that the learner can open in the calendar. The calendar starts with the month of this day. */
  firstDay: number;
  today: Date;
  activityCounts: ReadonlyMap<number, number>;
  /** Days without practice that didn't end the learner's streak, because they count as rest days. */
  restDays: ReadonlySet<number>;
  /** Called when the learner taps a day between `firstDay` and today. */
  onDayTap: (day: number) => void;
}

/**
 * Calendar of the learner's activities. Opens on the current month. Days with more activities have a stronger colour.
 */
export function ActivityCalendar({ firstDay, today, ...days }: ActivityCalendarProps) {
  const texts = useTexts();
  const view = useRef<HTMLDivElement>(null);
  /** Number of months between the visible month and the current month. */
  const [monthsBack, setMonthsBack] = useState(0);
  const thisMonth = monthOf(today);
  const monthCount = Math.max(thisMonth - monthOf(dayOfNumber(firstDay)), 0) + 1;
  const weekdays = useMemo(() => {
    // Arabic has no short names for weekdays, only letters.
    const name = dateFormat(texts, { weekday: texts.localeName === 'ar' ? 'narrow' : 'short' });
    return daysOnMonthPage(thisMonth)
      .slice(0, 7)
      .map(day => name.format(dayOfNumber(day)));
  }, [texts, thisMonth]);
  const title = (index: number) => monthTitle(firstOfMonth(thisMonth - index), texts);

  const changeMonth = (next: number) => {
    setMonthsBack(next);
    if (view.current) turnToPage(view.current, next, MONTH_TURN_MS);
  };
  usePageDrag(view, changeMonth);
  const followFinger = () => {
    const element = view.current;
    if (element?.clientWidth && !isScrolling(element))
      setMonthsBack(Math.round(Math.abs(element.scrollLeft) / element.clientWidth));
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
        {arrow(monthsBack + 1, ChevronLeftRounded)}
        <h2 className={styles.title}>{title(monthsBack)}</h2>
        {arrow(monthsBack - 1, ChevronRightRounded)}
      </div>
      <div className={styles.weekdays} aria-hidden>
        {weekdays.map(name => (
          <span key={name}>{name}</span>
        ))}
      </div>
      <div ref={view} className={styles.months} onScroll={followFinger}>
        {Array.from({ length: monthCount }, (_, index) => (
          <div key={thisMonth - index} className={styles.month} inert={index !== monthsBack}>
            {Math.abs(index - monthsBack) <= PRERENDERED_MONTHS && (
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
    const days = daysOnMonthPage(month);
    const strengths = colourStrengths(days, activityCounts);
    const lastDay = dayNumber(today);
    return days.map((day, index) => {
      const date = dayOfNumber(day);
      const look = [
        strengths[index] && styles.active,
        restDays.has(day) && styles.rest,
        day === lastDay && styles.today,
        monthOf(date) !== month && styles.outside,
      ];
      return (
        <button
          key={day}
          type="button"
          className={clsx(styles.day, look)}
          style={{ '--strength': `${(strengths[index] ?? 0) * 100}%` } as CSSProperties}
          disabled={day < firstDay || day > lastDay}
          aria-label={dayName(name.format(date), activityCounts.get(day) ?? 0, restDays.has(day), texts)}
          aria-current={day === lastDay ? 'date' : undefined}
          onClick={() => onDayTap(day)}
        >
          {date.getDate()}
        </button>
      );
    });
  },
);
