import { RemoteSettings } from '../../backend/model/remote_settings';
import { LocalSettings } from '../../backend/settings/local_settings';
import { settingsNotifier } from '../../backend/state/notifiers';
import { usePage } from '../../widgets/navigation/navigator';
import { HandPage, LearnModePage, SoundPage, ThemePage } from './setup_pages';
import { StartPages } from './start_pages';

/** Lets a new learner make the app theirs. Each choice acts at once; whoever skips keeps what is set. */
export function SetupWizard() {
  const page = usePage();
  const complete = () => {
    LocalSettings.setupDone.value = true;
    void settingsNotifier.save(
      new RemoteSettings({
        setupDone: true,
        theme: LocalSettings.theme.value,
        guitarSynthType: LocalSettings.guitarSynth.value,
        actionMode: LocalSettings.learnActionMode.value,
        diagramLefty: LocalSettings.diagramLefty.value,
      }),
    );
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
