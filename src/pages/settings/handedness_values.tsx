import BackHandRounded from '@mui/icons-material/BackHandRounded';
import type { AppLocalizations } from '../../l10n/app_localizations';

/** The hands that diagrams can be drawn for, as the values of a `SettingSelect`: true is the left one. */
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
