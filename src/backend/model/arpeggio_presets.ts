import type { TextKey } from '../../l10n/text_key';
import { ArpeggioSort } from '../../library/arpeggio_sort';
import { ArpeggioGroupBy } from '../../library/group_by';
import {
  type ArpeggioPositionType,
  ArpeggioSystemType,
  CAGEDArpeggioPosition,
  FullArpeggioPosition,
  OneOctaveArpeggioPosition,
  TwoOctavesArpeggioPosition,
} from '../../theory/arpeggios/arpeggio_system_type';
import type { SubChordType } from '../../theory/chords/chord_type';
import { lazyList } from '../../utils/lazy_list';
import { ArpeggioPreset } from './arpeggio_preset';
import { allChordTypes, defaultChordTypes } from './preset_types';

const { type, subType, system, position } = ArpeggioGroupBy;

function preset(
  name: TextKey,
  types: ReadonlySet<SubChordType>,
  positions: readonly ArpeggioPositionType[],
  primary: ArpeggioGroupBy,
  secondary: ArpeggioGroupBy,
): ArpeggioPreset {
  return ArpeggioPreset.internal(
    texts => texts[name],
    types,
    new Set(positions),
    new ArpeggioSort(primary, secondary),
  );
}

/** The built-in presets of the arpeggio library. */
// biome-ignore format: a table reads best one row a line
export const ArpeggioPresets = lazyList(() => [
  preset('presetDefault', defaultChordTypes, ArpeggioSystemType.all, subType, system),
  preset('presetDefaultCAGED', defaultChordTypes, CAGEDArpeggioPosition.values, type, subType),
  preset('presetDefaultOneOctave', defaultChordTypes, OneOctaveArpeggioPosition.values, type, subType),
  preset('presetDefaultTwoOctaves', defaultChordTypes, TwoOctavesArpeggioPosition.values, type, subType),
  preset('presetDefaultFull', defaultChordTypes, FullArpeggioPosition.values, type, subType),
  preset('presetDefaultGroupByPosition', defaultChordTypes, ArpeggioSystemType.all, system, position),
  preset('presetAll', allChordTypes, ArpeggioSystemType.all, subType, system),
  preset('presetAllCAGED', allChordTypes, CAGEDArpeggioPosition.values, type, subType),
  preset('presetAllOneOctave', allChordTypes, OneOctaveArpeggioPosition.values, type, subType),
  preset('presetAllTwoOctaves', allChordTypes, TwoOctavesArpeggioPosition.values, type, subType),
  preset('presetAllFull', allChordTypes, FullArpeggioPosition.values, type, subType),
  preset('presetAllGroupByPosition', allChordTypes, ArpeggioSystemType.all, system, position),
]);
