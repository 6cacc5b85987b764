/** The chapters that interval lessons have in common, titled after their interval. */

import type { Block } from '../../blocks/block';
import { type Paragraph, p } from '../../blocks/text_blocks';
import type { LessonTexts } from '../../l10n/lesson_texts';
import { type Name, nameOf, standingAlone } from '../../l10n/name';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { chapter, type LessonChapter } from '../lesson_content';
import { turning } from '../scales/scale_chapters';
import { heardBelow, spelledBelow } from './interval_blocks';

type ChapterMaker = (id: string, interval: ChordInterval, ...blocks: Block[]) => LessonChapter;

/** What the interval is called where it stands for all its spellings. */
const named = (interval: ChordInterval): Name =>
  interval === ChordInterval.dim5 ? nameOf('enumChordIntervalTritone') : interval;

const kind =
  (title: (texts: LessonTexts, interval: Name) => string): ChapterMaker =>
  (id, interval, ...blocks) =>
    chapter(id, texts => title(texts, named(interval)), turning, ...blocks);

export const basics = kind((texts, name) => standingAlone(name, texts));
export const withOctave = kind((texts, name) => texts.lessonIntervalWithOctave(name));
export const inverted = kind((texts, name) => texts.lessonIntervalInverted(name));
export const invertedWithOctave = kind((texts, name) => texts.lessonIntervalInvertedWithOctave(name));
export const usage = kind((texts, name) => texts.lessonIntervalUsage(name));

/** "The major third with an added octave is 16 semitones long." */
const octaveLength = (interval: ChordInterval): Paragraph =>
  p(texts => texts.lessonIntervalsOctaveLong(named(interval), interval.realIndexOctave + 12));

export const alreadyCovered = (interval: ChordInterval): Paragraph =>
  p(texts => texts.lessonIntervalsAlreadyCovered(named(interval)));

/** "The major third inverts to a minor sixth, it is 8 semitones long." */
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

// These need no more words than how long the interval is.

export const briefWithOctave: ChapterMaker = (id, interval, ...blocks) =>
  withOctave(id, interval, octaveLength(interval), ...blocks);

export const briefInversion: ChapterMaker = (id, interval, ...blocks) =>
  inverted(id, interval, invertedLength(interval), spelledBelow(interval), heardBelow(interval), ...blocks);

export const briefInversionWithOctave: ChapterMaker = (id, interval, ...blocks) =>
  invertedWithOctave(id, interval, invertedOctaveLength(interval), ...blocks);
