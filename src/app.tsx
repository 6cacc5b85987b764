import { useStore } from '@nanostores/react';
import { LocalSettings } from './backend/settings/local_settings';
import { shownLanguage } from './l10n/shown_language';
import { TextsProvider } from './l10n/use_texts';
import { InitPage } from './pages/home/init_page';
import { routes } from './pages/routes';
import { AppTheme } from './theme/app_theme';
import { Navigator } from './widgets/navigation/navigator';
import { StorageNotice } from './widgets/navigation/storage_notice';

/** Renders the app in the learner's language and theme. */
export function TavolenApp() {
  const mode = useStore(LocalSettings.theme);
  const language = useStore(shownLanguage);
  return (
    <AppTheme mode={mode.memberName} language={language}>
      <TextsProvider language={language}>
        <Navigator home={<InitPage />} routes={routes} />
        <StorageNotice />
      </TextsProvider>
    </AppTheme>
  );
}
