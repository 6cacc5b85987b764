import { mdiCalendarStar, mdiFire } from '@mdi/js';
import CloseRounded from '@mui/icons-material/CloseRounded';
import Notifications from '@mui/icons-material/Notifications';
import TimerRounded from '@mui/icons-material/TimerRounded';
import { LocalSettings } from '../../../backend/settings/local_settings';
import { useTexts } from '../../../l10n/use_texts';
import { showOverlay } from '../../../widgets/alerts/overlays';
import { FilledIconButton, OutlinedIconButton } from '../../../widgets/buttons/filled_icon_button';
import { CommunityIcon } from '../../../widgets/icons/community_icon';
import { CustomOverlay } from './custom_overlay';

export interface StreakReport {
  /** Number of days in a row on which the learner has finished a quiz. */
  currentStreak: number;
  recordStreak: number;
  /** Number of lesson quizzes that the learner has finished as challenges. */
  challengeCount: number;
  dailyChallengeCount: number;
  /** Opens the dialog for the time of the daily reminder. If undefined, no reminder is offered. */
  pickReminderTime?: () => void;
}

/** Shows the learner's streak. Afterwards, may suggest the daily reminder or the daily challenge, each only once. */
export function showCurrentStreakOverlay(report: StreakReport): void {
  showOverlay(
    remove => <StreakCelebration {...report} remove={remove} />,
    () => {
      const { pickReminderTime } = report;
      const offer = nextOffer(report, {
        reminderOffered: !pickReminderTime || LocalSettings.notificationsAsked.value,
        dailyChallengeShown: LocalSettings.dailyOverlayShown.value,
      });
      if (offer === 'reminder' && pickReminderTime) {
        LocalSettings.notificationsAsked.change(true);
        showDailyReminderOverlay(pickReminderTime);
      } else if (offer === 'dailyChallenge') {
        LocalSettings.dailyOverlayShown.change(true);
        showDailyOverlay();
      }
    },
  );
}

/** Returns the next suggestion for the learner: first the daily reminder, and later the daily challenge. */
export function nextOffer(
  { challengeCount, dailyChallengeCount }: Pick<StreakReport, 'challengeCount' | 'dailyChallengeCount'>,
  made: { reminderOffered: boolean; dailyChallengeShown: boolean },
): 'reminder' | 'dailyChallenge' | undefined {
  if (!made.reminderOffered) return 'reminder';
  const hasOnlyQuizzes = challengeCount > 4 && dailyChallengeCount === 0;
  return !made.dailyChallengeShown && hasOnlyQuizzes ? 'dailyChallenge' : undefined;
}

function StreakCelebration({ currentStreak, recordStreak, remove }: StreakReport & { remove: () => void }) {
  const texts = useTexts();
  const started = currentStreak === 1;
  const record = () => {
    if (recordStreak === 1) return texts.pageActivityTomorrow;
    return currentStreak < recordStreak
      ? texts.pageActivityRecordIs(recordStreak)
      : texts.pageActivityNewRecord;
  };
  return (
    <CustomOverlay
      icon={<CommunityIcon path={mdiFire} />}
      title={started ? texts.pageActivityStreakStarted : texts.pageActivityNDayStreak(currentStreak)}
      text={record()}
      onDismiss={remove}
    />
  );
}

/** Shows an invitation to the daily challenge. */
function showDailyOverlay(): void {
  showOverlay(remove => <DailyInvitation remove={remove} />);
}

function DailyInvitation({ remove }: { remove: () => void }) {
  const texts = useTexts();
  return (
    <CustomOverlay
      icon={<CommunityIcon path={mdiCalendarStar} />}
      title={texts.dailyOverlayTitle}
      text={texts.dailyOverlayText}
      onDismiss={remove}
    />
  );
}

/** Asks whether the learner wants a daily reminder to practise. */
function showDailyReminderOverlay(pickReminderTime: () => void): void {
  showOverlay(remove => <ReminderOffer remove={remove} pickReminderTime={pickReminderTime} />);
}

function ReminderOffer({ remove, pickReminderTime }: { remove: () => void; pickReminderTime: () => void }) {
  const texts = useTexts();
  const setTime = () => {
    remove();
    pickReminderTime();
  };
  return (
    <CustomOverlay
      icon={<Notifications />}
      title={texts.dailyReminderOverlayTitle}
      text={texts.dailyReminderOverlayText}
      onDismiss={remove}
      actions={
        <>
          <OutlinedIconButton aria-label={texts.no} onClick={remove}>
            <CloseRounded />
          </OutlinedIconButton>
          <FilledIconButton aria-label={texts.yes} onClick={setTime}>
            <TimerRounded />
          </FilledIconButton>
        </>
      }
    />
  );
}
