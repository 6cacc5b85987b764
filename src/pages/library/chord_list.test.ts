/*
 * Tests the grouping, filtering, sorting and labelling of the chord library with five made-up
 * chords instead of the full chord collection. A helper builds the real sections from a short
 * selection, opens the page of each diagram, and reduces everything to strings that are easy to
 * compare. The voicings are shared constants, so a test can also find a chord by the identity of
 * its voicing, whatever its section or row.
 */
import { createElement } from 'react';
import { expect, test } from 'vitest';
import { ChordPreset } from '../../backend/model/chord_preset';
import { englishTexts } from '../../l10n/texts';
import { ChordFilter } from '../../library/chord_filter';
import { ChordSort } from '../../library/chord_sort';
import { ChordGroupBy } from '../../library/group_by';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import {
  type ChordType,
  DominantChordType,
  MajorChordType,
  type SubChordType,
} from '../../theory/chords/chord_type';
import { ChordVariant } from '../../theory/chords/chord_variant';
import { ChordVoicing } from '../../theory/chords/chord_voicing';
import {
  CAGEDChordVoicing,
  type ChordPositionType,
  ChordVoicingType,
  Drop2ChordVoicing,
} from '../../theory/chords/chord_voicing_type';
import { MusicNote } from '../../theory/notes/music_note';
import { chordSections, chordSortRules, type ListedChord } from './chord_list';

const { maj, maj7 } = MajorChordType;
const { dom7 } = DominantChordType;
const { root, first } = ChordInversion;
const { cPosition, ePosition } = CAGEDChordVoicing;
const drop2 = Drop2ChordVoicing.aString;
const { type, subType, inversion, voicing, position } = ChordGroupBy;

/**
 * The voicings are written in the key of A. In C, this one moves up by 3 frets to 8 10 10 9 8 8,
 * and in D by 5 frets to 10 12 12 11 10 10.
 */
const barre = new ChordVoicing(5, 7, 7, 6, 5, 5);
const highBarre = new ChordVoicing(null, null, 7, 9, 10, 9);
/**
 * The note with the negative fret appears only as an open string. In C, all frets move down by 9,
 * so it becomes 0. In D, they move down by 7, which would give fret 2, so the string shows x.
 */
const openShape = new ChordVoicing(null, 12, 11, -9, 10, 9);
const dropVoicing = new ChordVoicing(null, 4, 6, 2, 5, null);
/**
 * The barre chord comes before the open shape here, although it is higher on the neck in C. A list
 * that merely kept this order would fail the sorting test.
 */
const chords = [
  chord(maj, ePosition, root, [barre, highBarre]),
  chord(maj, cPosition, root, [openShape]),
  chord(maj7, ePosition, root, [new ChordVoicing(5, null, 6, 6, 5, null)]),
  chord(maj7, drop2, first, [dropVoicing]),
  chord(dom7, ePosition, root, [new ChordVoicing(5, 7, 5, 6, 5, 5)]),
];

function chord(
  subChordType: SubChordType,
  position: ChordPositionType,
  inversion: ChordInversion,
  voicings: ChordVoicing[],
) {
  return new ChordVariant(position, subChordType.family as ChordType, subChordType, inversion, voicings);
}

interface Selection {
  types?: SubChordType[];
  inversions?: ChordInversion[];
  positions?: ChordPositionType[];
  /**
   * Levels of the sections and, optionally, of the rows. Without a second level, all chords of a
   * section share one row.
   */
  by: [ChordGroupBy, ChordGroupBy?];
  inline?: boolean;
  key?: MusicNote;
}

/** Returns the chord list as plain data: the titles of sections and rows, and the frets and legend of each diagram. */
function list({
  types = [maj, maj7, dom7],
  inversions = [root, first],
  positions = ChordVoicingType.all.slice(),
  by: [primary, secondary],
  inline = false,
  key = MusicNote.c,
}: Selection) {
  // Collects the chords passed to the `page` callback, because a tile doesn't reveal its page
  // title or start voicing directly.
  const opened: ListedChord[] = [];
  const sections = chordSections({
    preset: ChordPreset.noname(
      new Set(types),
      new ChordFilter(new Set(inversions), new Set(positions)),
      new ChordSort(primary, secondary, inline),
    ),
    rootKey: key,
    texts: englishTexts,
    // Nothing is rendered: the element only satisfies the return type.
    page: chord => {
      opened.push(chord);
      return createElement('main');
    },
    chords,
  });
  return sections.map(({ title, rows }) => ({
    title,
    rows: rows.map(row => ({
      title: row.title?.(),
      chords: row.tiles.map(tile => {
        // Sorting happens on the first call of `diagram` in a row, so this also runs the lazy part
        // of the list.
        const { notes, legend, page } = tile.diagram();
        // Must run before the next line: it calls the callback above, which adds the chord of this
        // tile to the end of `opened`.
        page?.();
        const { title, startVoicing } = opened.at(-1) as ListedChord;
        return {
          frets: notes.map(frets => frets?.[0] ?? 'x').join(' '),
          legend: legend?.(key),
          page: title(key),
          startVoicing,
        };
      }),
    })),
  }));
}

test('the chord list groups chords into sections and rows, and sorts each row by position on the neck', () => {
  const sections = list({ by: [type, subType] });
  expect(sections.map(({ title, rows }) => [title, rows.map(({ title }) => title)])).toEqual([
    ['Major', ['C', 'Cmaj7']],
    ['Dominant', ['C7']],
  ]);
  // Both chords have the same type, so they share a row. The open shape comes first because it is
  // nearer to the nut.
  expect(sections[0]?.rows[0]?.chords).toMatchObject([
    { frets: 'x 3 2 0 1 0', page: 'C' },
    { frets: '8 10 10 9 8 8', page: 'C' },
  ]);
});

