/** Builds the lessons about single modes. They compare each mode with the pentatonic scale that it contains. */

import type { Block } from '../../blocks/block';
import { scaleDrone } from '../../blocks/sound_blocks';
import { p, type Text } from '../../blocks/text_blocks';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { type DiatonicScale, PentatonicScale } from '../../theory/scales/scale_type';
import type { LessonContent } from '../lesson_content';
import {
  adjacentStrings,
  ePosition,
  fullFretboard,
  furtherPositions,
  onAdjacentStrings,
  reminder,
  singleString,
} from './scale_chapters';
import { withIntervals } from './scale_formulas';
import { compared } from './scale_positions';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';
import { alongStrings, wholeNeck } from './scale_strips';

/**
 * The lesson tests for p4 and maj3 but passes p11 and maj10, the same notes an octave higher: 5 +
 * 12 = 17 and 4 + 12 = 16 semitones.
 */
const { octave, p4, p11, maj3, maj10 } = ChordInterval;

/**
 * Keeps a pentatonic scale together with the texts that speak about it, so a lesson cannot mix the
 * major scale with minor wording.
 */
interface Pentatonic {
  scale: PentatonicScale;
  inside: Text;
  ePosition: Text;
  wholeNeck: Text;
}

/** Major pentatonic scale, with texts for lessons about modes that contain this scale, such as Lydian. */
export const majorInside: Pentatonic = {
  scale: PentatonicScale.majorPentatonic,
  inside: t => t.lessonScaleModeMajorPentatonicInside,
  ePosition: t => t.lessonScaleModeEPositionMajorIntro,
  wholeNeck: t => t.lessonScaleMajorPentatonicReference,
};

/** Minor pentatonic scale, with texts for lessons about modes that contain this scale, such as Dorian. */
export const minorInside: Pentatonic = {
  scale: PentatonicScale.minorPentatonic,
  inside: t => t.lessonScaleModeMinorPentatonicInside,
  ePosition: t => t.lessonScaleModeEPositionMinorIntro,
  wholeNeck: t => t.lessonScaleMinorPentatonicReference,
};

/**
 * Builds the whole lesson for one mode. Without a pentatonic scale, as for Locrian, the reminder
 * and full neck chapters omit their comparison blocks, the E position falls back to a general
 * text, and compared and furtherPositions receive undefined. The caller must pass a pentatonic
 * scale that the mode really contains, because nothing here checks it.
 */
export const modeLesson = (
  mode: DiatonicScale,
  { description, use, pentatonic }: { description: Text; use: Text; pentatonic?: Pentatonic },
): LessonContent => {
  // Decides which string intervals are passed on. Lydian has a major third but no perfect fourth,
  // so it yields only B: maj10. Spreading false adds no key, so the A entry is absent rather than
  // undefined.
  const has = (interval: ChordInterval) => mode.intervals.has(interval);
  // Returns an empty list when there is no pentatonic scale, so the result can be spread among
  // other blocks without a check. In the full neck chapter, the wholeNeck text is renamed while
  // destructuring, because it would otherwise hide the imported function called beside it.
  const withPentatonic = (blocks: (pentatonic: Pentatonic) => readonly Block[]) =>
    pentatonic ? blocks(pentatonic) : [];
  return {
    chapters: [
      reminder(
        p(description),
        scaleDrone(mode),
        withIntervals(mode),
        ...withPentatonic(({ scale, inside }) => [p(inside), scaleDrone(scale), withIntervals(scale)]),
        p(use),
      ),
      singleString(
        p(t => t.lessonScaleModeSingleStringVisual),
        alongStrings(mode, { E: octave }),
      ),
      adjacentStrings(
        ...onAdjacentStrings(mode, { ...(has(p4) && { A: p11 }), ...(has(maj3) && { B: maj10 }) }),
      ),
      ePosition(
        p(pentatonic?.ePosition ?? (t => t.lessonScaleModeEPositionIntro)),
        compared(mode, 'E', pentatonic?.scale),
        p(t => t.lessonScaleMode3NPSLibrary),
      ),
      ...furtherPositions(mode, pentatonic?.scale),
      fullFretboard(
        p(t => t.lessonScaleModeFinalFull),
        wholeNeck(mode),
        ...withPentatonic(({ scale, wholeNeck: text }) => [p(text), wholeNeck(scale)]),
      ),
    ],
    recap: scaleRecap([mode]),
    ...scaleQuizzes(mode, { isMode: true }),
  };
};
