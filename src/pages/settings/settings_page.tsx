/*
 * Builds the main settings page from three cards: preferences, information about the app, and
 * legal documents. The preference rows are bound to stores in `LocalSettings`, so the page passes
 * no values down and keeps no state of its own. The other rows are buttons that open a page, a
 * dialog or a document. Each card fetches its own texts, so the cards can be moved or changed
 * independently.
 */
import AttributionRounded from '@mui/icons-material/AttributionRounded';
import ContrastRounded from '@mui/icons-material/ContrastRounded';
import DescriptionRounded from '@mui/icons-material/DescriptionRounded';
import EmailRounded from '@mui/icons-material/EmailRounded';
import HistoryRounded from '@mui/icons-material/HistoryRounded';
import PrivacyTipRounded from '@mui/icons-material/PrivacyTipRounded';
import RocketRounded from '@mui/icons-material/RocketRounded';
import StarRounded from '@mui/icons-material/StarRounded';
import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { appStore } from '../../platform/app_store';
import { appVersion } from '../../platform/app_version';
import { GroupCard } from '../../widgets/layout/group_card';
import { launchPrivacyPolicy, launchTermsAndConditions } from '../../widgets/navigation/launch_url';
import { openPage, openRoute } from '../../widgets/navigation/navigator';
import { SettingButton } from '../../widgets/settings/setting_button';
import { SettingSelect } from '../../widgets/settings/setting_select';
import { SettingSwitch } from '../../widgets/settings/setting_switch';
import { SettingsListPage } from '../../widgets/settings/settings_list_page';
import { ReminderSetting } from '../reminder/reminder_setting';
import { contactSupport } from './contact_support';
import { GuitarSetting } from './guitar_setting';
import { HandednessSetting } from './handedness_setting';
import { LanguageSetting } from './language_setting';
import { LicencesPage } from './licences_page';
import { themeValues } from './theme_values';

/** Page with the general settings. The library and the quizzes have settings pages of their own. */
export const SettingsPage = () => (
  <SettingsListPage title={useTexts().appBarSettings}>
    <General />
    <About />
    <Legal />
  </SettingsListPage>
);

/**
 * Rows with more logic, such as those for the language and the guitar, live in components of their
 * own. The theme and the fast learner mode need only a setting and a title, so they are written
 * out here.
 */
function General() {
  const texts = useTexts();
  return (
    <GroupCard title={texts.pageSettingsGeneral} dividers>
      <LanguageSetting />
      <SettingSelect
        icon={<ContrastRounded />}
        title={texts.pageSettingsTheme}
        setting={LocalSettings.theme}
        values={themeValues(texts)}
      />
      <ReminderSetting />
      <GuitarSetting />
      <HandednessSetting />
      <SettingSwitch
        icon={<RocketRounded />}
        title={texts.pageSettingsFastLearnerMode}
        setting={LocalSettings.learnActionMode}
      />
    </GroupCard>
  );
}

/**
 * The version row shows the installed version and leads to the changelog. It opens a named route,
 * while the licences below are opened as a page element.
 */
function About() {
  const texts = useTexts();
  // May be empty, in which case the row for rating the app is left out and the card starts with
  // the contact row.
  const store = appStore();
  return (
    <GroupCard title={texts.pageSettingsAbout} dividers>
      {store && (
        <SettingButton
          icon={<StarRounded />}
          iconColor="var(--mui-palette-primary-main)"
          title={texts.pageSettingsRateTheApp}
          chevron
          onTap={() => void store.openListing()}
        />
      )}
      <SettingButton
        icon={<EmailRounded />}
        title={texts.pageSettingsContact}
        chevron
        onTap={() => contactSupport(texts)}
      />
      <SettingButton
        icon={<HistoryRounded />}
        title={texts.pageSettingsVersion(appVersion)}
        chevron
        onTap={() => openRoute('changelog', {})}
      />
    </GroupCard>
  );
}

/**
 * The two documents are opened in the app's language, while the licence page takes no language.
 * Its list is loaded only when that page is rendered, so opening the settings doesn't wait for it.
 */
function Legal() {
  const texts = useTexts();
  // Subscribes to the setting, so that after a change of language in the card above, the buttons
  // pass on the new language and not the one from the first render.
  const language = useStore(LocalSettings.language);
  return (
    <GroupCard title={texts.pageSettingsLegal} dividers>
      <SettingButton
        icon={<DescriptionRounded />}
        title={texts.pageLoginTermsAndConditions}
        chevron
        onTap={() => void launchTermsAndConditions(language)}
      />
      <SettingButton
        icon={<PrivacyTipRounded />}
        title={texts.pageLoginPrivacyPolicy}
        chevron
        onTap={() => void launchPrivacyPolicy(language)}
      />
      <SettingButton
        icon={<AttributionRounded />}
        title={texts.pageSettingsOpenSourceLicenses}
        chevron
        onTap={() => void openPage(<LicencesPage />)}
      />
    </GroupCard>
  );
}