test.each<[string, Partial<Selection>, string[]]>([
  ['types', { types: [maj] }, ['8 10 10 9 8 8', 'x 3 2 0 1 0']],
  ['inversions', { inversions: [first] }, ['x 7 9 5 8 x']],
  ['positions', { positions: [cPosition] }, ['x 3 2 0 1 0']],
])('the chord list contains only chords of the selected %s', (_, selection, frets) => {
  // Grouping by voicing type alone gives at most one row for each section. Sections without
  // matching chords have no rows and add nothing.
  const chords = list({ by: [voicing], ...selection }).flatMap(({ rows }) => rows[0]?.chords ?? []);
  // Sorts the frets as text, so that the result doesn't depend on the order of sections or on the
  // position on the neck.
  expect(chords.map(({ frets }) => frets).sort()).toEqual(frets);
});

// Sections come from the selection in the preset, not from the chords that were found.
test('depending on the grouping, the chord list has a section for each selected chord type or voicing type', () => {
  const titles = (selection: Selection) => list(selection).map(({ title }) => title);
  expect(titles({ by: [voicing], positions: [drop2] })).toEqual(['Drop 2 voicings']);
  expect(titles({ by: [voicing], positions: [drop2, ePosition] })).toEqual([
    'CAGED voicings',
    'Drop 2 voicings',
  ]);
  expect(titles({ by: [type], types: [dom7] })).toEqual(['Dominant']);
  // Sections without chords stay in the list, but rows without chords are omitted.
  expect(list({ by: [subType, inversion], inversions: [] })).toMatchObject([
    { rows: [] },
    { rows: [] },
    { rows: [] },
  ]);
});

test('the chord library sorts voicings by their lowest fret if it shows one diagram for each voicing', () => {
  // In D, the lowest visible frets are 0, 2 and 10. The first and last voicing belong to the same
  // chord, so sorting must mix voicings of different chords.
  const [section] = list({ by: [subType], types: [maj], inline: true, key: MusicNote.d });
  expect(section?.rows[0]?.chords.map(({ frets, startVoicing }) => [frets, startVoicing])).toEqual([
    ['x x 0 2 3 2', highBarre],
    ['x 5 4 x 3 2', openShape],
    ['10 12 12 11 10 10', barre],
  ]);
});

// biome-ignore format: a table reads best one row a line
const named: [by: Selection['by'], section: string, row: string | undefined, legend: string | undefined, page: string][] = [
  [[subType], 'Cmaj7', undefined, 'Cmaj7/E\nDrop 2\nA string', 'Cmaj7'],
  [[type, subType], 'Major', 'Cmaj7', 'Cmaj7/E\nDrop 2\nA string', 'Cmaj7'],
  [[subType, inversion], 'Cmaj7', 'Cmaj7/E', 'Drop 2\nA string', 'Cmaj7/E'],
  [[inversion, subType], 'Cmaj7/E', undefined, 'Drop 2\nA string', 'Cmaj7/E'],
  [[type, position], 'Major', 'Drop 2\nA string', 'Cmaj7/E', 'Major - Drop 2\nA string'],
  [[voicing, position], 'Drop 2 voicings', 'Drop 2\nA string', 'Cmaj7/E', 'Drop 2\nA string'],
];

// The row is undefined if there is no second level, or if its title equals the section title:
// grouped by inversion and type, both would be "Cmaj7/E". The inversion gets no line of its own if
// the legend already starts with the chord name.
test.each(named)(
  'the legends of chords grouped by %s do not repeat the title of the section or row',
  (by, ...names) => {
    const rows = list({ by }).flatMap(({ title: section, rows }) =>
      rows.flatMap(({ title: row, chords }) =>
        chords.map(({ legend, page, startVoicing }) => ({
          startVoicing,
          names: [section, row, legend, page],
        })),
      ),
    );
    // Compares by identity, because the chord is in a different section and row for each grouping.
    expect(rows.find(({ startVoicing }) => startVoicing === dropVoicing)?.names).toEqual(names);
  },
);

test('the text below chord diagrams omits the chord name if all diagrams show the same chord', () => {
  // With one type and one inversion selected, neither can differ between diagrams, and the row
  // title already shows the position. No line is left for the legend.
  const [section] = list({ by: [type, position], types: [maj7], inversions: [first] });
  expect(section?.rows[0]?.chords[0]?.legend).toBeUndefined();
});

test('the chord list cannot be grouped by the same property twice', () => {
  const { levels, secondaryBypass, ignoreSecondary } = chordSortRules;
  // Tries each section level with two row levels and with none. A row level changes only if it
  // equals the section level: type falls back to inversion, and inversion to type.
  const rows = levels.map(primary =>
    [subType, inversion, undefined].map(rows => secondaryBypass(primary, rows)),
  );
  expect(rows).toEqual([
    [subType, inversion, undefined],
    [inversion, inversion, undefined],
    [subType, subType, undefined],
    [subType, inversion, undefined],
    [subType, inversion, undefined],
  ]);
  // Besides the section level itself, the menu excludes levels that are too coarse to divide a
  // section: all chords of one type belong to the same family, and all chords at one position to
  // the same kind of voicing.
  const ignored = levels.map(primary => levels.filter(level => ignoreSecondary(primary, level)));
  expect(ignored).toEqual([[type], [type, subType], [inversion], [voicing], [voicing, position]]);
});
