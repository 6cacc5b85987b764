/** Functions that create the chapters which interval lessons have in common. Each title contains the interval. */

import type { Block } from '../../blocks/block';
import { type Paragraph, p } from '../../blocks/text_blocks';
import type { LessonTexts } from '../../l10n/lesson_texts';
import { capitalizedName, type Name, nameOf } from '../../l10n/name';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { chapter, type LessonChapter, rootAndOrientation } from '../lesson_content';
import { invertedDrone, invertedFormula } from './interval_blocks';

type ChapterMaker = (id: string, interval: ChordInterval, ...blocks: Block[]) => LessonChapter;

/** Returns the name of an interval for titles: "tritone" instead of "diminished fifth". */
const named = (interval: ChordInterval): Name =>
  interval === ChordInterval.dim5 ? nameOf('enumChordIntervalTritone') : interval;

const chapterMaker =
  (title: (texts: LessonTexts, interval: Name) => string): ChapterMaker =>
  (id, interval, ...blocks) =>
    chapter(id, texts => title(texts, named(interval)), rootAndOrientation, ...blocks);

export const basics = chapterMaker((texts, name) => capitalizedName(name, texts));
export const withOctave = chapterMaker((texts, name) => texts.lessonIntervalWithOctave(name));
export const inverted = chapterMaker((texts, name) => texts.lessonIntervalInverted(name));
export const invertedWithOctave = chapterMaker((texts, name) => texts.lessonIntervalInvertedWithOctave(name));
export const usage = chapterMaker((texts, name) => texts.lessonIntervalUsage(name));

/** Paragraph with the text "The major third with an added octave is 16 semitones long." */
const octaveLength = (interval: ChordInterval): Paragraph =>
  p(texts => texts.lessonIntervalsOctaveLong(named(interval), interval.realIndexOctave + 12));

export const alreadyCovered = (interval: ChordInterval): Paragraph =>
  p(texts => texts.lessonIntervalsAlreadyCovered(named(interval)));

/** Paragraph with the text "The major third inverts to a minor sixth, it is 8 semitones long." */
export const invertedLength = (interval: ChordInterval): Paragraph => {
  const { inversion } = interval;
  return p(texts =>
    texts.lessonIntervalInvertedLength(named(interval), named(inversion), inversion.realIndexOctave),
  );
};

const invertedOctaveLength = (interval: ChordInterval): Paragraph =>
  p(texts =>
    texts.lessonIntervalsInvertedOctaveLong(named(interval), interval.inversion.realIndexOctave + 12),
  );

// The following functions create chapters without text, except a sentence about the length of the interval.

export const briefWithOctave: ChapterMaker = (id, interval, ...blocks) =>
  withOctave(id, interval, octaveLength(interval), ...blocks);

export const briefInversion: ChapterMaker = (id, interval, ...blocks) =>
  inverted(
    id,
    interval,
    invertedLength(interval),
    invertedFormula(interval),
    invertedDrone(interval),
    ...blocks,
  );

export const briefInversionWithOctave: ChapterMaker = (id, interval, ...blocks) =>
  invertedWithOctave(id, interval, invertedOctaveLength(interval), ...blocks);
