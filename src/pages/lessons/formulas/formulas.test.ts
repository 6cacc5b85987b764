import { describe, expect, test } from 'vitest';
import { type IntervalFormula, intervalFormula } from '../../../blocks/formula_blocks';
import { ChordInversion } from '../../../theory/chords/chord_inversion';
import {
  AlteredChordType,
  ChordType,
  MajorChordType,
  type SubChordType,
} from '../../../theory/chords/chord_type';
import { droppedIntervals } from '../../../theory/chords/dropped_intervals';
import { nestedType } from '../../../theory/chords/nested_type';
import { DiagramHint } from '../../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../../theory/neck/diagram_root_highlight';
import { ChordInterval } from '../../../theory/notes/chord_interval';
import { MusicNote } from '../../../theory/notes/music_note';
import { PentatonicScale } from '../../../theory/scales/scale_type';
import {
  otherColours,
  primaryColours,
  rightColours,
  toneColours,
  wrongColours,
} from '../../../widgets/formulas/formula_colours';
import type { IntervalFormulaBoxProps } from '../../../widgets/formulas/interval_formula_box';
import { breakLines } from './break_lines';
import { chordFormulaBoxes, getLength } from './chord_formula_boxes';
import { intervalFormulaBoxes } from './interval_formula_boxes';
import { scaleFormulaBoxes } from './scale_formula_boxes';

const { intervals, notes, none } = DiagramHint;
const { root, min3, maj3, p4, p5, octave, aug4, dim5, maj6, maj9 } = ChordInterval;
const shown = {
  rootKey: MusicNote.c,
  hint: intervals,
  rootHint: intervals,
  rootHighlight: DiagramRootHighlight.all,
};

const words = (boxes: IntervalFormulaBoxProps[]) => boxes.map(({ txt }) => txt ?? '').join(' ');
const keys = (boxes: IntervalFormulaBoxProps[]) => boxes.flatMap(({ midiKeyOnTap }) => midiKeyOnTap ?? []);

describe('intervals', () => {
  const inC = (formula: Partial<IntervalFormula>, display = {}) =>
    intervalFormulaBoxes({ ...intervalFormula(p5), ...formula }, { ...shown, ...display });

  test.each<[string, Partial<IntervalFormula>, DiagramHint, string]>([
    ['a fifth', {}, intervals, 'R ♭2 2 ♭3 3 4 ♭5 5 ♭6 6 ♭7 7 8'],
    ['an augmented fourth', { interval: aug4 }, intervals, 'R ♭2 2 ♭3 3 4 ♯4 5 ♭6 6 ♭7 7 8'],
    ['the notes of an augmented fourth', { interval: aug4 }, notes, 'C D♭ D E♭ E F F♯ G A♭ A B♭ B C'],
    ['an inverted fifth', { inverted: true }, intervals, 'R ♭2 2 ♭3 3 4 ♭5 5 ♭6 6 ♭7 7 R'],
    ['a fifth without semitones', { basicView: true }, intervals, 'R 2 3 4 5 6 7 8'],
    ['the notes of a key', { interval: root }, notes, 'C D♭ D E♭ E F G♭ G A♭ A B♭ B C'],
    ['notes with sharps', { interval: root, useFlats: false }, notes, 'C C♯ D D♯ E F F♯ G G♯ A A♯ B C'],
  ])('the interval formula for %s has the expected text in each box', (_, formula, hint, expected) => {
    expect(words(inC(formula, { hint }))).toBe(expected);
  });

  test.each<[string, Partial<IntervalFormula>, number[]]>([
    ['a fifth', {}, [48, 55]],
    ['a diminished fifth', { interval: dim5 }, [48, 54]],
    ['an inverted minor third', { interval: min3, inverted: true }, [51, 60]],
    ['a reversed minor third', { interval: min3, reversed: true }, [57, 60]],
    ['a key', { interval: root }, Array.from({ length: 13 }, (_, semitone) => 48 + semitone)],
  ])('the interval formula for %s plays the expected notes', (_, formula, expected) => {
    expect(keys(inC(formula, { hint: none }))).toEqual(expected);
  });

  test('interval formulas highlight the root only if the learner has turned on this setting', () => {
    expect(inC({})[0]).toMatchObject(primaryColours);
    expect(inC({}, { rootHighlight: DiagramRootHighlight.none })[0]).toMatchObject(toneColours);
    expect(inC({ correct: false })[7]).toMatchObject(wrongColours);
  });
});

