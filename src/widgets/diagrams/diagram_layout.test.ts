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
  ['lowest fret', { notes: to2D([5, 7, 8]) }, 5],
  ['given, whatever the notes', { notes: to2D([5, 8]), startFret: 3 }, 3],
  ['ends at the highest fret', { notes: [[0, 12]], startAtLowestFret: false, length: 13 }, 0],
  ['ends at the highest fret, further up', { notes: [[9, 12]], startAtLowestFret: false }, 7],
  ['no strings', { notes: [], defaultStartFret: 7 }, 7],
  ['all strings muted', { notes: to2D([null, null]) }, 1],
  ['first fret with open strings', { notes: to2D([1, 3]), showOpenStrings: true }, 0],
  ['third fret with open strings', { notes: to2D([3]), showOpenStrings: true }, 3],
])('first column: %s', (_, change, expected) => {
  expect(getStartFret({ ...openC, ...change })).toBe(expected);
});

describe('places', () => {
  const places = (change: Partial<DiagramSpec>) =>
    layoutDiagram({ ...openC, ...change }).dots.map(({ x, y }) => [x, y]);

  test.each([
    ['lying', { vertical: false, lefty: false }, [140, 135], [20, 15]],
    ['lying, left hand', { vertical: false, lefty: true }, [60, 135], [180, 15]],
    ['upright', { vertical: true, lefty: false }, [45, 140], [165, 20]],
    ['upright, left hand', { vertical: true, lefty: true }, [135, 140], [15, 20]],
  ])('%s', (_, orientation, aString, highE) => {
    const shown = places(orientation);
    expect([shown[0], shown.at(-1)]).toEqual([aString, highE]);
  });

  test('without open strings the first column is the start fret', () => {
    expect(places({ notes: [[5, 8]] })).toEqual([
      [20, 165],
      [140, 165],
    ]);
  });

  test('fret numbers begin with 1 behind the nut', () => {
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
  ])('every dot answers where it is drawn: upright %s, left hand %s', (vertical, lefty) => {
    for (const fretNumbers of [undefined, true]) {
      for (const notes of [openC.notes, pentatonic]) {
        const diagram = { ...openC, notes, fretNumbers, vertical, lefty };
        for (const { string, fret, x, y } of layoutDiagram(diagram).dots) {
          expect(touch(diagram, x + 14, y - 14)).toEqual({ string, fret });
        }
      }
    }
  });

  test('a dot reaches 15 far, not quite', () => {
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
    ['intervals', {}, ['R', '3', '5', 'R', '3']],
    ['notes', { hint: notes }, ['C', 'E', 'G', 'C', 'E']],
    ['nothing', { hint: DiagramHint.none }, ['', '', '', '', '']],
    ['nothing but the first root', { hint: notes, hintCondition: mainRoot }, ['C', '?', '?', '?', '?']],
    ['open strings', { hintCondition: openString }, ['?', '?', '5', '?', '3']],
    ['the lowest strings', { hintCondition: lowest2String }, ['R', '?', '?', '?', '?']],
    [
      'the intervals of the set',
      { intervals: formula('R 5'), hintCondition: matchInterval },
      ['R', '?', '5', 'R', '?'],
    ],
    [
      'questions on thirds alone',
      { hintCondition: never, questionIntervals: formula('3') },
      ['', '?', '', '', '?'],
    ],
  ])('say %s', (_, change, expected) => {
    expect(labels(change)).toEqual(expected);
  });

  test('notes are spelled from the root, or by their own name', () => {
    const fourth = { rootKey: MusicNote.f, notes: [[1, 6]], intervals: formula('R 4'), hint: notes };
    expect(labels(fourth)).toEqual(['F', 'B♭']);
    expect(labels({ ...fourth, useFlats: false })).toEqual(['F', 'A♯']);
    expect(labels({ ...fourth, useFlats: true })).toEqual(['F', 'B♭']);
    expect(labels({ rootKey: MusicNote.dFlat, notes: [[2]], intervals: new Set(), hint: notes })).toEqual([
      'G♭',
    ]);
  });

  test('compound intervals are found above the octave', () => {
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
  ])('roots stand out: %s', (rootHighlight, expected) => {
    const shown = dots({ rootKey: MusicNote.a, notes: pentatonic, rootHighlight });
    const roots = shown.filter(
      ({ string, fret }) => [0, 2, 5].includes(string) && (fret === 5) !== (string === 2),
    );
    expect(roots.flatMap(({ look }, index) => (look === 'root' ? [index] : []))).toEqual(expected);
  });

  test('a highlighted octave lights the upper roots alone', () => {
    const shown = dots({ highlightedIntervals: formula('8'), rootHighlight: DiagramRootHighlight.none });
    expect(shown.map(({ look }) => look)).toEqual(['fretted', 'fretted', 'open', 'highlighted', 'open']);
  });
});
