import HistoryRounded from '@mui/icons-material/HistoryRounded';
import Badge from '@mui/material/Badge';
import IconButton from '@mui/material/IconButton';
import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { appVersion } from '../../platform/app_version';
import { openRoute } from '../../widgets/navigation/navigator';
import styles from './changelog_button.module.css';
import { isVersionNewer } from './is_version_newer';

/** Button that opens the changelog. Shows the app's version as a badge until the learner has read the changelog. */
export function ChangelogButton() {
  const texts = useTexts();
  const lastSeen = useStore(LocalSettings.lastSeenVersion);
  const isNewer = isVersionNewer(appVersion, lastSeen);
  const version = appVersion.split('.').slice(0, 2).join('.');
  const name = texts.pageSettingsChangelog;
  const open = () => {
    LocalSettings.lastSeenVersion.change(appVersion);
    openRoute('changelog', {});
  };
  return (
    <IconButton color="inherit" aria-label={isNewer ? `${version}, ${name}` : name} onClick={open}>
      <Badge invisible={!isNewer} badgeContent={version} classes={{ badge: styles.badge }}>
        <HistoryRounded />
      </Badge>
    </IconButton>
  );
}
