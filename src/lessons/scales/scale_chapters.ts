/** The chapters that scale lessons have in common. A lesson fills them in its own order. */

import type { Block } from '../../blocks/block';
import { p, type Text } from '../../blocks/text_blocks';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { SubScaleType } from '../../theory/scales/scale_type';
import { chapter, type LessonChapter, type Toggle } from '../lesson_content';
import { withIntervals } from './scale_formulas';
import { compared, neighbours, nextPosition, sideBySideWith, type Tones } from './scale_positions';
import { alongStrings, wholeNeck } from './scale_strips';

const { octave } = ChordInterval;

type ChapterMaker = (...blocks: Block[]) => LessonChapter;

const kind =
  (id: string, title: Text, toggles: readonly Toggle[]): ChapterMaker =>
  (...blocks) =>
    chapter(id, title, toggles, ...blocks);

export const plain: readonly Toggle[] = ['rootHighlight'];
/** For chapters whose diagrams stand upright or lie flat, as the learner likes it. */
export const turning: readonly Toggle[] = ['rootHighlight', 'orientation'];

export const reminder = kind('reminder', t => t.lessonScaleReminderTitle, plain);
export const intervals = kind('intervals', t => t.lessonScaleIntervalsTitle, plain);
export const tonalAnalysis = kind('tonalAnalysis', t => t.lessonScaleTonalAnalysis, plain);
export const singleString = kind('singleString', t => t.lessonScaleSingleStringTitle, plain);
export const adjacentStrings = kind('adjacentStrings', t => t.lessonScaleAdjacentStringsTitle, plain);
export const ePosition = kind('ePosition', t => t.enumEPosition, turning);
export const dPosition = kind('dPosition', t => t.enumDPosition, turning);
export const cPosition = kind('cPosition', t => t.enumCPosition, turning);
export const aPosition = kind('aPosition', t => t.enumAPosition, turning);
export const gPosition = kind('gPosition', t => t.enumGPosition, turning);
export const fullFretboard = kind('fullFretboard', t => t.lessonScaleFullFretboardTitle, plain);

/** "Harmonic minor scale", for a chapter on a single scale. */
export const titleOf =
  (scale: Tones): Text =>
  texts =>
    texts.lessonScaleTitle(scale);

/** A scale on both kinds of neighbouring strings, with an interval beyond the octave where it fits. */
export const onAdjacentStrings = (
  scale: Tones,
  { A, B }: { A?: ChordInterval; B?: ChordInterval },
): readonly Block[] => [
  p(t => t.lessonScaleModeAdjacentStringsRegular),
  alongStrings(scale, { E: octave, A }),
  p(t => t.lessonScaleModeAdjacentStringsGB),
  alongStrings(scale, { G: octave, B }),
];

/** The D, C, A and G position: each beside the same position of a reference, then beside the position before it. */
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
 * The closing chapters of a scale that is learnt by another one: along a string, on neighbouring strings, in each
 * position and on the whole neck. `beyond` goes on past the octave on neighbouring strings.
 */
export const acrossTheNeck = (
  scale: SubScaleType,
  reference: Tones,
  beyond: { A?: ChordInterval; B?: ChordInterval },
  /** What there is to say of this scale in some of them. */
  texts: Readonly<Record<'singleString' | 'ePosition' | 'fullFretboard', Text>>,
  isMode = false,
): readonly LessonChapter[] => [
  singleString(
    p(t => t.lessonScaleSingleStringIntro),
    withIntervals(scale),
    alongStrings(scale, { E: octave }),
    p(texts.singleString),
  ),
  adjacentStrings(...onAdjacentStrings(scale, beyond)),
  ePosition(p(texts.ePosition), compared(scale, 'E', reference)),
  ...furtherPositions(scale, reference),
  fullFretboard(
    p(t => (isMode ? t.lessonScaleModeFinalFull : t.lessonScaleFinalFull)),
    wholeNeck(scale),
    p(texts.fullFretboard),
    wholeNeck(reference),
  ),
];
