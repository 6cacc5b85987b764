/*
 * Assembles the major pentatonic lesson, tying the scale to minor pentatonic and to open major
 * chords. The early chapters cover formulas and the relation to minor, and the later ones walk
 * through the five positions. Each position is shown beside the open chord of the same name and
 * then joined to a neighbouring position, except the first, which has no predecessor yet. The last
 * chapter covers the whole neck for both pentatonic scales.
 */
import { row } from '../../blocks/diagram_blocks';
import { scaleFormula } from '../../blocks/formula_blocks';
import { scaleDrone } from '../../blocks/sound_blocks';
import { p } from '../../blocks/text_blocks';
import { MajorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { PentatonicScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent, rootToggle } from '../lesson_content';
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
import { stacked, withIntervals } from './scale_formulas';
import { namedPosition, neighbours, openChord, sideBySideWith } from './scale_positions';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';
import { alongStrings, wholeNeck } from './scale_strips';

const { majorPentatonic, minorPentatonic } = PentatonicScale;
const { maj } = MajorChordType;
/**
 * Five of these are the roots of the open chords and must agree with the fret strings: '3 2 0 0 3
 * 3' has fret 3 on the low E string, which is G. F♯ is used only for the minor scale on the full
 * neck.
 */
const { a, c, d, e, fSharp, g } = MusicNote;
/**
 * The relation chapter starts major pentatonic at its sixth and minor pentatonic at its third.
 * From the sixth, 0 2 4 7 9 becomes 9 0 2 4 7 with steps 3 2 2 3 2, which are the steps of minor
 * pentatonic from its root.
 */
const { min3, maj6, octave, maj10 } = ChordInterval;

/**
 * Shared by the intervals and single string chapters, so both show the same block.
 */
const formula = withIntervals(majorPentatonic);

/**
 * The position chapters run E, D, C, A, G, and the neighbours calls follow that order until G to E
 * closes the circle, so moving a chapter means changing its pairs as well. On adjacent strings, A
 * is undefined because the scale has no fourth, while B gets a maj10 because it has a major third.
 * F♯ minor pentatonic has the same notes as A major pentatonic (A B C♯ E F♯), so the two full
 * necks coincide when the first is in A.
 */
export const content: LessonContent = {
  chapters: [
    reminder(
      p(t => t.lessonMajorPentatonicParagraph1),
      scaleFormula(majorPentatonic, { hint: DiagramHint.none }),
      p(t => t.lessonMinorPentatonicParagraph1Bis),
      scaleDrone(majorPentatonic),
    ),
    intervals(
      p(t => t.lessonMajorPentatonicParagraph2),
      formula,
      p(t => t.lessonMajorPentatonicParagraph3),
    ),
    chapter(
      'minorRelation',
      t => t.lessonMajorPentatonicMinorRelation,
      rootToggle,
      p(t => t.lessonMajorPentatonicParagraph4),
      stacked(withIntervals(majorPentatonic), withIntervals(minorPentatonic)),
      p(t => t.lessonMajorPentatonicParagraph5),
      stacked(
        withIntervals(majorPentatonic, { startInterval: maj6 }),
        withIntervals(minorPentatonic, { startInterval: min3 }),
      ),
      p(t => t.lessonMajorPentatonicParagraph6),
    ),
    singleString(
      p(t => t.lessonMajorPentatonicParagraph7),
      formula,
      alongStrings(majorPentatonic, { E: octave }),
    ),
    adjacentStrings(
      p(t => t.lessonMajorPentatonicParagraph8),
      alongStrings(majorPentatonic, { E: octave, A: undefined }),
      p(t => t.lessonMajorPentatonicParagraph9),
      alongStrings(majorPentatonic, { G: octave, B: maj10 }),
    ),
    ePosition(
      p(t => t.lessonMajorPentatonicParagraph10),
      p(t => t.lessonMajorPentatonicParagraph11),
      row([namedPosition(majorPentatonic, 'E'), openChord(maj, '0 2 2 1 0 0', e)]),
      p(t => t.lessonMajorPentatonicParagraph12),
    ),
    dPosition(
      p(t => t.lessonMajorPentatonicParagraph13),
      row([namedPosition(majorPentatonic, 'D'), openChord(maj, 'x x 0 2 3 2', d)]),
      p(t => t.lessonMajorPentatonicParagraph14),
      neighbours(majorPentatonic, 'E', 'D'),
    ),
    cPosition(
      p(t => t.lessonMajorPentatonicParagraph15),
      row([namedPosition(majorPentatonic, 'C'), openChord(maj, 'x 3 2 0 1 0', c)]),
      sideBySideWith('D'),
      neighbours(majorPentatonic, 'D', 'C'),
    ),
    aPosition(
      p(t => t.lessonMajorPentatonicParagraph16),
      row([namedPosition(majorPentatonic, 'A'), openChord(maj, 'x 0 2 2 2 0', a)]),
      sideBySideWith('C'),
      neighbours(majorPentatonic, 'C', 'A'),
    ),
    gPosition(
      p(t => t.lessonMajorPentatonicParagraph17),
      row([namedPosition(majorPentatonic, 'G'), openChord(maj, '3 2 0 0 3 3', g)]),
      sideBySideWith('A'),
      neighbours(majorPentatonic, 'A', 'G'),
      p(t => t.lessonScaleGPositionEPosition),
      neighbours(majorPentatonic, 'G', 'E'),
    ),
    fullFretboard(
      p(t => t.lessonScaleFinalFull),
      wholeNeck(majorPentatonic),
      p(t => t.lessonMajorPentatonicParagraph20),
      wholeNeck(minorPentatonic, fSharp),
    ),
  ],
  recap: scaleRecap([majorPentatonic]),
  ...scaleQuizzes(majorPentatonic),
};
