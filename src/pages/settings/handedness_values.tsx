import BackHandRounded from '@mui/icons-material/BackHandRounded';
import type { AppLocalizations } from '../../l10n/app_localizations';

/** Returns the choices for the setting of left-handed diagrams: false is right-handed, true is left-handed. */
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
