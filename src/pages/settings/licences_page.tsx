/*
 * Reads the bundled licence file, lists one row for each licence, and opens a second page with the
 * full text when a row is tapped.
 */
import { use } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { loadAsset } from '../../platform/assets';
import { loadOnce } from '../../utils/load_once';
import { GroupCard } from '../../widgets/layout/group_card';
import { openPage } from '../../widgets/navigation/navigator';
import { SettingButton } from '../../widgets/settings/setting_button';
import { SettingsSinglePage } from '../../widgets/settings/settings_single_page';
import { type Licence, readLicences } from './licence_file';
import styles from './licences_page.module.css';

/**
 * `use` needs the same promise on each render, since a new one would suspend the page again. That
 * is why the loading is wrapped in `loadOnce` outside the component.
 */
const loadLicences = loadOnce<void, Licence[]>(async () =>
  readLicences(new TextDecoder().decode(await loadAsset('licences.txt'))),
);

/** Page that lists the packages used by the app. A tap on a package shows its licence. */
export const LicencesPage = () => (
  <SettingsSinglePage title={useTexts().pageSettingsOpenSourceLicenses}>
    <GroupCard dividers>
      {use(loadLicences()).map(licence => (
        <SettingButton
          key={licence.title}
          title={licence.title}
          chevron
          onTap={() => void openPage(<LicencePage {...licence} />)}
        />
      ))}
    </GroupCard>
  </SettingsSinglePage>
);

/**
 * Licence texts aren't translated, so they stay marked as English and left-to-right whatever the
 * app's language is.
 */
const LicencePage = ({ title, text }: Licence) => (
  <SettingsSinglePage title={title}>
    <p className={styles.text} lang="en" dir="ltr">
      {text}
    </p>
  </SettingsSinglePage>
);
