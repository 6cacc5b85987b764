import { describe, expect, test } from 'vitest';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { readShape, to2D } from '../../theory/neck/frets';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { diagramDots } from './diagram_dots';
import { dotAt, fromPage, getDiagramSize } from './diagram_geometry';
import { type DiagramSpec, getStartFret, layoutDiagram, shownNeck } from './diagram_layout';

const { formula } = ChordInterval;

const openC: DiagramSpec = {
  rootKey: MusicNote.c,
  notes: readShape('x 3 2 0 1 0'),
  intervals: formula('R 3 5'),
  length: 5,
  vertical: false,
  lefty: false,
  showOpenStrings: false,
  startAtLowestFret: true,
  defaultStartFret: 1,
  hint: DiagramHint.intervals,
  hintCondition: DiagramHintCondition.always,
  rootHighlight: DiagramRootHighlight.all,
};
const pentatonic = [
  [5, 8],
  [5, 7],
  [5, 7],
  [5, 7],
  [5, 8],
  [5, 8],
];

test.each<[string, Partial<DiagramSpec>, number]>([
  ['the lowest fret', { notes: to2D([5, 7, 8]) }, 5],
  ['the given start fret', { notes: to2D([5, 8]), startFret: 3 }, 3],
  ['0 if the last column has fret 12 of 13', { notes: [[0, 12]], startAtLowestFret: false, length: 13 }, 0],
  [
    'chosen so that the highest fret is in the last column',
    { notes: [[9, 12]], startAtLowestFret: false },
    7,
  ],
  ['the default for an empty fretboard', { notes: [], defaultStartFret: 7 }, 7],
  ['1 if all strings are muted', { notes: to2D([null, null]) }, 1],
  [
    '0 for notes on the first fret if open strings are shown',
    { notes: to2D([1, 3]), showOpenStrings: true },
    0,
  ],
  [
    'the lowest fret above the first, even if open strings are shown',
    { notes: to2D([3]), showOpenStrings: true },
    3,
  ],
])('the first fret of a diagram is %s', (_, change, expected) => {
  expect(getStartFret({ ...openC, ...change })).toBe(expected);
});

describe('positions', () => {
  const positions = (change: Partial<DiagramSpec>) =>
    layoutDiagram({ ...openC, ...change }).dots.map(({ x, y }) => [x, y]);

  test.each([
    ['horizontal', { vertical: false, lefty: false }, [140, 135], [20, 15]],
    ['horizontal left-handed', { vertical: false, lefty: true }, [60, 135], [180, 15]],
    ['vertical', { vertical: true, lefty: false }, [45, 140], [165, 20]],
    ['vertical left-handed', { vertical: true, lefty: true }, [135, 140], [15, 20]],
  ])('%s diagrams place dots on the correct string and fret', (_, orientation, aString, highE) => {
    const shown = positions(orientation);
    expect([shown[0], shown.at(-1)]).toEqual([aString, highE]);
  });

  test('a diagram without open strings starts with the lowest fret of its notes', () => {
    expect(positions({ notes: [[5, 8]] })).toEqual([
      [20, 165],
      [140, 165],
    ]);
  });

  test('the fret numbers of a diagram start with its first visible fret', () => {
    const numbers = (change: Partial<DiagramSpec>) =>
      layoutDiagram({ ...openC, ...change }).numbers.map(({ text }) => text);
    expect(numbers({})).toEqual([]);
    expect(numbers({ fretNumbers: false })).toEqual(['1']);
    expect(numbers({ fretNumbers: true })).toEqual(['1', '2', '3', '4']);
    expect(numbers({ fretNumbers: true, notes: pentatonic })).toEqual(['5', '6', '7', '8', '9']);
  });
});

