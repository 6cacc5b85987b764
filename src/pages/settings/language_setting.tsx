import CheckRounded from '@mui/icons-material/CheckRounded';
import TranslateRounded from '@mui/icons-material/TranslateRounded';
import CircularProgress from '@mui/material/CircularProgress';
import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { isLanguageMissing, shownLanguage } from '../../l10n/shown_language';
import { useTexts } from '../../l10n/use_texts';
import { SettingSelect } from '../../widgets/settings/setting_select';

/** Each language in its own words, so that everybody finds theirs. */
const languages = new Map([
  ['ar', { label: 'العربية', leadingText: '🇸🇦' }],
  ['de', { label: 'Deutsch', leadingText: '🇩🇪' }],
  ['en', { label: 'English (US)', leadingText: '🇺🇸' }],
  ['es', { label: 'Español', leadingText: '🇪🇸' }],
  ['fr', { label: 'Français', leadingText: '🇫🇷' }],
  ['id', { label: 'Indonesia', leadingText: '🇮🇩' }],
  ['it', { label: 'Italiano', leadingText: '🇮🇹' }],
  ['nl', { label: 'Nederlands', leadingText: '🇳🇱' }],
  ['pt', { label: 'Português (BR)', leadingText: '🇧🇷' }],
  ['ru', { label: 'Русский', leadingText: '🇷🇺' }],
  ['tr', { label: 'Türkçe', leadingText: '🇹🇷' }],
  ['ja', { label: '日本語', leadingText: '🇯🇵' }],
  ['ko', { label: '한국어', leadingText: '🇰🇷' }],
  ['zh_Hans', { label: '简体中文', leadingText: '🇨🇳' }],
  ['zh_Hant', { label: '繁體中文', leadingText: '🇹🇼' }],
]);

/** The app's language: a row or, where there is no list of settings, a button. */
export const LanguageSetting = ({ compact = false }: { compact?: boolean }) => (
  <SettingSelect
    icon={<TranslateRounded />}
    title={useTexts().pageSettingsLanguage}
    languageTitle
    setting={LocalSettings.language}
    values={languages}
    chosenMark={<LanguageMark />}
    chosenNote={<LanguageNote />}
    compact={compact}
  />
);

const useIsShown = () => useStore(shownLanguage) === useStore(LocalSettings.language);

/** A language that was chosen takes effect once it is there. */
const LanguageMark = () =>
  useIsShown() ? <CheckRounded /> : <CircularProgress size={24} color="inherit" aria-hidden />;

const LanguageNote = () => {
  const texts = useTexts();
  const isMissing = useStore(isLanguageMissing);
  return !useIsShown() && isMissing && <span role="status">{texts.pageSettingsLanguageMissing}</span>;
};
