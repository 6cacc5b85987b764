import PaletteSharp from '@mui/icons-material/PaletteSharp';
import TuneRounded from '@mui/icons-material/TuneRounded';
import { useStore } from '@nanostores/react';
import { useMemo } from 'react';
import { ScalePreset } from '../../backend/model/scale_preset';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { scalePositionOptions, scaleTypeOptions } from '../../library/menu_options';
import { ScaleSort } from '../../library/scale_sort';
import { useSharedKey } from '../../widgets/diagrams/key_scope';
import { scaleLevels, scaleSections } from './scale_list';
import { OptionMenu } from './selectors/option_menu';
import { SortMenu } from './selectors/sort_menu';
import { shapeSortRules } from './shape_list';
import { LibraryPage } from './template/library_page';
import type { LibraryVisit } from './template/library_visit';

const sortRules = shapeSortRules(scaleLevels);

/** The scale library: every scale and mode all over the neck, on any tonic. */
export function ScalesPage({ visit }: { visit: LibraryVisit<ScalePreset> }) {
  const texts = useTexts();
  const rootKey = useSharedKey();
  const preset = useStore(visit.preset);
  const { subScaleTypes, scalePositions, scaleSort } = preset;
  const sections = useMemo(() => scaleSections(preset, rootKey, texts), [preset, rootKey, texts]);

  const select = (types = subScaleTypes, positions = scalePositions, sort = scaleSort) => {
    visit.select(ScalePreset.noname(types, positions, sort));
  };

  return (
    <LibraryPage
      visit={visit}
      sections={sections}
      legends
      menus={[
        {
          stop: 'palette',
          menu: (
            <OptionMenu
              options={scaleTypeOptions}
              rootKey={rootKey}
              icon={<PaletteSharp />}
              title={texts.pageLibraryMenuScalesAndModes}
              selected={subScaleTypes}
              onChanged={types => select(types)}
              expanded={LocalSettings.scaleExpandTypes}
            />
          ),
        },
        {
          stop: 'filters',
          menu: (
            <OptionMenu
              options={scalePositionOptions}
              rootKey={rootKey}
              icon={<TuneRounded />}
              title={texts.pageLibraryMenuSystemsAndPositions}
              selected={scalePositions}
              onChanged={positions => select(subScaleTypes, positions)}
              expanded={LocalSettings.scaleExpandPositions}
            />
          ),
        },
        {
          stop: 'sort',
          menu: (
            <SortMenu
              {...sortRules}
              value={scaleSort}
              onChanged={sort => select(subScaleTypes, scalePositions, ScaleSort.from(sort))}
            />
          ),
        },
      ]}
    />
  );
}
