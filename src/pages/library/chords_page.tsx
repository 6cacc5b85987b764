import PaletteSharp from '@mui/icons-material/PaletteSharp';
import { useStore } from '@nanostores/react';
import { useMemo } from 'react';
import { ChordPreset } from '../../backend/model/chord_preset';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { ChordFilter } from '../../library/chord_filter';
import { ChordSort } from '../../library/chord_sort';
import { chordInversionOptions, chordPositionOptions, chordTypeOptions } from '../../library/menu_options';
import { useSharedKey } from '../../widgets/diagrams/key_scope';
import { chordSections, chordSortRules } from './chord_list';
import { ChordVariantPage } from './chord_variant_page';
import { MultiOptionMenu } from './selectors/multi_option_menu';
import { OptionMenu } from './selectors/option_menu';
import { SortMenu } from './selectors/sort_menu';
import { LibraryPage } from './template/library_page';
import type { LibraryVisit } from './template/library_visit';

/** Chord library: all voicings of all chord types, in any key. */
export function ChordsPage({ visit }: { visit: LibraryVisit<ChordPreset> }) {
  const texts = useTexts();
  const rootKey = useSharedKey();
  const preset = useStore(visit.preset);
  const { subChordTypes, chordFilter, chordSort } = preset;

  const sections = useMemo(
    () =>
      chordSections({
        preset,
        rootKey,
        texts,
        page: chord => (
          <ChordVariantPage {...chord} inlineVariants={preset.chordSort.inlineVariants ?? false} />
        ),
      }),
    [preset, rootKey, texts],
  );

  const select = (types = subChordTypes, filter = chordFilter, sort = chordSort) => {
    visit.select(ChordPreset.noname(types, filter, sort));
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
              icon={<PaletteSharp />}
              title={texts.pageLibraryMenuTypes}
              selected={subChordTypes}
              onChanged={types => select(types)}
              expanded={LocalSettings.chordExpandTypes}
            />
          ),
        },
        {
          stop: 'filters',
          menu: (
            <MultiOptionMenu
              title={texts.pageLibraryMenuFilters}
              choices={[
                {
                  label: texts.pageLibraryMenuInversions,
                  options: chordInversionOptions,
                  selected: chordFilter.chordInversions,
                },
                {
                  label: texts.pageLibraryMenuVoicingsAndPositions,
                  options: chordPositionOptions,
                  selected: chordFilter.chordPositions,
                },
              ]}
              onChanged={(inversions, positions) =>
                select(subChordTypes, new ChordFilter(inversions, positions))
              }
              expanded={LocalSettings.chordExpandFilters}
            />
          ),
        },
        {
          stop: 'sort',
          menu: (
            <SortMenu
              {...chordSortRules}
              value={chordSort}
              onChanged={sort => select(subChordTypes, chordFilter, ChordSort.from(sort))}
            />
          ),
        },
      ]}
    />
  );
}
