/*
 * Connects the preset of a library visit to the menus and the list of arpeggios. The page keeps no
 * selection of its own: a change in a menu goes to the visit as a complete new preset, and the
 * page renders again when the store `visit.preset` changes.
 */
import { useStore } from '@nanostores/react';
import { ArpeggioPreset } from '../../backend/model/arpeggio_preset';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { ArpeggioSort } from '../../library/arpeggio_sort';
import { arpeggioPositionOptions, chordTypeOptions } from '../../library/menu_options';
import { arpeggioLevels, arpeggioSections } from './arpeggio_list';
import { shapeSortRules } from './shape_list';
import { ShapesPage } from './shapes_page';
import type { LibraryVisit } from './template/library_visit';

/**
 * Depends only on constants, so it is computed once, outside the component.
 */
const sortRules = shapeSortRules(arpeggioLevels);

/** Arpeggio library: the arpeggios of all chord types at every position of the neck, in any key. */
export function ArpeggiosPage({ visit }: { visit: LibraryVisit<ArpeggioPreset> }) {
  const texts = useTexts();
  const { subArpeggioTypes, arpeggioPositions, arpeggioSort } = useStore(visit.preset);
  // Omitted arguments keep their current values, so a change in one menu doesn't reset the others.
  const select = (types = subArpeggioTypes, positions = arpeggioPositions, sort = arpeggioSort) => {
    visit.select(ArpeggioPreset.noname(types, positions, sort));
  };
  return (
    <ShapesPage
      visit={visit}
      makeSections={arpeggioSections}
      typeMenu={{
        title: texts.pageLibraryMenuTypes,
        options: chordTypeOptions,
        selected: subArpeggioTypes,
        onChanged: types => select(types),
        expanded: LocalSettings.arpeggioExpandTypes,
      }}
      positionMenu={{
        options: arpeggioPositionOptions,
        selected: arpeggioPositions,
        // Positions are the second argument, so the current types must be passed along unchanged.
        onChanged: positions => select(subArpeggioTypes, positions),
        expanded: LocalSettings.arpeggioExpandPositions,
      }}
      sortMenu={{
        ...sortRules,
        value: arpeggioSort,
        onChanged: sort => select(subArpeggioTypes, arpeggioPositions, ArpeggioSort.from(sort)),
      }}
    />
  );
}
