/** Functions for tests that find mistakes in lessons and quizzes. */

import type { Block } from '../../blocks/block';
import type { DiagramBlock } from '../../blocks/diagram_blocks';
import { isInKey } from '../../blocks/named_key';
import type { NoteBoxes } from '../../blocks/note_blocks';
import { type Tones, tonesIn, tonesOf } from '../../blocks/shown_tones';
import type { Text } from '../../blocks/text_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { allNotesToMidiBasic, stringFretToMidi } from '../../theory/neck/midi_keys';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { modulo } from '../../utils/modulo';
import { diagramDots } from '../../widgets/diagrams/diagram_dots';
import { dotCentre, getDiagramSize } from '../../widgets/diagrams/diagram_geometry';
import { shownNeck } from '../../widgets/diagrams/diagram_layout';
import type { IntervalFormulaBoxProps } from '../../widgets/formulas/interval_formula_box';
import { chords, meaningOf, noteOf, scales } from '../quizzes/name_checks';
import { chordFormulaBoxes, spelledChord } from './formulas/chord_formula_boxes';
import { intervalFormulaBoxes } from './formulas/interval_formula_boxes';
import { scaleFormulaBoxes } from './formulas/scale_formula_boxes';

/** Returns all translatable texts in a value, including those in nested objects and arrays. */
export function everyText(value: unknown): Text[] {
  if (typeof value === 'function') return [value as Text];
  if (typeof value !== 'object' || value === null) return [];
  if (Array.isArray(value)) return value.flatMap(everyText);
  return Object.getPrototypeOf(value) === Object.prototype ? Object.values(value).flatMap(everyText) : [];
}

/** Returns the frets of all notes that are outside the visible part of the fretboard. */
export function strayFrets({ frets, length = 6, ...options }: DiagramBlock): number[] {
  const neck = shownNeck({
    showOpenStrings: false,
    startAtLowestFret: true,
    defaultStartFret: 1,
    ...options,
    notes: frets,
    length,
  });
  const size = getDiagramSize(neck);
  const isShown = (string: number, fret: number) => {
    const { x } = dotCentre(size, neck, string, fret);
    return x > 0 && x < size.width && (fret === 0 || fret >= neck.startFret);
  };
  return frets.flatMap((onString, string) => (onString ?? []).filter(fret => !isShown(string, fret)));
}

const keyOfA = 45;

/** Converts MIDI keys to their distance above a root in semitones, from 0 to 11. */
export const tonesAbove = ({ realIndex }: MusicNote, midiKeys: readonly number[]): number[] =>
  midiKeys.map(key => modulo(key - keyOfA - realIndex, 12));

/** True for intervals that guitarists often leave out of a chord, such as the fifth. */
const isOptional = ({ symbol, degree }: ChordInterval, intervals: ReadonlySet<ChordInterval>) =>
  /^(5|9|11)$/.test(symbol) || (degree === 7 && [...intervals].some(({ degree }) => degree === 13));

/** Numbers of the strings that have a root in each CAGED position: 1 (A string) and 4 (B string) in the C position. */
const rootStrings: Readonly<Record<string, string>> = { C: '14', A: '13', G: '035', E: '025', D: '24' };

/** Returns true if the notes are in the position or on the string that the legend names: "G position", "D string". */
function isInPlace(tonesOnStrings: readonly (readonly number[])[], legend: string): boolean {
  const [, letter = '', place] = /\b([CAGED]) (position|string)$/.exec(legend) ?? [];
  if (place === 'string')
    return tonesOnStrings.findIndex(({ length }) => length > 0) === 'EADG'.indexOf(letter);
  return (
    !place ||
    tonesOnStrings.every((tones, string) => !tones.includes(0) || rootStrings[letter]?.includes(`${string}`))
  );
}

/** Returns true if all notes in the diagram belong to the chord or scale that the legend names, such as "i (Amin)". */
function hasNotesOfLegend({ frets, intervals, rootKey }: DiagramBlock, legend: string): boolean {
  const name = /\((.*)\)$/.exec(legend)?.[1] ?? legend;
  const { root, tones = [] } = meaningOf(name, chords) ?? meaningOf(name, scales) ?? {};
  if (!root) return true;
  // True if the diagram and its legend have the same root. A diagram without intervals doesn't show a root.
  const isOnRoot = intervals.size === 0 || root.realIndex === (rootKey ?? MusicNote.a).realIndex;
  return isOnRoot && tonesAbove(root, allNotesToMidiBasic(frets)).every(tone => tones.includes(tone));
}

