/** Converts English names of notes, intervals, chords and scales into numbers, for tests that check quiz answers. */

import type { Text } from '../../blocks/text_blocks';
import type { LessonTexts } from '../../l10n/lesson_texts';
import { addLessonTexts, englishTexts } from '../../l10n/texts';
import { modeTitle } from '../../quizzes/scales/mode_names';
import { ChordType } from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { ScaleType } from '../../theory/scales/scale_type';
import { modulo } from '../../utils/modulo';

const texts = await addLessonTexts(englishTexts);
export const say = (text: Text) => (typeof text === 'string' ? text : text(texts));

/** Returns the translation key of a text, such as "pageLessonQuizWhichNote". Undefined if the text isn't translated. */
export function textKeyOf(text: Text): keyof LessonTexts | undefined {
  let used: keyof LessonTexts | undefined;
  const recorder = new Proxy(texts, {
    get: (_, key) => {
      used = key as keyof LessonTexts;
      return texts[used];
    },
  });
  if (typeof text === 'function') text(recorder);
  return used;
}

const signs: Readonly<Record<string, number>> = { '♯': 1, '♭': -1, '𝄪': 2, '𝄫': -2 };
const semitonesOf = (name: string) => [...name].reduce((sum, sign) => sum + (signs[sign] ?? 0), 0);

/** Finds a note by its name, for example "D", "C♯" or "E𝄫". */
export const noteOf = (name: string): MusicNote | undefined => {
  const letter = MusicNote.naturals.find(({ symbol }) => symbol === name.charAt(0));
  return letter && MusicNote.aboveA(letter.realIndex + semitonesOf(name));
};

const intervalSymbols = new Map(ChordInterval.values.map(interval => [interval.str(texts), interval.symbol]));

/** Returns the size of an interval in semitones: "Minor third", "♭3" and "3 semitones" → 3. */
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

/** Intervals of all chord types, by symbol ("min7") and by name ("minor 7"). */
export const chords = named(
  ChordType.values
    .flatMap(family => family.subTypes)
    .flatMap(type => [type.ext, type.str(texts)].map(name => [name, type.intervals] as const)),
);

/** Intervals of all scales and modes, by name. */
export const scales = named(
  ScaleType.values
    .flatMap(family => family.subTypes)
    .flatMap(scale =>
      [scale.str(texts), say(modeTitle(scale))].map(name => [name, scale.intervals] as const),
    ),
);

interface Meaning {
  /** Root of the chord or scale. Undefined if the name contains no root, as in "Minor 7". */
  root?: MusicNote;
  /** Intervals above the root, in semitones. */
  tones: readonly number[];
  lowest?: number | undefined;
}

/** Parses the name of a chord or scale: "Amin7/C" → root A, tones 0 3 7 10, lowest tone 3. */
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

/** Returns the number of an inversion: "2nd inv." and "Second inversion" → 2. */
export const inversionOf = (name: string): number =>
  Number.parseInt(name, 10) ||
  Math.max(['Root', 'First', 'Second', 'Third'].indexOf(name.split(' ')[0] ?? ''), 0);
