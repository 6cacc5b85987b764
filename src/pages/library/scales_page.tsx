import { useStore } from '@nanostores/react';
import { ScalePreset } from '../../backend/model/scale_preset';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { scalePositionOptions, scaleTypeOptions } from '../../library/menu_options';
import { ScaleSort } from '../../library/scale_sort';
import { scaleLevels, scaleSections } from './scale_list';
import { shapeSortRules } from './shape_list';
import { ShapesPage } from './shapes_page';
import type { LibraryVisit } from './template/library_visit';

const sortRules = shapeSortRules(scaleLevels);

/** Scale library: all scales and modes at every position of the neck, in any key. */
export function ScalesPage({ visit }: { visit: LibraryVisit<ScalePreset> }) {
  const texts = useTexts();
  const { subScaleTypes, scalePositions, scaleSort } = useStore(visit.preset);
  const select = (types = subScaleTypes, positions = scalePositions, sort = scaleSort) => {
    visit.select(ScalePreset.noname(types, positions, sort));
  };
  return (
    <ShapesPage
      visit={visit}
      makeSections={scaleSections}
      typeMenu={{
        title: texts.pageLibraryMenuScalesAndModes,
        options: scaleTypeOptions,
        selected: subScaleTypes,
        onChanged: types => select(types),
        expanded: LocalSettings.scaleExpandTypes,
      }}
      positionMenu={{
        options: scalePositionOptions,
        selected: scalePositions,
        onChanged: positions => select(subScaleTypes, positions),
        expanded: LocalSettings.scaleExpandPositions,
      }}
      sortMenu={{
        ...sortRules,
        value: scaleSort,
        onChanged: sort => select(subScaleTypes, scalePositions, ScaleSort.from(sort)),
      }}
    />
  );
}
