import { mdiTrophy, mdiTrophyOutline } from '@mdi/js';
import CalendarMonthRounded from '@mui/icons-material/CalendarMonthRounded';
import NumbersRounded from '@mui/icons-material/NumbersRounded';
import SignalCellularAltRounded from '@mui/icons-material/SignalCellularAltRounded';
import TimerRounded from '@mui/icons-material/TimerRounded';
import ButtonBase from '@mui/material/ButtonBase';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import type { Activity } from '../../backend/model/activities_by_day';
import type { DailyActivity } from '../../backend/model/daily_activity';
import type { QuizActivity } from '../../backend/model/quiz_activity';
import { dateFormat } from '../../l10n/dates';
import { useTexts } from '../../l10n/use_texts';
import { PASSING_SCORE } from '../../lessons/lesson_entry';
import type { QuizType } from '../../quizzes/quiz_type';
import { durationText } from '../../utils/duration_text';
import { UnwrapSwitcher } from '../../widgets/animation/unwrap_switcher';
import { CommunityIcon } from '../../widgets/icons/community_icon';
import { QuizTypeIcon } from '../../widgets/icons/quiz_type_icon';
import { GroupCardRow } from '../../widgets/layout/group_card_row';
import styles from './activity_rows.module.css';

interface RowProps<A extends Activity> {
  activity: A;
  expanded: boolean;
  onTap: () => void;
}

export function QuizActivityRow({ activity, ...row }: RowProps<QuizActivity>) {
  const texts = useTexts();
  const { lesson, quizType, score, isChallenge, difficulty } = activity;
  return (
    <ActivityRow
      {...row}
      activity={activity}
      icon={<NamedQuizTypeIcon quizType={quizType} />}
      title={lesson?.title(texts) ?? texts.unknown}
      trophy={isChallenge ? mdiTrophy : mdiTrophyOutline}
      perfect={score >= 100}
      passed={score >= PASSING_SCORE}
    >
      <div className={styles.facts}>
        <Fact icon={<SignalCellularAltRounded />} name={texts.showcaseQuizDifficultyTitle}>
          {difficulty.str(texts)}
        </Fact>
        <CountAndTime activity={activity} />
      </div>
    </ActivityRow>
  );
}

export function DailyActivityRow({ activity, ...row }: RowProps<DailyActivity>) {
  const texts = useTexts();
  return (
    <ActivityRow
      {...row}
      activity={activity}
      icon={<CalendarMonthRounded />}
      title={texts.dailyTitle}
      trophy={mdiTrophyOutline}
    >
      <div className={styles.facts}>
        <span className={styles.types}>
          {Array.from(activity.quizTypes, type => (
            <NamedQuizTypeIcon key={type.index} quizType={type} />
          ))}
        </span>
        <CountAndTime activity={activity} />
      </div>
      <div className={styles.themes}>
        {Array.from(activity.themes, theme => (
          <span key={theme.index}>{theme.str(texts)}</span>
        ))}
      </div>
    </ActivityRow>
  );
}

const NamedQuizTypeIcon = ({ quizType }: { quizType: QuizType }) => (
  <span className={styles.type} role="img" aria-label={quizType.str(useTexts())}>
    <QuizTypeIcon quizType={quizType} />
  </span>
);

interface ActivityRowProps extends RowProps<Activity> {
  icon: ReactNode;
  title: string;
  /** SVG path of the trophy icon next to the score. */
  trophy: string;
  perfect?: boolean;
  passed?: boolean;
  /** Details of the activity, which appear below the row when the learner taps the row. */
  children: ReactNode;
}

function ActivityRow({
  activity,
  expanded,
  onTap,
  icon,
  title,
  trophy,
  perfect = false,
  passed = false,
  children,
}: ActivityRowProps) {
  const texts = useTexts();
  const time = dateFormat(texts, { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' });
  return (
    <ButtonBase component="div" className={styles.row} aria-expanded={expanded} onClick={onTap}>
      <GroupCardRow
        icon={icon}
        text={title}
        subtitle={time.format(activity.timestamp)}
        trailing={
          <span className={styles.score}>
            <span className={clsx(perfect && styles.reached)}>{activity.score}</span>
            <CommunityIcon path={trophy} className={clsx(passed && styles.reached)} />
          </span>
        }
      />
      <UnwrapSwitcher shown={expanded}>
        <div className={styles.details}>{children}</div>
      </UnwrapSwitcher>
    </ButtonBase>
  );
}

function CountAndTime({ activity }: { activity: Activity }) {
  const texts = useTexts();
  return (
    <>
      <Fact icon={<NumbersRounded />} name={texts.showcaseQuizDurationTitle}>
        {`${activity.questionCount}`}
      </Fact>
      <Fact icon={<TimerRounded />} name={texts.pageActivityDuration}>
        {durationText(activity.duration)}
      </Fact>
    </>
  );
}

/** Value with an icon. Screen readers read the name in place of the icon. */
const Fact = ({ icon, name, children }: { icon: ReactNode; name: string; children: string }) => (
  <span className={styles.fact} role="img" aria-label={useTexts().labelAndValue(name, children)}>
    {icon}
    {children}
  </span>
);
