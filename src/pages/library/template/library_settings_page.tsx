import WidthFullRounded from '@mui/icons-material/WidthFullRounded';
import { useStore } from '@nanostores/react';
import type { LibraryPreset } from '../../../backend/model/library_preset';
import { DEFAULT_PRESET } from '../../../backend/settings/local_settings';
import { useTexts } from '../../../l10n/use_texts';
import { GroupCard } from '../../../widgets/layout/group_card';
import { SettingSelect } from '../../../widgets/settings/setting_select';
import { SettingSlider } from '../../../widgets/settings/setting_slider';
import { SettingsListPage } from '../../../widgets/settings/settings_list_page';
import { HeartIcon } from '../selectors/heart_icons';
import type { LibraryKind } from './library_kind';
import { startupPresets } from './startup_presets';
import { useMaxRowSize } from './use_max_row_size';

/** Settings for a library page: its startup preset and the number of diagrams per row. */
export function LibrarySettingsPage<P extends LibraryPreset<P>>({ kind }: { kind: LibraryKind<P> }) {
  const texts = useTexts();
  const { presets, rowSize, settingsTitle } = kind;
  const maxRowSize = useMaxRowSize();
  useStore(presets.saved);
  return (
    <SettingsListPage title={texts[settingsTitle]}>
      <GroupCard dividers>
        <SettingSelect
          icon={<HeartIcon />}
          title={texts.pageLibrarySettingStartupPreset}
          setting={presets.startup}
          values={startupPresets(presets, texts)}
          fallback={DEFAULT_PRESET}
        />
        <SettingSlider
          icon={<WidthFullRounded />}
          title={texts.pageLibrarySettingDiagramsPerRow}
          setting={rowSize}
          min={1}
          max={maxRowSize}
        />
      </GroupCard>
    </SettingsListPage>
  );
}
