/** Builds the list of the scale library: its sections, their rows, and the diagrams in each row. */

import type { ScalePreset } from '../../backend/model/scale_preset';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { ScaleGroupBy } from '../../library/group_by';
import type { MusicNote } from '../../theory/notes/music_note';
import { type ScaleGroup, ScalePosition } from '../../theory/scales/scale_position';
import { ScaleSystemType } from '../../theory/scales/scale_system_type';
import { ScaleType } from '../../theory/scales/scale_type';
import { type ShapeLevels, shapeSections } from './shape_list';

const { category, scale, system, position } = ScaleGroupBy;
const { threeNPS, twoOctaves, full } = ScaleSystemType;

export const scaleLevels: ShapeLevels<ScaleGroupBy> = { family: category, type: scale, system, position };

export function scaleSections(
  { subScaleTypes, scalePositions, scaleSort }: ScalePreset,
  rootKey: MusicNote,
  texts: AppLocalizations,
) {
  const scales = [...subScaleTypes];
  const positions = [...scalePositions];
  const systems = ScaleSystemType.values.filter(system =>
    system.positions.some(pos => scalePositions.has(pos)),
  );
  const isOnly3NPS = systems.length === 1 && systems[0] === threeNPS;
  return shapeSections({
    texts,
    rootKey,
    sort: scaleSort,
    levels: scaleLevels,
    groups: new Map<ScaleGroupBy, readonly ScaleGroup[]>([
      [category, ScaleType.values.filter(family => family.subTypes.some(scale => subScaleTypes.has(scale)))],
      [scale, scales],
      [system, systems],
      [position, positions],
    ]),
    shapes: scales.flatMap(scale =>
      positions.flatMap(pos => ScalePosition.generate(scale, { key: rootKey, pos }) ?? []),
    ),
    matches: (group, scale) => group.matchesScale(scale),
    drawing: ({ subScaleType, system, position }) => ({
      id: `${subScaleType} ${position}`,
      intervals: subScaleType.intervals,
      length: system === full ? undefined : system === threeNPS || system === twoOctaves ? 7 : 5,
    }),
    emptyText: isOnly3NPS ? texts.pageLibraryNo3NPS : texts.pageLibraryNoScales,
  });
}
