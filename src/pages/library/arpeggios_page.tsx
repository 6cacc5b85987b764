import PaletteSharp from '@mui/icons-material/PaletteSharp';
import TuneRounded from '@mui/icons-material/TuneRounded';
import { useStore } from '@nanostores/react';
import { useMemo } from 'react';
import { ArpeggioPreset } from '../../backend/model/arpeggio_preset';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { ArpeggioSort } from '../../library/arpeggio_sort';
import { arpeggioPositionOptions, chordTypeOptions } from '../../library/menu_options';
import { useSharedKey } from '../../widgets/diagrams/key_scope';
import { arpeggioLevels, arpeggioSections } from './arpeggio_list';
import { OptionMenu } from './selectors/option_menu';
import { SortMenu } from './selectors/sort_menu';
import { shapeSortRules } from './shape_list';
import { LibraryPage } from './template/library_page';
import type { LibraryVisit } from './template/library_visit';

const sortRules = shapeSortRules(arpeggioLevels);

/** The arpeggio library: the notes of every chord all over the neck, in any key. */
export function ArpeggiosPage({ visit }: { visit: LibraryVisit<ArpeggioPreset> }) {
  const texts = useTexts();
  const rootKey = useSharedKey();
  const preset = useStore(visit.preset);
  const { subArpeggioTypes, arpeggioPositions, arpeggioSort } = preset;
  const sections = useMemo(() => arpeggioSections(preset, rootKey, texts), [preset, rootKey, texts]);

  const select = (types = subArpeggioTypes, positions = arpeggioPositions, sort = arpeggioSort) => {
    visit.select(ArpeggioPreset.noname(types, positions, sort));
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
              options={chordTypeOptions}
              rootKey={rootKey}
              icon={<PaletteSharp />}
              title={texts.pageLibraryMenuTypes}
              selected={subArpeggioTypes}
              onChanged={types => select(types)}
              expanded={LocalSettings.arpeggioExpandTypes}
            />
          ),
        },
        {
          stop: 'filters',
          menu: (
            <OptionMenu
              options={arpeggioPositionOptions}
              rootKey={rootKey}
              icon={<TuneRounded />}
              title={texts.pageLibraryMenuSystemsAndPositions}
              selected={arpeggioPositions}
              onChanged={positions => select(subArpeggioTypes, positions)}
              expanded={LocalSettings.arpeggioExpandPositions}
            />
          ),
        },
        {
          stop: 'sort',
          menu: (
            <SortMenu
              {...sortRules}
              value={arpeggioSort}
              onChanged={sort => select(subArpeggioTypes, arpeggioPositions, ArpeggioSort.from(sort))}
            />
          ),
        },
      ]}
    />
  );
}
