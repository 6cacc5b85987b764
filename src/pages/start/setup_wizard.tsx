import { LocalSettings } from '../../backend/settings/local_settings';
import { usePage } from '../../widgets/navigation/navigator';
import { HandPage, LearnModePage, SoundPage, ThemePage } from './setup_pages';
import { StartPages } from './start_pages';

/**
 * Pages on which a new learner chooses the theme, guitar sound, learning style and strumming hand. Saves only the
 * settings that the learner changes, because the account may contain other values that aren't loaded yet.
 */
export function SetupWizard() {
  const page = usePage();
  const complete = () => {
    LocalSettings.setupDone.change(true);
    page.close();
  };
  return (
    <StartPages
      onEnd={complete}
      pages={[
        <ThemePage key="theme" />,
        <SoundPage key="sound" />,
        <LearnModePage key="learnMode" />,
        <HandPage key="hand" />,
      ]}
    />
  );
}
