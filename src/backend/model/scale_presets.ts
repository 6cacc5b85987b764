/*
 * Builds the table of ready-made scale presets. Each row goes through `preset`, which combines a
 * list of scale types, a list of positions and one or two groupings. The first seven rows use a
 * short list of scales and the last seven use every subtype, with the same seven choices of
 * positions in both halves. The rows are created inside the function given to `lazyList`, whereas
 * the two scale lists are computed as soon as the module loads.
 */
import type { TextKey } from '../../l10n/text_key';
import { ScaleGroupBy } from '../../library/group_by';
import { ScaleSort } from '../../library/scale_sort';
import {
  CAGEDScalePosition,
  FullScalePosition,
  OneOctaveScalePosition,
  type ScalePositionType,
  ScaleSystemType,
  ThreeNPSScalePosition,
  TwoOctavesScalePosition,
} from '../../theory/scales/scale_system_type';
import {
  BluesScale,
  DiatonicScale,
  HarmonicMajorScale,
  HarmonicMinorScale,
  MelodicMinorScale,
  PentatonicScale,
  ScaleType,
  type SubScaleType,
} from '../../theory/scales/scale_type';
import { lazyList } from '../../utils/lazy_list';
import { ScalePreset } from './scale_preset';

const usual: readonly SubScaleType[] = [
  PentatonicScale.majorPentatonic,
  PentatonicScale.minorPentatonic,
  DiatonicScale.major,
  DiatonicScale.minor,
  MelodicMinorScale.melodicMinor,
  HarmonicMinorScale.harmonicMinor,
  HarmonicMajorScale.harmonicMajor,
  BluesScale.blues,
];
/**
 * Follows the order of the families and, within each, of their subtypes, so a family added to
 * `ScaleType.values` also reaches the presets of the second half.
 */
const every: readonly SubScaleType[] = ScaleType.values.flatMap(family => family.subTypes);

/**
 * Rows limited to one position system leave out `system` as a grouping, because it would put
 * everything in a single group.
 */
const { category, scale, system, position } = ScaleGroupBy;

function preset(
  name: TextKey,
  types: readonly SubScaleType[],
  positions: readonly ScalePositionType[],
  primary: ScaleGroupBy,
  secondary?: ScaleGroupBy,
): ScalePreset {
  // The name is passed as a function of the texts, so it isn't tied to one language when the
  // preset is built. Each preset gets its own sets, so rows that share a list don't share a set.
  return ScalePreset.internal(
    texts => texts[name],
    new Set(types),
    new Set(positions),
    new ScaleSort(primary, secondary),
  );
}

/** The built-in presets of the scale library. */
// biome-ignore format: a table reads best one row a line
export const ScalePresets = lazyList(() => [
  preset('presetDefault', usual, ScaleSystemType.all, scale, system),
  preset('presetDefaultCAGED', usual, CAGEDScalePosition.values, scale),
  preset('presetDefault3NPS', usual, ThreeNPSScalePosition.values, scale),
  preset('presetDefaultOneOctave', usual, OneOctaveScalePosition.values, scale),
  preset('presetDefaultTwoOctaves', usual, TwoOctavesScalePosition.values, scale),
  preset('presetDefaultFull', usual, FullScalePosition.values, scale),
  preset('presetDefaultGroupByPosition', usual, ScaleSystemType.all, system, position),
  preset('presetAll', every, ScaleSystemType.all, scale, system),
  preset('presetAllCAGED', every, CAGEDScalePosition.values, category, scale),
  preset('presetAll3NPS', every, ThreeNPSScalePosition.values, category, scale),
  preset('presetAllOneOctave', every, OneOctaveScalePosition.values, category, scale),
  preset('presetAllTwoOctaves', every, TwoOctavesScalePosition.values, category, scale),
  preset('presetAllFull', every, FullScalePosition.values, category, scale),
  preset('presetAllGroupByPosition', every, ScaleSystemType.all, system, position),
]);
