/*
 * Checks the sections, rows, legends, page titles and fret ranges that the arpeggio and scale
 * lists produce. Two small builders turn types, positions and a grouping into sections, in C
 * unless a key is given, and `read` reduces sections to plain titles and legends. Tiles hold
 * functions, so `diagram` has to be called before texts or notes can be compared. The expected
 * strings depend on the English texts.
 */
import { expect, test } from 'vitest';
import { ArpeggioPreset } from '../../backend/model/arpeggio_preset';
import { ScalePreset } from '../../backend/model/scale_preset';
import { englishTexts } from '../../l10n/texts';
import { ArpeggioSort } from '../../library/arpeggio_sort';
import { ArpeggioGroupBy, ScaleGroupBy } from '../../library/group_by';
import { ScaleSort } from '../../library/scale_sort';
import {
  type ArpeggioPositionType,
  ArpeggioSystemType,
  CAGEDArpeggioPosition,
  FullArpeggioPosition,
  OneOctaveArpeggioPosition,
} from '../../theory/arpeggios/arpeggio_system_type';
import {
  ChordType,
  DominantChordType,
  MajorChordType,
  type SubChordType,
} from '../../theory/chords/chord_type';
import { highestFretOf, lowestFretOf } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';
import {
  CAGEDScalePosition,
  FullScalePosition,
  type ScalePositionType,
  ScaleSystemType,
  ThreeNPSScalePosition,
} from '../../theory/scales/scale_system_type';
import { DiatonicScale, PentatonicScale, ScaleType, type SubScaleType } from '../../theory/scales/scale_type';
import { arpeggioLevels, arpeggioSections } from './arpeggio_list';
import { scaleSections } from './scale_list';
import { shapeSortRules } from './shape_list';

const { maj, maj7, maj9 } = MajorChordType;
const { dom7 } = DominantChordType;
const { cPosition, ePosition } = CAGEDArpeggioPosition;
const { eStringPosition } = OneOctaveArpeggioPosition;
const { full } = FullArpeggioPosition;
/**
 * These names sit one step off from `ShapeLevels`: `type` here plays the part of its `family`
 * ("Major"), and `subType` that of its `type` ("C").
 */
const { type, subType, system, position } = ArpeggioGroupBy;
const { c, d } = MusicNote;

/**
 * The first entry of `by` makes the sections, the optional second makes the rows. Without the
 * second, a section has at most one row, which is untitled.
 */
interface Arpeggios {
  types: readonly SubChordType[];
  positions: readonly ArpeggioPositionType[];
  by: readonly [ArpeggioGroupBy, ArpeggioGroupBy?];
}

const arpeggios = ({ types, positions, by: [primary, secondary] }: Arpeggios, key = c) =>
  arpeggioSections(
    ArpeggioPreset.noname(new Set(types), new Set(positions), new ArpeggioSort(primary, secondary)),
    key,
    englishTexts,
  );

const scales = (
  types: readonly SubScaleType[],
  positions: readonly ScalePositionType[],
  by: ScaleGroupBy,
  key = c,
) =>
  scaleSections(
    ScalePreset.noname(new Set(types), new Set(positions), new ScaleSort(by, undefined)),
    key,
    englishTexts,
  );

/** Returns the titles and legends that a list of arpeggios or scales shows. */
const read = (sections: ReturnType<typeof arpeggioSections>, key = c) =>
  sections.map(({ title, rows }) => ({
    title,
    rows: rows.map(({ title, tiles }) => ({
      title: title?.(),
      shapes: tiles.map(tile => {
        const { legend, pageTitle } = tile.diagram();
        return { legend: legend?.(key), page: pageTitle?.(key) };
      }),
    })),
  }));

/**
 * Two types and two positions are needed, because a legend drops a level with only one group. E
 * position is listed before C position, so finding C position in the first tile also shows that
 * tiles are sorted by rank.
 */
const both = { types: [maj, dom7], positions: [ePosition, cPosition] };

