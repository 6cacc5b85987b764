import { RemoteSettings } from '../../backend/model/remote_settings';
import { LocalSettings } from '../../backend/settings/local_settings';
import { settingsNotifier } from '../../backend/state/notifiers';
import { usePage } from '../../widgets/navigation/navigator';
import { HandPage, LearnModePage, SoundPage, ThemePage } from './setup_pages';
import { StartPages } from './start_pages';

/**
 * Lets a new learner make the app theirs. Each choice acts, and is saved, at once: what an account holds may not be
 * known yet, and isn't overwritten by what the learner left as it was.
 */
export function SetupWizard() {
  const page = usePage();
  const complete = () => {
    LocalSettings.setupDone.value = true;
    void settingsNotifier.save(new RemoteSettings({ setupDone: true }));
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
