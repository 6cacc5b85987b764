/*
 * Gallery section with a button for each overlay and a small page on which the tour can run. The
 * overlays get invented streaks and callbacks that do nothing, so trying them out needs no learner
 * data.
 */
import HelpRounded from '@mui/icons-material/HelpRounded';
import Button from '@mui/material/Button';
import { useTexts } from '../../../l10n/use_texts';
import { Lesson } from '../../../lessons/lesson';
import { learnShowcaseKeys, ShowcaseSteps } from '../../../widgets/alerts/tour/showcase_steps';
import { TourHost, useTour } from '../../../widgets/alerts/tour/tour';
import { RoundButton } from '../../../widgets/buttons/round_button';
import { GroupCard } from '../../../widgets/layout/group_card';
import { showHeartLossOverlay } from '../../quizzes/overlays/heart_loss_overlay';
import {
  showCurrentStreakOverlay,
  showDailyOverlay,
  showDailyReminderOverlay,
} from '../../quizzes/overlays/streak_overlays';
import { Exhibit } from '../exhibit';
import styles from './animation.module.css';

/**
 * Base case for the streak overlays: 5 days now with a record of 7, so the current streak is not
 * the record. The entries below override single values of it.
 */
const streak = {
  currentStreak: 5,
  recordStreak: 7,
  challengeCount: 5,
  dailyChallengeCount: 0,
  pickReminderTime: () => {},
};
/**
 * Each name is both the label and the id of a button. `daily` is passed on directly and so
 * receives the click event; the wrappers of the others drop it.
 */
const overlays = {
  hearts: () => showHeartLossOverlay(1, () => {}),
  streak: () => showCurrentStreakOverlay(streak),
  // The current streak of 5 now equals the record.
  record: () => showCurrentStreakOverlay({ ...streak, recordStreak: 5 }),
  started: () => showCurrentStreakOverlay({ ...streak, currentStreak: 1, recordStreak: 1 }),
  daily: showDailyOverlay,
  reminder: () => showDailyReminderOverlay(() => {}),
};

/**
 * `TourExample` is a component of its own so that its call of `useTour` happens inside `TourHost`.
 */
export default function AlertsSection() {
  return (
    <div style={{ padding: 16 }}>
      <Exhibit name="Overlays">
        <div className={styles.row}>
          {Object.entries(overlays).map(([name, show]) => (
            <Button key={name} id={name} variant="outlined" onClick={show}>
              {name}
            </Button>
          ))}
        </div>
      </Exhibit>
      <Exhibit name="Tour">
        <TourHost>
          <TourExample />
        </TourHost>
      </Exhibit>
    </div>
  );
}

/**
 * Places targets for the steps on one page, with the same lesson wherever a step needs one. The
 * button starts the tour with the keys from `learnShowcaseKeys`. The empty block of 900 pixels
 * pushes the later targets far down, to show how the tour deals with a target that is usually
 * outside the window.
 */
function TourExample() {
  const texts = useTexts();
  const tour = useTour();
  const lesson = Lesson.noteNames;
  return (
    <>
      {ShowcaseSteps.lessonWelcome(
        texts,
        <RoundButton text={texts.showcaseTutorial} onPressed={() => tour.start(learnShowcaseKeys(true))} />,
      )}
      {ShowcaseSteps.lessonRow(
        texts,
        lesson,
        <GroupCard padded>
          A lesson's card
          {ShowcaseSteps.lessonProgress(
            texts,
            lesson,
            false,
            <HelpRounded sx={{ fontSize: 48, margin: 2 }} />,
          )}
        </GroupCard>,
      )}
      <div style={{ blockSize: 900 }} />
      {ShowcaseSteps.lessonRecap(texts, lesson, true, <GroupCard padded>Far below</GroupCard>)}
      {ShowcaseSteps.lessonChallenges(texts, lesson, <GroupCard padded>Three challenges</GroupCard>)}
      {ShowcaseSteps.lessonTheory(texts, lesson, <p>Theory</p>)}
      {ShowcaseSteps.lessonVisual(texts, lesson, <p>Visual</p>)}
      {ShowcaseSteps.lessonAudio(texts, lesson, <p>Audio</p>)}
      {ShowcaseSteps.lessonIcons(texts, lesson, <p>Icons</p>)}
      {ShowcaseSteps.lessonRank(texts, <HelpRounded />)}
    </>
  );
}