// biome-ignore format: a table reads best one row a line
const named: [by: Arpeggios['by'], section: string, row: string | undefined, legend: string | undefined, page: string][] = [
  [[subType], 'C', undefined, 'C position', 'C'],
  [[type, subType], 'Major', 'C', 'C position', 'C'],
  [[subType, system], 'C', 'CAGED', 'C position', 'C - CAGED'],
  [[system, position], 'CAGED', 'C position', 'C', 'C position'],
  [[system, type], 'CAGED', 'Major', 'C\nC position', 'CAGED - Major'],
  [[position, subType], 'C position', 'C', undefined, 'C position - C'],
];

// Levels used for sections or rows vanish from the legend: `[system, type]` uses neither `subType`
// nor `position`, so both lines remain, while `[position, subType]` uses both and leaves
// undefined.
test.each(named)(
  'the legends of arpeggios grouped by %s do not repeat the title of the section or row',
  (by, title, row, legend, page) => {
    const sections = read(arpeggios({ ...both, by }));
    const found = sections.find(section => section.title === title)?.rows.find(({ title }) => title === row);
    expect(found?.shapes[0]).toEqual({ legend, page });
  },
);

test('the legend of an arpeggio diagram changes when the learner selects another musical key', () => {
  const [section] = arpeggios({ ...both, by: [system] });
  const shape = section?.rows[0]?.tiles[0]?.diagram();
  // The list is built once in C, and `legend` derives its text from the key it receives. Only the
  // chord name moves to D, since "C position" names a shape on the neck.
  expect([shape?.legend?.(c), shape?.legend?.(d)]).toEqual(['C\nC position', 'D\nC position']);
});

test('the arpeggio list has a section for each selected type or position, and leaves out empty rows', () => {
  const outline = (selection: Arpeggios) =>
    read(arpeggios(selection)).map(({ title, rows }) => [title, ...rows.map(({ title }) => title)]);
  // C7 is also a candidate row under Major, but no tile matches both, so `shapeSections` filters
  // that row out.
  expect(outline({ ...both, by: [type, subType] })).toEqual([
    ['Major', 'C'],
    ['Dominant', 'C7'],
  ]);
  expect(outline({ ...both, types: [maj], positions: [full, ePosition], by: [subType, system] })).toEqual([
    ['C', 'CAGED', 'Full'],
  ]);
  // Chords with a ninth have no arpeggio within one octave, so the section is empty.
  const octave = { types: [maj9], positions: [eStringPosition], by: [position] as const };
  expect(outline(octave)).toEqual([['1 Octave - E string']]);
  expect(arpeggios(octave)[0]?.emptyText).toBe('No arpeggios matching filters');
  // No selected types means no groups for the section level, so not even an empty section is left.
  expect(arpeggios({ types: [], positions: [], by: [type] })).toEqual([]);
});

test('an empty scale list explains that positions with three notes per string need seven-note scales', () => {
  const emptyText = (...positions: ScalePositionType[]) =>
    scales([PentatonicScale.majorPentatonic], positions, ScaleGroupBy.system)[0];
  const { position1 } = ThreeNPSScalePosition;
  expect(emptyText(position1)).toMatchObject({
    title: '3NPS',
    rows: [],
    emptyText: '3NPS diagrams are only for 7 notes scales',
  });
  // With a CAGED position selected too, the general text applies. `shapeSections` puts one
  // `emptyText` on each section of a list, even on those with rows, so reading the first section
  // is enough.
  expect(emptyText(position1, CAGEDScalePosition.ePosition)).toMatchObject({
    emptyText: 'No scales matching filters',
  });
});

