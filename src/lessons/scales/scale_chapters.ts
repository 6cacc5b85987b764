/** Functions that create the chapters which most scale lessons have in common. */

import type { Block } from '../../blocks/block';
import { p, type Text } from '../../blocks/text_blocks';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { SubScaleType } from '../../theory/scales/scale_type';
import { chapter, type LessonChapter, rootAndOrientation, rootToggle, type Toggle } from '../lesson_content';
import { withIntervals } from './scale_formulas';
import { compared, neighbours, nextPosition, sideBySideWith, type Tones } from './scale_positions';
import { alongStrings, wholeNeck } from './scale_strips';

const { octave } = ChordInterval;

type ChapterMaker = (...blocks: Block[]) => LessonChapter;

const chapterMaker =
  (id: string, title: Text, toggles: readonly Toggle[]): ChapterMaker =>
  (...blocks) =>
    chapter(id, title, toggles, ...blocks);

export const reminder = chapterMaker('reminder', t => t.lessonScaleReminderTitle, rootToggle);
export const intervals = chapterMaker('intervals', t => t.lessonScaleIntervalsTitle, rootToggle);
export const tonalAnalysis = chapterMaker('tonalAnalysis', t => t.lessonScaleTonalAnalysis, rootToggle);
export const singleString = chapterMaker('singleString', t => t.lessonScaleSingleStringTitle, rootToggle);
export const adjacentStrings = chapterMaker(
  'adjacentStrings',
  t => t.lessonScaleAdjacentStringsTitle,
  rootToggle,
);
export const ePosition = chapterMaker('ePosition', t => t.enumEPosition, rootAndOrientation);
export const dPosition = chapterMaker('dPosition', t => t.enumDPosition, rootAndOrientation);
export const cPosition = chapterMaker('cPosition', t => t.enumCPosition, rootAndOrientation);
export const aPosition = chapterMaker('aPosition', t => t.enumAPosition, rootAndOrientation);
export const gPosition = chapterMaker('gPosition', t => t.enumGPosition, rootAndOrientation);
export const fullFretboard = chapterMaker('fullFretboard', t => t.lessonScaleFullFretboardTitle, rootToggle);

/** Title of a chapter about one scale: "Harmonic minor scale". */
export const titleOf =
  (scale: Tones): Text =>
  texts =>
    texts.lessonScaleTitle(scale);

/**
 * Two diagrams of a scale: one with the E and A strings, one with the G and B strings. `{ A: p11 }` adds the eleventh
 * as the highest note on the A string.
 */
export const onAdjacentStrings = (
  scale: Tones,
  { A, B }: { A?: ChordInterval; B?: ChordInterval },
): readonly Block[] => [
  p(t => t.lessonScaleModeAdjacentStringsRegular),
  alongStrings(scale, { E: octave, A }),
  p(t => t.lessonScaleModeAdjacentStringsGB),
  alongStrings(scale, { G: octave, B }),
];

/** Chapters about the D, C, A and G positions of a scale. `reference` is another scale or chord for comparison. */
export const furtherPositions = (scale: Tones, reference?: Tones): readonly LessonChapter[] => [
  dPosition(
    nextPosition('D'),
    compared(scale, 'D', reference),
    sideBySideWith('E'),
    neighbours(scale, 'E', 'D'),
  ),
  cPosition(
    nextPosition('C'),
    compared(scale, 'C', reference),
    sideBySideWith('D'),
    neighbours(scale, 'D', 'C'),
  ),
  aPosition(
    nextPosition('A'),
    compared(scale, 'A', reference),
    sideBySideWith('C'),
    neighbours(scale, 'C', 'A'),
  ),
  gPosition(
    nextPosition('G'),
    compared(scale, 'G', reference),
    sideBySideWith('A'),
    neighbours(scale, 'A', 'G'),
    p(t => t.lessonScaleGPositionEPosition),
    neighbours(scale, 'G', 'E'),
  ),
];

/**
 * Chapters that show a scale on one string, on adjacent strings, in each position and on the whole fretboard.
 * `reference` is a known scale or chord for comparison.
 */
export const fretboardChapters = (
  scale: SubScaleType,
  reference: Tones,
  topNotes: { A?: ChordInterval; B?: ChordInterval },
  texts: Readonly<Record<'singleString' | 'ePosition' | 'fullFretboard', Text>>,
  isMode = false,
): readonly LessonChapter[] => [
  singleString(
    p(t => t.lessonScaleSingleStringIntro),
    withIntervals(scale),
    alongStrings(scale, { E: octave }),
    p(texts.singleString),
  ),
  adjacentStrings(...onAdjacentStrings(scale, topNotes)),
  ePosition(p(texts.ePosition), compared(scale, 'E', reference)),
  ...furtherPositions(scale, reference),
  fullFretboard(
    p(t => (isMode ? t.lessonScaleModeFinalFull : t.lessonScaleFinalFull)),
    wholeNeck(scale),
    p(texts.fullFretboard),
    wholeNeck(reference),
  ),
];
