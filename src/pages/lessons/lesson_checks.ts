/** What tests ask of the content of lessons and quizzes. */

import type { Block } from '../../blocks/block';
import type { DiagramBlock } from '../../blocks/diagram_blocks';
import type { Text } from '../../blocks/text_blocks';
import { allNotesToMidiBasic, stringFretToMidi } from '../../theory/neck/midi_keys';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { modulo } from '../../utils/modulo';
import { dotCentre, getDiagramSize } from '../../widgets/diagrams/diagram_geometry';
import { shownNeck } from '../../widgets/diagrams/diagram_layout';
import { chords, meaningOf, scales } from '../quizzes/name_checks';

/** Every text that a value holds, wherever it lies in it. */
export function everyText(value: unknown): Text[] {
  if (typeof value === 'function') return [value as Text];
  if (typeof value !== 'object' || value === null) return [];
  if (Array.isArray(value)) return value.flatMap(everyText);
  return Object.getPrototypeOf(value) === Object.prototype ? Object.values(value).flatMap(everyText) : [];
}

/** The frets that lie beside the part of the neck that the diagram shows. */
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

/** How far keys lie above a root, in semitones within an octave. */
export const tonesAbove = ({ realIndex }: MusicNote, midiKeys: readonly number[]): number[] =>
  midiKeys.map(key => modulo(key - keyOfA - realIndex, 12));

/** Guitarists leave out fifths, ninths and elevenths, and below a thirteenth the seventh. */
const isSpare = ({ symbol, degree }: ChordInterval, intervals: ReadonlySet<ChordInterval>) =>
  /^(5|9|11)$/.test(symbol) || (degree === 7 && [...intervals].some(({ degree }) => degree === 13));

/** On which strings the shape of a position has its roots. */
const rootStrings: Readonly<Record<string, string>> = { C: '14', A: '13', G: '035', E: '025', D: '24' };

/** Whether a shape lies where its legend says: in the "G position", on the "D string". */
function isInPlace(tonesOnStrings: readonly (readonly number[])[], legend: string): boolean {
  const [, letter = '', place] = /\b([CAGED]) (position|string)$/.exec(legend) ?? [];
  if (place === 'string')
    return tonesOnStrings.findIndex(({ length }) => length > 0) === 'EADG'.indexOf(letter);
  return (
    !place ||
    tonesOnStrings.every((tones, string) => !tones.includes(0) || rootStrings[letter]?.includes(`${string}`))
  );
}

/** Whether the notes are those of the chord or scale that the legend names, if it names one: "i (Amin)". */
function isCalled({ frets, intervals, rootKey }: DiagramBlock, legend: string): boolean {
  const name = /\((.*)\)$/.exec(legend)?.[1] ?? legend;
  const { root, tones = [] } = meaningOf(name, chords) ?? meaningOf(name, scales) ?? {};
  if (!root) return true;
  // Without intervals, notes have no root.
  const isOnRoot = intervals.size === 0 || root.realIndex === (rootKey ?? MusicNote.a).realIndex;
  return isOnRoot && tonesAbove(root, allNotesToMidiBasic(frets)).every(tone => tones.includes(tone));
}

/** What is wrong with a diagram of a lesson, under this legend and beside a slider for the key if there is one. */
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
    'a dot beside the neck': strayFrets(diagram).length > 0,
    'a tone that its chord or scale lacks': named.size > 0 && [...tones].some(tone => !named.has(tone)),
    'too few tones for its chord or scale':
      tones.size > 0 &&
      [...intervals].some(interval => !tones.has(interval.realIndex) && !isSpare(interval, intervals)),
    'another place than its legend says': !isInPlace(onStrings, legend),
    'another chord or scale than its legend says': !isCalled(diagram, legend),
    'another key than the slider beside it': sliderKey !== undefined && rootKey !== sliderKey,
  };
  return Object.entries(checks).flatMap(([fault, isFound]) => (isFound ? [fault] : []));
}

type Tones = ReadonlySet<ChordInterval>;

/** Formulas hold a chord, a scale or bare tones. */
export const tonesOf = (named: { readonly intervals: Tones } | Tones): Tones =>
  'intervals' in named ? named.intervals : named;

/** What a block shows, plays or names. */
function tonesIn(block: Block): Tones[] {
  switch (block.kind) {
    case 'diagram':
      return [block.intervals];
    case 'scaleFormula':
    case 'scaleDrone':
      return [tonesOf(block.scale)];
    case 'chordFormula':
      return [tonesOf(block.type)];
    case 'chordFormulas':
    case 'arpeggioDrones':
      return block.types.map(tonesOf);
    case 'intervalFormula':
    case 'intervalDrone':
      return [new Set([block.interval])];
    case 'keySlider':
      return block.type ? [block.type.intervals] : [];
    default:
      return [];
  }
}

const shows = /^(diagram|scaleFormula|chordFormulas?)$/;

/** The intervals, chords and scales that a page plays or names, though nothing that it shows has their tones. */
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