test('the library sorts arpeggios by position first, but scales by type first', () => {
  const order = (sections: ReturnType<typeof arpeggioSections>) =>
    sections[0]?.rows[0]?.tiles.map(tile => tile.diagram().heroTag);
  // Types and positions are both passed in reverse, so the expected order has to come from `rank`.
  // The hero tag serves as a short id of type and position.
  expect(order(arpeggios({ types: [dom7, maj], positions: [ePosition, cPosition], by: [system] }))).toEqual([
    `${maj} ${cPosition}`,
    `${dom7} ${cPosition}`,
    `${maj} ${ePosition}`,
    `${dom7} ${ePosition}`,
  ]);
  const { cPosition: low, ePosition: high } = CAGEDScalePosition;
  expect(order(scales([DiatonicScale.minor, DiatonicScale.major], [high, low], ScaleGroupBy.system))).toEqual(
    [
      `${DiatonicScale.major} ${low}`,
      `${DiatonicScale.major} ${high}`,
      `${DiatonicScale.minor} ${low}`,
      `${DiatonicScale.minor} ${high}`,
    ],
  );
});

test('an arpeggio diagram of the whole neck is as wide as the library page and has no legend', () => {
  // The last section is the whole-neck one. Two chord types are selected, which would otherwise
  // give a legend line for the type, so the missing legend comes from the undefined `length`.
  const [section] = arpeggios({ types: [maj, maj7], positions: [full, ePosition], by: [system] }).slice(-1);
  const tile = section?.rows[0]?.tiles[0];
  expect(tile).toMatchObject({ wide: true });
  expect(tile?.diagram().legend?.(c)).toBeUndefined();
});

test('a diagram of the whole neck still starts at the nut after the learner selects another key', () => {
  const [section] = scales([PentatonicScale.majorPentatonic], [FullScalePosition.full], ScaleGroupBy.system);
  const { transposed } = section?.rows[0]?.tiles[0]?.diagram() ?? {};
  const ranges = [MusicNote.b, MusicNote.cSharp].map(key => {
    const { notes = [], length } = transposed?.(key) ?? {};
    return [lowestFretOf(notes), highestFretOf(notes), length];
  });
  // Fret 0 is an open string. In B the notes run from 0 to 12 and need 13 frets. In C sharp no
  // open string belongs to the scale, so they run from 1 to 11 and a length of 12 suffices.
  expect(ranges).toEqual([
    [0, 12, 13],
    [1, 11, 12],
  ]);
});

test('every arpeggio and scale diagram has enough frets for its notes', () => {
  const chords = ChordType.values.flatMap(family => family.subTypes);
  const modes = ScaleType.values.flatMap(family => family.subTypes);
  const tooLong = MusicNote.values.flatMap(key =>
    [
      ...arpeggios({ types: chords, positions: ArpeggioSystemType.all, by: [system] }, key),
      ...scales(modes, ScaleSystemType.all, ScaleGroupBy.system, key),
    ]
      .flatMap(({ rows }) => rows.flatMap(({ tiles }) => tiles.map(tile => tile.diagram())))
      .filter(({ notes, length }) => {
        const frets = notes.flatMap(frets => frets ?? []);
        // Frets 0 to 12 differ by 12, which fits a length of 13 but would be reported at 12.
        // Without notes the difference is minus infinity, so an empty diagram passes.
        return Math.max(...frets) - Math.min(...frets) >= length;
      })
      .map(({ heroTag }) => `${key} ${heroTag}`),
  );
  expect(tooLong).toEqual([]);
});

test('arpeggios can be grouped into sections and rows, and the options for rows depend on the choice for sections', () => {
  const { secondaryBypass, ignoreSecondary, levels } = shapeSortRules(arpeggioLevels);
  const offered = (primary: ArpeggioGroupBy) => levels.filter(level => !ignoreSecondary(primary, level));
  // Each entry holds the section level, the row level it brings, and the row levels on offer. The
  // old row level `system` is passed each time but has no influence. Under `subType`, `type` is
  // not offered because a chord such as C7 belongs to one family, and `system` is left out under
  // `position` for the same reason.
  expect(levels.map(primary => [primary, secondaryBypass(primary, system), offered(primary)])).toEqual([
    [type, subType, [subType, system, position]],
    [subType, undefined, [system, position]],
    [system, type, [type, subType, position]],
    [position, type, [type, subType]],
  ]);
});
