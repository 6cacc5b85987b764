/** Everything that a menu of the library offers, grouped as it is shown. */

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
 * The entries are functions, so a map is built only when its kind is requested. Each call returns
 * new maps and sets, and changing one result leaves later ones as they were. The keys also define
 * `SortableKind`, so a new entry extends that type by itself.
 */
const catalogues = {
  ChordType: () => eachAlone(ChordType.values),
  SubChordType: () => grouped(ChordType.values, (family): readonly SubChordType[] => family.subTypes),
  ArpeggioSystemType: () => eachAlone(ArpeggioSystemType.values),
  ArpeggioPositionType: () => grouped(ArpeggioSystemType.values, system => system.positions),
  ChordInversion: () => eachAlone(ChordInversion.values),
  ChordVoicingType: () => eachAlone(ChordVoicingType.values),
  ChordPositionType: () => grouped(ChordVoicingType.values, kind => kind.positions),
  ScaleType: () => eachAlone(ScaleType.values),
  SubScaleType: () => grouped(ScaleType.values, family => family.subTypes),
  ScaleSystemType: () => eachAlone(ScaleSystemType.values),
  ScalePositionType: () => grouped(ScaleSystemType.values, system => system.positions),
  ProgressionGenre: () => eachAlone(ProgressionGenre.values),
  ProgressionCategory: () => eachAlone(ProgressionCategory.values),
  ProgressionBaseScale: () => eachAlone(ProgressionBaseScale.values),
};

/** The kinds of values that menus list, by the names of their types. */
export type SortableKind = keyof typeof catalogues;

/** All values of a kind under the parents that they belong to, or each under itself; nothing without a kind. */
export function valueMap<Kind extends SortableKind>(kind: Kind): ReturnType<(typeof catalogues)[Kind]>;
/**
 * Accepts a missing kind, in exchange for a result typed only as `SortableEnum`. With a definite
 * kind, the first overload applies and keeps the exact types.
 */
export function valueMap(kind: SortableKind | undefined): Map<SortableEnum, Set<SortableEnum>>;
export function valueMap(kind: SortableKind | undefined): Map<SortableEnum, Set<SortableEnum>> {
  // Undefined gives a new empty map, so callers can loop over the result without a check.
  return kind ? catalogues[kind]() : new Map();
}

/**
 * Maps and sets iterate in insertion order, so the result keeps the order of the parents and of
 * their values. A parent without values stays in the map with an empty set, and a value repeated
 * under one parent is kept once.
 */
function grouped<Parent extends SortableEnum, Value extends SortableEnum>(
  parents: readonly Parent[],
  valuesOf: (parent: Parent) => readonly Value[],
): Map<SortableEnum, Set<Value>> {
  return new Map(parents.map(parent => [parent, new Set(valuesOf(parent))]));
}

/**
 * Makes each value the key of a set that holds only itself, so flat kinds have the same shape as
 * grouped ones: 6 values give 6 sets of one.
 */
function eachAlone<Value extends SortableEnum>(values: readonly Value[]): Map<SortableEnum, Set<Value>> {
  return grouped(values, value => [value]);
}
