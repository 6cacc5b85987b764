/** Options in the menus of the library, in groups: chord types are grouped by family. */

import { ArpeggioSystemType } from '../theory/arpeggios/arpeggio_system_type';
import { ChordInversion } from '../theory/chords/chord_inversion';
import { ChordType, type SubChordType } from '../theory/chords/chord_type';
import { ChordVoicingType } from '../theory/chords/chord_voicing_type';
import { ProgressionBaseScale } from '../theory/progressions/progression_base_scale';
import { ProgressionCategory } from '../theory/progressions/progression_category';
import { ProgressionGenre } from '../theory/progressions/progression_genre';
import { ScaleSystemType } from '../theory/scales/scale_system_type';
import { ScaleType } from '../theory/scales/scale_type';
import type { SortableEnum } from '../theory/sortable_enum';

/**
 * One group of a menu, with `parent` as the member that the `values` belong to. In a flat menu,
 * the parent is also the only value of its group.
 */
export interface OptionGroup<Value extends SortableEnum = SortableEnum> {
  parent: SortableEnum;
  values: readonly Value[];
}

/**
 * All these lists are built once, when the module loads. They can stand above `grouped` and
 * `eachAlone` only because function declarations are hoisted; as `const` arrow functions, the
 * helpers would not be initialized yet.
 */
export const chordTypeOptions = grouped(ChordType.values, (type): readonly SubChordType[] => type.subTypes);
export const chordInversionOptions = eachAlone(ChordInversion.values);
export const chordPositionOptions = grouped(ChordVoicingType.values, voicing => voicing.positions);
export const arpeggioPositionOptions = grouped(ArpeggioSystemType.values, system => system.positions);
export const scaleTypeOptions = grouped(ScaleType.values, type => type.subTypes);
export const scalePositionOptions = grouped(ScaleSystemType.values, system => system.positions);
export const progressionGenreOptions = eachAlone(ProgressionGenre.values);
export const progressionCategoryOptions = eachAlone(ProgressionCategory.values);
export const progressionBaseScaleOptions = eachAlone(ProgressionBaseScale.values);

/**
 * Keeps the order of `parents` and makes a group even for a parent without values. The list from
 * `valuesOf` is passed on without a copy.
 */
function grouped<Parent extends SortableEnum, Value extends SortableEnum>(
  parents: readonly Parent[],
  valuesOf: (parent: Parent) => readonly Value[],
): readonly OptionGroup<Value>[] {
  return parents.map(parent => ({ parent, values: valuesOf(parent) }));
}

/**
 * Gives a flat menu the same shape as a grouped one: the values [a, b] become a group with parent
 * a and values [a], and another with parent b and values [b].
 */
function eachAlone<Value extends SortableEnum>(values: readonly Value[]): readonly OptionGroup<Value>[] {
  return grouped(values, value => [value]);
}
