import DarkModeRounded from '@mui/icons-material/DarkModeRounded';
import LightModeRounded from '@mui/icons-material/LightModeRounded';
import SmartphoneRounded from '@mui/icons-material/SmartphoneRounded';
import { ThemeMode } from '../../backend/settings/theme_mode';
import type { AppLocalizations } from '../../l10n/app_localizations';

/** Returns the options of the theme setting, with their labels and icons. */
export const themeValues = (texts: AppLocalizations) =>
  new Map([
    [ThemeMode.system, { label: texts.pageSettingsThemeAuto, icon: <SmartphoneRounded /> }],
    [ThemeMode.light, { label: texts.pageSettingsThemeLight, icon: <LightModeRounded /> }],
    [ThemeMode.dark, { label: texts.pageSettingsThemeDark, icon: <DarkModeRounded /> }],
  ]);
