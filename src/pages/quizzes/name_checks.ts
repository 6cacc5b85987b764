/** What the English names of notes, intervals, chords and scales mean, for tests that read answers as learners do. */

import type { Text } from '../../blocks/text_blocks';
import { addLessonTexts, englishTexts } from '../../l10n/texts';
import { modeTitle } from '../../quizzes/scales/mode_names';
import { ChordType } from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { ScaleType } from '../../theory/scales/scale_type';
import { modulo } from '../../utils/modulo';

const texts = await addLessonTexts(englishTexts);
export const say = (text: Text) => (typeof text === 'string' ? text : text(texts));

const signs: Readonly<Record<string, number>> = { '♯': 1, '♭': -1, '𝄪': 2, '𝄫': -2 };
const semitonesOf = (name: string) => [...name].reduce((sum, sign) => sum + (signs[sign] ?? 0), 0);

/** A note by any of its names, "E𝄫" too; black keys as sharps. */
export const noteOf = (name: string): MusicNote | undefined => {
  const letter = MusicNote.naturals.find(({ symbol }) => symbol === name.charAt(0));
  return letter && MusicNote.aboveA(letter.realIndex + semitonesOf(name));
};

const intervalSymbols = new Map(ChordInterval.values.map(interval => [interval.str(texts), interval.symbol]));

/** The semitones of "♭♭7", "Minor third" or "3 semitones". */
export function sizeOf(interval: string): number {
  if (interval.includes('semitone')) return Number.parseInt(interval, 10);
  const symbol = intervalSymbols.get(interval) ?? interval;
  const steps = symbol === 'R' ? 0 : Number(symbol.replace(/\D/g, '')) - 1;
  const major = [0, 2, 4, 5, 7, 9, 11][steps % 7] ?? Number.NaN;
  return major + 12 * Math.floor(steps / 7) + semitonesOf(symbol);
}

type Types = ReadonlyMap<string, ReadonlySet<ChordInterval>>;

const named = (names: readonly (readonly [name: string, intervals: ReadonlySet<ChordInterval>])[]): Types =>
  new Map(names.map(([name, intervals]) => [name.toLowerCase(), intervals]));

/** By their symbols and by their names. */
export const chords = named(
  ChordType.values
    .flatMap(family => family.subTypes)
    .flatMap(type => [type.ext, type.str(texts)].map(name => [name, type.intervals] as const)),
);

/** And modes. */
export const scales = named(
  ScaleType.values
    .flatMap(family => family.subTypes)
    .flatMap(scale =>
      [scale.str(texts), say(modeTitle(scale))].map(name => [name, scale.intervals] as const),
    ),
);

interface Meaning {
  /** Absent when only a type is named. */
  root?: MusicNote;
  /** In semitones above the root. */
  tones: readonly number[];
  lowest?: number | undefined;
}

/** What "A minor pentatonic", "Amin7/C" or "Minor 7" with "1st inv." below it says. */
export function meaningOf(name: string, types: Types): Meaning | undefined {
  const [title = '', below = ''] = name.split('\n');
  const tonesOf = (type: string) => {
    const intervals = types.get(type.toLowerCase());
    return intervals && Array.from(intervals, ({ realIndex }) => realIndex);
  };
  const type = tonesOf(title);
  if (type) return { tones: type, lowest: /inv|pos/.test(below) ? type[inversionOf(below)] : undefined };
  const [, note = '', symbol = '?', bass = ''] = /^([A-G][♯♭𝄪𝄫]*) ?(.*?)(?:\/([A-G].*))?$/u.exec(title) ?? [];
  const root = noteOf(note);
  const tones = tonesOf(symbol);
  if (!root || !tones) return undefined;
  const lowest = noteOf(bass);
  return { root, tones, lowest: lowest && modulo(lowest.realIndex - root.realIndex, 12) };
}

/** 2 for "2nd inv." and "Second inversion". */
export const inversionOf = (name: string): number =>
  Number.parseInt(name, 10) ||
  Math.max(['Root', 'First', 'Second', 'Third'].indexOf(name.split(' ')[0] ?? ''), 0);
