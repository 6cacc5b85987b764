import CheckRounded from '@mui/icons-material/CheckRounded';
import TranslateRounded from '@mui/icons-material/TranslateRounded';
import CircularProgress from '@mui/material/CircularProgress';
import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { languages, languageTag } from '../../l10n/locale';
import { isLanguageMissing, shownLanguage } from '../../l10n/shown_language';
import { useTexts } from '../../l10n/use_texts';
import { SettingSelect } from '../../widgets/settings/setting_select';

const values = new Map(
  [...languages].map(([language, { name, flag }]) => [
    language,
    { label: name, lang: languageTag(language), leadingText: flag },
  ]),
);

/** Setting for the app's language. Appears as an icon button with `compact`, otherwise as a settings row. */
export const LanguageSetting = ({ compact = false }: { compact?: boolean }) => (
  <SettingSelect
    icon={<TranslateRounded />}
    title={useTexts().pageSettingsLanguage}
    languageTitle
    setting={LocalSettings.language}
    values={values}
    chosenMark={<LanguageMark />}
    chosenNote={<LanguageNote />}
    compact={compact}
  />
);

const useIsShown = () => useStore(shownLanguage) === useStore(LocalSettings.language);

/** Check mark next to the selected language. Replaced by a spinner while the texts of this language are loading. */
const LanguageMark = () =>
  useIsShown() ? <CheckRounded /> : <CircularProgress size={24} color="inherit" aria-hidden />;

const LanguageNote = () => {
  const texts = useTexts();
  const isMissing = useStore(isLanguageMissing);
  return !useIsShown() && isMissing && <span role="status">{texts.pageSettingsLanguageMissing}</span>;
};
