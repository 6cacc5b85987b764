import BackHandRounded from '@mui/icons-material/BackHandRounded';
import type { AppLocalizations } from '../../l10n/app_localizations';

/** Returns the options of the setting for left-handed diagrams, with their labels and icons. */
export const handednessValues = (texts: AppLocalizations) =>
  new Map([
    [false, { label: texts.pageSettingsDiagramsModeRightHanded, icon: <BackHandRounded /> }],
    [
      true,
      {
        label: texts.pageSettingsDiagramsModeLeftHanded,
        icon: <BackHandRounded style={{ scale: '-1 1' }} />,
      },
    ],
  ]);
