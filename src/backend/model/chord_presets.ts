import type { TextKey } from '../../l10n/text_key';
import { ChordFilter } from '../../library/chord_filter';
import { ChordSort } from '../../library/chord_sort';
import { ChordGroupBy } from '../../library/group_by';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
  type SubChordType,
} from '../../theory/chords/chord_type';
import {
  CAGEDChordVoicing,
  type ChordPositionType,
  Drop2ChordVoicing,
  Drop3ChordVoicing,
  Drop24ChordVoicing,
  ShellChordVoicing,
  SpreadTriadChordVoicing,
  TriadChordVoicing,
} from '../../theory/chords/chord_voicing_type';
import { lazyList } from '../../utils/lazy_list';
import { ChordPreset } from './chord_preset';
import { allChordTypes, defaultChordTypes } from './preset_types';

const triads = new Set([MajorChordType.maj, MinorChordType.min, AlteredChordType.dim, AlteredChordType.aug]);
const shells = new Set([
  MajorChordType.maj6,
  MajorChordType.maj7,
  MinorChordType.min6,
  MinorChordType.min7,
  DominantChordType.dom7,
  MinorMajor7ChordType.minMaj7,
]);
const drops = new Set([
  MajorChordType.maj6,
  MajorChordType.maj7,
  MinorChordType.min6,
  MinorChordType.min7,
  DominantChordType.dom7,
  AlteredChordType.min7Flat5,
  AlteredChordType.dim7,
  AlteredChordType.dom7Flat5,
  AlteredChordType.dom7Sharp5,
  MinorMajor7ChordType.minMaj7,
]);

const root = [ChordInversion.root];
const everyInversion = ChordInversion.values;
const caged = CAGEDChordVoicing.values;

const { type, subType, inversion } = ChordGroupBy;

function preset(
  name: TextKey,
  types: ReadonlySet<SubChordType>,
  inversions: readonly ChordInversion[],
  voicings: readonly ChordPositionType[],
  primary: ChordGroupBy,
  secondary: ChordGroupBy,
  inlineVariants: boolean,
): ChordPreset {
  return ChordPreset.internal(
    texts => texts[name],
    types,
    new ChordFilter(new Set(inversions), new Set(voicings)),
    new ChordSort(primary, secondary, inlineVariants),
  );
}

/** The built-in presets of the chord library. */
// biome-ignore format: a table reads best one row a line
export const ChordPresets = lazyList(() => [
  preset('presetDefault', defaultChordTypes, root, caged, type, subType, false),
  preset('presetDefaultVariants', defaultChordTypes, root, caged, type, subType, true),
  preset('presetDefaultInversions', defaultChordTypes, everyInversion, caged, subType, inversion, false),
  preset('presetDefaultInversionsVariants', defaultChordTypes, everyInversion, caged, subType, inversion, true),
  preset('presetAll', allChordTypes, root, caged, type, subType, false),
  preset('presetAllVariants', allChordTypes, root, caged, type, subType, true),
  preset('presetAllInversions', allChordTypes, everyInversion, caged, subType, inversion, false),
  preset('presetAllInversionsVariants', allChordTypes, everyInversion, caged, subType, inversion, true),
  preset('presetTriads', triads, everyInversion, TriadChordVoicing.values, subType, inversion, true),
  preset('presetSpreadTriads', triads, everyInversion, SpreadTriadChordVoicing.values, subType, inversion, true),
  preset('presetShell', shells, root, ShellChordVoicing.values, subType, inversion, true),
  preset('presetDrop2', drops, everyInversion, Drop2ChordVoicing.values, subType, inversion, true),
  preset('presetDrop3', drops, everyInversion, Drop3ChordVoicing.values, subType, inversion, true),
  preset('presetDrop24', drops, everyInversion, Drop24ChordVoicing.values, subType, inversion, true),
]);