describe('chords', () => {
  const boxes = (type: SubChordType, inversion = ChordInversion.root, change = {}, display = {}) =>
    chordFormulaBoxes(
      {
        intervals: type.intervals,
        inversion,
        length: Math.max(7, getLength(type.intervals, inversion)),
        decompositionIndex: 0,
        isQuizExplanation: false,
        ...change,
      },
      { ...shown, ...display },
    );
  const { maj, maj7, maj9: nine } = MajorChordType;
  const { first, second, third } = ChordInversion;

  test.each([
    [maj, ChordInversion.root, [48, 52, 55], 7],
    [maj, first, [52, 55, 60], 8],
    [maj, second, [55, 60, 64], 9],
    [maj7, third, [59, 60, 64, 67], 8],
    [AlteredChordType.aug, second, [56, 60, 64], 8],
    [AlteredChordType.dim7, third, [57, 60, 63, 66], 9],
    [nine, ChordInversion.root, [48, 52, 55, 59, 62], 14],
  ])(
    'the formula of %s in %s plays the notes of the chord from low to high',
    (type, inversion, expected, length) => {
      expect(keys(boxes(type, inversion))).toEqual(expected);
      expect(getLength(type.intervals, inversion)).toBe(length);
    },
  );

  test('formulas of inverted chords show intervals above the root, not above the lowest note', () => {
    expect(words(boxes(maj, first))).toBe('3 4 ♭5 5 ♭6 6 ♭7 7 R');
    expect(words(boxes(AlteredChordType.dim7))).toBe('R ♭2 2 ♭3 3 4 ♭5 5 ♭6 ♭♭7');
  });

  test('the notes of E minor 7 inside C major 9 are labelled R ♭3 5 ♭7, not 3 5 7 9', () => {
    const inner = { decompositionIndex: 1, innerChord: nestedType(nine, 1) };
    const withinNine = boxes(nine, ChordInversion.root, inner);
    expect(keys(withinNine)).toEqual([52, 55, 59, 62]);
    expect(withinNine[4]).toMatchObject({ ...primaryColours, txt: 'R' });
    expect([withinNine[7]?.txt, withinNine[11]?.txt, withinNine[14]?.txt]).toEqual(['♭3', '5', '♭7']);
    const explained = boxes(nine, ChordInversion.root, { ...inner, isQuizExplanation: true });
    expect(explained[0]?.color).toContain('30%');
    expect(keys(explained)).toEqual(keys(withinNine));
  });

  test('the notes of E minor inside C major 7 are labelled R ♭3 5, not 3 5 7', () => {
    for (const type of ChordType.values.flatMap(family => family.subTypes)) {
      for (const tone of [1, 2, 3, 4]) {
        const innerChord = nestedType(type, tone);
        if (!innerChord) continue;
        const shown = boxes(type, ChordInversion.root, { decompositionIndex: tone, innerChord });
        const formula = [...innerChord.intervals].map(({ symbol }) => symbol).join(' ');
        expect(words(shown.filter(({ midiKeyOnTap }) => midiKeyOnTap)), `${type} from ${tone}`).toBe(formula);
      }
    }
  });

  test('the flat fifth of C min7♭5 is called G♭, even in an inversion of the chord', () => {
    const inNotes = { hint: notes, rootHint: notes };
    const top = boxes(AlteredChordType.min7Flat5, ChordInversion.third, {}, inNotes).at(-1);
    expect(top?.txt).toBe('G♭');
  });

  test.each([
    [2, 'R 5 7 3', [45, 52, 56, 61]],
    [3, 'R 7 3 5', [45, 56, 61, 64]],
  ] as const)('the notes of a drop %i voicing are in order of pitch', (drop, order, midiKeys) => {
    const voices = droppedIntervals(maj7, ChordInversion.root, drop);
    expect([...voices.intervals].map(({ symbol }) => symbol).join(' ')).toBe(order);
    expect(voices.midiKeys).toEqual(midiKeys);
  });
});

describe('scales', () => {
  const { majorPentatonic, minorPentatonic } = PentatonicScale;
  const scale = { intervals: minorPentatonic.intervals, startInterval: root };
  const inA = { ...shown, rootKey: MusicNote.a };

  test('the formula of a scale goes from the root to the octave', () => {
    const boxes = scaleFormulaBoxes(scale, inA);
    expect(words(boxes)).toBe('R ♭2 2 ♭3 3 4 ♭5 5 ♭6 6 ♭7 7 R');
    expect(keys(boxes)).toEqual([45, 48, 50, 52, 55, 57]);
    expect(boxes[1]).toMatchObject(otherColours);
  });

  test('the formula of a scale can start on any degree of the scale', () => {
    const boxes = scaleFormulaBoxes(
      { ...scale, intervals: majorPentatonic.intervals, startInterval: maj6 },
      inA,
    );
    expect(words(boxes)).toBe('6 ♭7 7 R ♭2 2 ♭3 3 4 ♭5 5 ♭6 6');
    expect(keys(boxes)).toEqual([54, 57, 59, 61, 64, 66]);
  });

  test('the wrong answer "9" turns the box "2" of a scale formula red, because 9 and 2 are the same note', () => {
    const boxes = scaleFormulaBoxes({ ...scale, error: new Set([octave, maj9, maj3]) }, inA);
    expect([0, 2, 4].map(index => boxes[index]?.color)).toEqual(Array(3).fill(wrongColours.color));
    expect(keys(boxes)).toHaveLength(8);
  });

  test('the interval that a question names is green, but screen readers read only the answer as right', () => {
    const [, , , third, , fourth] = scaleFormulaBoxes({ ...scale, given: min3, success: new Set([p4]) }, inA);
    expect(third).toMatchObject({ ...rightColours, verdict: undefined });
    expect(fourth).toMatchObject({ ...rightColours, verdict: true });
  });
});

test.each([
  [13, 360, [13]],
  [25, 332, [12, 12, 1]],
  [9, 220, [8, 1]],
])('breakLines distributes %i boxes over lines with a width of %i pixels', (count, width, expected) => {
  const lines = breakLines(Array(count).fill(24), 4, width);
  expect(lines.map(line => line.length)).toEqual(expected);
});
