/** Builds the list of the arpeggio library: its sections, their rows, and the diagrams in each row. */

import type { ArpeggioPreset } from '../../backend/model/arpeggio_preset';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { ArpeggioGroupBy } from '../../library/group_by';
import { type ArpeggioGroup, ArpeggioPosition } from '../../theory/arpeggios/arpeggio_position';
import { ArpeggioSystemType } from '../../theory/arpeggios/arpeggio_system_type';
import { ChordType } from '../../theory/chords/chord_type';
import type { MusicNote } from '../../theory/notes/music_note';
import { type ShapeLevels, shapeSections } from './shape_list';

const { type, subType, system, position } = ArpeggioGroupBy;

export const arpeggioLevels: ShapeLevels<ArpeggioGroupBy> = { family: type, type: subType, system, position };

export function arpeggioSections(
  { subArpeggioTypes, arpeggioPositions, arpeggioSort }: ArpeggioPreset,
  rootKey: MusicNote,
  texts: AppLocalizations,
) {
  const types = [...subArpeggioTypes];
  const positions = [...arpeggioPositions];
  return shapeSections({
    texts,
    rootKey,
    sort: arpeggioSort,
    levels: arpeggioLevels,
    groups: new Map<ArpeggioGroupBy, readonly ArpeggioGroup[]>([
      [type, ChordType.values.filter(family => family.subTypes.some(type => subArpeggioTypes.has(type)))],
      [subType, types],
      [
        system,
        ArpeggioSystemType.values.filter(system => system.positions.some(pos => arpeggioPositions.has(pos))),
      ],
      [position, positions],
    ]),
    shapes: types.flatMap(type =>
      positions.flatMap(position => ArpeggioPosition.generate(type, rootKey, position) ?? []),
    ),
    matches: (group, arpeggio) => group.matchesArpeggio(arpeggio),
    drawing: arpeggio => ({
      id: `${arpeggio.subChordType} ${arpeggio.position}`,
      intervals: arpeggio.subChordType.intervals,
      length: arpeggioLength(arpeggio),
    }),
    emptyText: texts.pageLibraryNoArpeggios,
  });
}

/** Number of frets that the diagram of an arpeggio shows, or undefined for the whole neck. */
function arpeggioLength({ system, subChordType }: ArpeggioPosition): number | undefined {
  if (system === ArpeggioSystemType.full) return undefined;
  // Arpeggios over two octaves need seven frets. Extended chords such as C9 are an exception and need only five.
  return system === ArpeggioSystemType.twoOctaves && !subChordType.isExtended ? 7 : 5;
}