describe('touches', () => {
  const touch = (diagram: DiagramSpec, x: number, y: number) => {
    const neck = shownNeck(diagram);
    const size = getDiagramSize(neck);
    return dotAt(fromPage({ x, y }, size, diagram), size, neck, diagram.notes);
  };

  test.each([
    [false, false],
    [false, true],
    [true, false],
    [true, true],
  ])('a touch near a dot finds that dot: vertical %s, left-handed %s', (vertical, lefty) => {
    for (const fretNumbers of [undefined, true]) {
      for (const notes of [openC.notes, pentatonic]) {
        const diagram = { ...openC, notes, fretNumbers, vertical, lefty };
        for (const { string, fret, x, y } of layoutDiagram(diagram).dots) {
          expect(touch(diagram, x + 14, y - 14)).toEqual({ string, fret });
        }
      }
    }
  });

  test('a touch close to a dot of a diagram counts as a touch on the dot', () => {
    const diagram = { ...openC, notes: [[5]] };
    expect(touch(diagram, 20 + 14.9, 165)).toEqual({ string: 0, fret: 5 });
    expect(touch(diagram, 20 + 15, 165)).toBeUndefined();
  });
});

describe('dots', () => {
  const dots = (change: Partial<DiagramSpec>) => diagramDots({ ...openC, ...change });
  const labels = (change: Partial<DiagramSpec>) => dots(change).map(({ label }) => label);
  const { notes, intervals } = DiagramHint;
  const { never, matchInterval, mainRoot, openString, lowest2String } = DiagramHintCondition;

  test.each<[string, Partial<DiagramSpec>, string[]]>([
    ['the intervals', {}, ['R', '3', '5', 'R', '3']],
    ['the note names', { hint: notes }, ['C', 'E', 'G', 'C', 'E']],
    ['no labels', { hint: DiagramHint.none }, ['', '', '', '', '']],
    [
      'only the first root, and "?" elsewhere',
      { hint: notes, hintCondition: mainRoot },
      ['C', '?', '?', '?', '?'],
    ],
    ['only open strings', { hintCondition: openString }, ['?', '?', '5', '?', '3']],
    ['only notes on the two lowest strings', { hintCondition: lowest2String }, ['R', '?', '?', '?', '?']],
    [
      'only intervals of the given chord',
      { intervals: formula('R 5'), hintCondition: matchInterval },
      ['R', '?', '5', 'R', '?'],
    ],
    ['"?" on thirds only', { hintCondition: never, questionIntervals: formula('3') }, ['', '?', '', '', '?']],
  ])('the dots of a diagram can show %s', (_, change, expected) => {
    expect(labels(change)).toEqual(expected);
  });

  test('the root determines whether a diagram shows A♯ or B♭', () => {
    const fourth = { rootKey: MusicNote.f, notes: [[1, 6]], intervals: formula('R 4'), hint: notes };
    expect(labels(fourth)).toEqual(['F', 'B♭']);
    expect(labels({ ...fourth, useFlats: false })).toEqual(['F', 'A♯']);
    expect(labels({ ...fourth, useFlats: true })).toEqual(['F', 'B♭']);
    expect(labels({ rootKey: MusicNote.dFlat, notes: [[2]], intervals: new Set(), hint: notes })).toEqual([
      'G♭',
    ]);
  });

  test('a note more than an octave above the root has the label 9 instead of 2', () => {
    const ninths = {
      rootKey: MusicNote.a,
      notes: [[], [2], [7, 9], [], [0, 12]],
      intervals: formula('R 2 9'),
    };
    expect(labels({ ...ninths, hint: intervals })).toEqual(['2', 'R', '2', '2', '9']);
  });

  test.each([
    [DiagramRootHighlight.none, []],
    [DiagramRootHighlight.first, [0]],
    [DiagramRootHighlight.middle, [1]],
    [DiagramRootHighlight.last, [2]],
    [DiagramRootHighlight.all, [0, 1, 2]],
  ])('the setting %s highlights the correct roots', (rootHighlight, expected) => {
    const shown = dots({ rootKey: MusicNote.a, notes: pentatonic, rootHighlight });
    const roots = shown.filter(
      ({ string, fret }) => [0, 2, 5].includes(string) && (fret === 5) !== (string === 2),
    );
    expect(roots.flatMap(({ look }, index) => (look === 'root' ? [index] : []))).toEqual(expected);
  });

  test('a diagram with highlighted octaves highlights the higher roots, but not the lowest root', () => {
    const shown = dots({ highlightedIntervals: formula('8'), rootHighlight: DiagramRootHighlight.none });
    expect(shown.map(({ look }) => look)).toEqual(['fretted', 'fretted', 'open', 'highlighted', 'open']);
  });
});
