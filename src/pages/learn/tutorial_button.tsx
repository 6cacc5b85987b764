/*
 * Renders the start button of the guided tour inside the tour's welcome step. One setting decides
 * the icon, and another selects the steps when the button is pressed.
 */
import CheckRounded from '@mui/icons-material/CheckRounded';
import PlayArrowRounded from '@mui/icons-material/PlayArrowRounded';
import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { learnShowcaseKeys, ShowcaseSteps } from '../../widgets/alerts/tour/showcase_steps';
import { useTour } from '../../widgets/alerts/tour/tour';
import { RoundButton } from '../../widgets/buttons/round_button';
import styles from './tutorial_button.module.css';

/** Button that starts the guided tour of the learn page. After the tour, the button shows a check mark. */
export function TutorialButton() {
  const texts = useTexts();
  const tour = useTour();
  // Subscribes to the setting, so the check mark appears as soon as the value changes.
  const done = useStore(LocalSettings.learnTutorialDone);
  // The button stays active after the tour, so the learner can repeat it. The action mode is read
  // at the press, not during rendering, so the tour gets the mode of that moment.
  const button = (
    <RoundButton
      text={texts.showcaseTutorial}
      leading={done ? <CheckRounded className={styles.done} /> : <PlayArrowRounded />}
      size={80}
      radius={32}
      backgroundColor="var(--mui-palette-surfaceContainer)"
      foregroundColor="var(--mui-palette-onSurface)"
      onPressed={() => tour.start(learnShowcaseKeys(LocalSettings.learnActionMode.value))}
    />
  );
  return <div className={styles.tutorial}>{ShowcaseSteps.lessonWelcome(texts, button)}</div>;
}
