/*
 * Assembles the minor pentatonic lesson, from the bare formula up to the whole neck. The scale is
 * first followed along one and two strings, then split into five positions, each paired with the
 * open minor chord shape of the same name. Between the E and D positions, a separate chapter moves
 * one box into several keys. From the D position on, each chapter also joins its position to the
 * previous one, and the G chapter leads back to E.
 */
import { row } from '../../blocks/diagram_blocks';
import { scaleFormula } from '../../blocks/formula_blocks';
import { scaleDrone } from '../../blocks/sound_blocks';
import { p } from '../../blocks/text_blocks';
import { MinorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { PentatonicScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent, rootAndOrientation } from '../lesson_content';
import { boxInKey } from './pentatonic_box';
import {
  adjacentStrings,
  aPosition,
  cPosition,
  dPosition,
  ePosition,
  fullFretboard,
  gPosition,
  intervals,
  reminder,
  singleString,
} from './scale_chapters';
import { withIntervals } from './scale_formulas';
import { namedPosition, neighbours, nextPosition, openChord, sideBySideWith } from './scale_positions';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';
import { alongStrings, wholeNeck } from './scale_strips';

const { minorPentatonic } = PentatonicScale;
const { min } = MinorChordType;
/**
 * Each note is the root of one open chord, and a, e and c also serve as the keys of the applying
 * chapter. A root must agree with its fret string: 'x 3 1 0 1 3' has fret 3 on the A string as its
 * lowest note, which is C.
 */
const { a, c, d, e, g } = MusicNote;
/**
 * The scale 0 3 5 7 10 has a fourth but no major third. The A string therefore gets a p11 in the
 * adjacent strings chapter, while the B string is undefined.
 */
const { octave, p11 } = ChordInterval;

/**
 * Shared by the intervals and single string chapters, so both show the same block.
 */
const formula = withIntervals(minorPentatonic);

/**
 * The applying chapter uses rootAndOrientation where major pentatonic's extra chapter has
 * rootToggle, and its row follows the order of the key list: a, e, c. The neighbours pairs depend
 * on the chapter order E, D, C, A, G, so reordering positions means changing them too. Only the A
 * to G pair sets a length. The text lessonMinorPentatonicParagraph1Bis is also used by the major
 * pentatonic lesson, so its wording has to suit both.
 */
export const content: LessonContent = {
  chapters: [
    reminder(
      p(t => t.lessonMinorPentatonicParagraph1),
      scaleFormula(minorPentatonic, { hint: DiagramHint.none }),
      p(t => t.lessonMinorPentatonicParagraph1Bis),
      scaleDrone(minorPentatonic),
    ),
    intervals(
      p(t => t.lessonMinorPentatonicParagraph2),
      p(t => t.lessonMinorPentatonicParagraph3),
      formula,
      p(t => t.lessonMinorPentatonicParagraph4),
    ),
    singleString(
      p(t => t.lessonMinorPentatonicParagraph5),
      p(t => t.lessonMinorPentatonicParagraph6),
      formula,
      alongStrings(minorPentatonic, { E: octave }),
      p(t => t.lessonMinorPentatonicParagraph7),
    ),
    adjacentStrings(
      p(t => t.lessonMinorPentatonicParagraph9),
      alongStrings(minorPentatonic, { E: octave, A: p11 }),
      p(t => t.lessonMinorPentatonicParagraph10),
      alongStrings(minorPentatonic, { G: octave, B: undefined }),
    ),
    ePosition(
      p(t => t.lessonMinorPentatonicParagraph11),
      p(t => t.lessonMinorPentatonicParagraph12),
      p(t => t.lessonMinorPentatonicParagraph12Bis),
      row([namedPosition(minorPentatonic, 'E'), openChord(min, '0 2 2 0 0 0', e)]),
    ),
    chapter(
      'applying',
      t => t.lessonMinorPentatonicApplyingPositions,
      rootAndOrientation,
      p(t => t.lessonMinorPentatonicParagraph14),
      row([a, e, c].map(key => boxInKey(minorPentatonic, key))),
      p(t => t.lessonMinorPentatonicParagraph13),
      p(t => t.lessonMinorPentatonicParagraph13Bis),
    ),
    dPosition(
      p(t => t.lessonMinorPentatonicParagraph15),
      p(t => t.lessonMinorPentatonicParagraph16),
      row([namedPosition(minorPentatonic, 'D'), openChord(min, 'x x 0 2 3 1', d)]),
      p(t => t.lessonMinorPentatonicParagraph17),
      neighbours(minorPentatonic, 'E', 'D'),
    ),
    cPosition(
      p(t => t.lessonMinorPentatonicParagraph18),
      row([namedPosition(minorPentatonic, 'C'), openChord(min, 'x 3 1 0 1 3', c)]),
      p(t => t.lessonMinorPentatonicParagraph19),
      neighbours(minorPentatonic, 'D', 'C'),
    ),
    aPosition(
      nextPosition('A'),
      row([namedPosition(minorPentatonic, 'A'), openChord(min, 'x 0 2 2 1 0', a)]),
      sideBySideWith('C'),
      neighbours(minorPentatonic, 'C', 'A'),
    ),
    gPosition(
      p(t => t.lessonMinorPentatonicParagraph22),
      row([namedPosition(minorPentatonic, 'G'), openChord(min, '3 1 0 0 3 3', g)]),
      sideBySideWith('A'),
      neighbours(minorPentatonic, 'A', 'G', { length: 7 }),
      p(t => t.lessonMinorPentatonicParagraph24),
      neighbours(minorPentatonic, 'G', 'E'),
    ),
    fullFretboard(
      p(t => t.lessonMinorPentatonicParagraph25),
      wholeNeck(minorPentatonic),
      p(t => t.lessonMinorPentatonicParagraph26),
      p(t => t.lessonMinorPentatonicParagraph27),
    ),
  ],
  recap: scaleRecap([minorPentatonic]),
  ...scaleQuizzes(minorPentatonic),
};