/** Returns the mistakes in a diagram. `sliderKey` is the musical key that the page's slider has selected. */
export function diagramFaults(diagram: DiagramBlock, legend: string, sliderKey?: MusicNote): string[] {
  const { intervals, frets, rootKey = MusicNote.a } = diagram;
  const onStrings = frets.map((onString, string) =>
    tonesAbove(
      rootKey,
      (onString ?? []).map(fret => stringFretToMidi(string, fret)),
    ),
  );
  const tones = new Set(onStrings.flat());
  const named = new Set(Array.from(intervals, ({ realIndex }) => realIndex));
  const checks = {
    'a dot outside the visible frets': strayFrets(diagram).length > 0,
    'a note that is not in the chord or scale': named.size > 0 && [...tones].some(tone => !named.has(tone)),
    'missing notes of the chord or scale':
      tones.size > 0 &&
      [...intervals].some(interval => !tones.has(interval.realIndex) && !isOptional(interval, intervals)),
    'a different position than in the legend': !isInPlace(onStrings, legend),
    'a different chord or scale than in the legend': !hasNotesOfLegend(diagram, legend),
    'a different key than on the slider': sliderKey !== undefined && rootKey !== sliderKey,
  };
  return Object.entries(checks).flatMap(([fault, isFound]) => (isFound ? [fault] : []));
}

/**
 * Returns wrong statements about two notes, such as "B = C". The symbol "=" means the same pitch, "≠" means different
 * pitches, and an arrow means a half step.
 */
export function falseRelations({ boxes }: NoteBoxes): string[] {
  const isTrue: Readonly<Record<string, (semitones: number) => boolean>> = {
    '=': semitones => semitones === 0,
    '≠': semitones => semitones !== 0,
    '→': semitones => semitones === 1,
    '←': semitones => semitones === 1,
  };
  return boxes.flatMap(({ text: sign, look }, index) => {
    const [before, after] = [boxes[index - 1], boxes[index + 1]];
    if (look !== 'sign' || typeof sign !== 'string' || !before?.midiKey || !after?.midiKey) return [];
    const semitones = modulo(after.midiKey - before.midiKey, 12);
    return isTrue[sign]?.(semitones) ? [] : `${before.text} ${sign} ${after.text}`;
  });
}

const shows = /^(diagram|scaleFormula|chordFormulas?)$/;

/** Returns the chords, scales and intervals that a page plays or names, but doesn't show in any diagram or formula. */
export function unseenTones(blocks: readonly Block[]): string[] {
  const seen = blocks
    .filter(({ kind }) => shows.test(kind))
    .flatMap(tonesIn)
    .map(tones => Array.from(tones, ({ realIndex }) => realIndex));
  const isSeen = (tones: Tones) =>
    seen.length === 0 ||
    seen.some(pitches => [...tones].every(({ realIndex }) => pitches.includes(realIndex)));
  const unseen = blocks.flatMap(tonesIn).filter(tones => !isSeen(tones));
  return unseen.map(tones => Array.from(tones, ({ symbol }) => symbol).join(' '));
}

/** Returns the names of the notes in a diagram or formula, as if the learner had turned on note names. */
function noteNames(block: Block, rootKey: MusicNote): string[] {
  const { notes: hint } = DiagramHint;
  const display = { rootKey, hint, rootHint: hint, rootHighlight: DiagramRootHighlight.none };
  const texts = (boxes: readonly IntervalFormulaBoxProps[]) => boxes.flatMap(({ txt }) => txt ?? []);
  switch (block.kind) {
    case 'diagram': {
      const notes = { ...block, ...display, notes: block.frets, hintCondition: DiagramHintCondition.always };
      return diagramDots(notes).map(({ label }) => label);
    }
    case 'scaleFormula':
      return texts(
        scaleFormulaBoxes({ intervals: tonesOf(block.scale), startInterval: ChordInterval.root }, display),
      );
    case 'chordFormula':
      return texts(chordFormulaBoxes(spelledChord(block), display));
    case 'intervalFormula':
      return block.basicView ? [] : texts(intervalFormulaBoxes(block, display));
    default:
      return [];
  }
}

/** Returns the names of notes that have two names in the blocks of one key, such as D♯ and E♭. */
export function contradictoryNames(blocks: readonly Block[], key: MusicNote): string[] {
  const inKey = blocks.filter(block => isInKey(block, key));
  const names = [...new Set(inKey.flatMap(block => noteNames(block, key)))];
  return names.filter(name => names.some(other => other !== name && noteOf(other) === noteOf(name)));
}
