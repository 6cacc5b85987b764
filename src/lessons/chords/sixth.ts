/*
 * Builds the content of a lesson on major and minor sixth chords. Two chapters first derive the
 * formulas by setting each sixth chord beside its triad, then five chapters walk through the CAGED
 * positions and treat both chords together in each. The recap covers just the two sixth chords,
 * while the theory quiz mixes in seventh chords and the voicing quizzes mix in the plain triads.
 */
import { chord, row } from '../../blocks/diagram_blocks';
import { chordFormulas } from '../../blocks/formula_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import {
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
} from '../../theory/chords/chord_type';
import { CAGEDChordVoicing } from '../../theory/chords/chord_voicing_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter, type LessonContent } from '../lesson_content';
import { chordChapterCAGEDPosition, chordTitle } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { voicingQuizzes } from './voicing_quizzes';

const { maj, maj6, maj7 } = MajorChordType;
const { min, min6, min7 } = MinorChordType;
const { cPosition, aPosition, gPosition, ePosition, dPosition } = CAGEDChordVoicing;
/**
 * These keys put the example chords on the first frets. In G, the shapes 3 2 2 0 0 0 and 3 1 2 0 x
 * x differ in their third: B at fret 2 of the A string for maj6, B♭ at fret 1 for min6.
 */
const { a, c, g } = MusicNote;
const { intervals: hint } = DiagramHint;

/**
 * The const assertion keeps this a readonly pair instead of an array of unknown length. The order
 * matters to readers of the position chapters, which receive the pair as a whole: major first,
 * minor second.
 */
const sixths = [maj6, min6] as const;

export const content: LessonContent = {
  chapters: [
    chapter(
      'majorSixthChords',
      chordTitle(maj6),
      ['rootHighlight'],
      p(t => t.lessonSixthChordsChapterIntro),
      p(t => t.lessonSixthChordsMajorSixth),
      chordFormulas([maj, maj6], { hint }),
      p(t => t.lessonSixthChordsChordType),
    ),
    chapter(
      'minorSixthChords',
      chordTitle(min6),
      ['rootHighlight'],
      p(t => t.lessonSixthChordsMinorSixth),
      chordFormulas([min, min6], { hint }),
      p(t => t.lessonSixthChordsWhyMajorSixth),
      p(t => t.lessonSixthChordsWhyMajorSixthBis),
    ),
    chordChapterCAGEDPosition(sixths, cPosition, t => t.lessonSixthChordsCPositionIntro, {
      // The two extra diagrams have identical frets, x 3 2 2 1 x, which sound C, E, A and C.
      // Without the fifth G, this is C6 when counted from C, and A minor in first inversion when
      // counted from A, so the second diagram needs its own root key and inversion.
      introBonus: t => t.lessonSixthChordsCPositionIntro2,
      extras: [
        p(t => t.lessonSixthChordsCPositionNoFifth),
        row([
          chord(maj6, 'x 3 2 2 1 x', { rootKey: c, named: true }),
          chord(min, 'x 3 2 2 1 x', { rootKey: a, inversion: ChordInversion.first, named: true }),
        ]),
      ],
    }),
    chordChapterCAGEDPosition(sixths, aPosition, t => t.lessonSixthChordsAPositionIntro),
    chordChapterCAGEDPosition(sixths, gPosition, t => t.lessonSixthChordsGPositionIntro, {
      extras: [
        p(t => t.lessonSixthChordsGPositionDString),
        gap(),
        row([
          chord(maj6, '3 2 2 0 0 0', { rootKey: g, named: true }),
          chord(min6, '3 1 2 0 x x', { rootKey: g, named: true }),
        ]),
      ],
    }),
    chordChapterCAGEDPosition(sixths, ePosition, t => t.lessonSixthChordsEPositionIntro),
    chordChapterCAGEDPosition(sixths, dPosition, t => t.lessonSixthChordsDPositionIntro, {
      introBonus: t => t.lessonSixthChordsDPositionMovable,
    }),
  ],
  recap: chordRecap([sixths]),
  theoryQuiz: chordFormulaChoices(
    [...sixths, maj7, min7, DominantChordType.dom7, MinorMajor7ChordType.minMaj7],
    sixths,
  ),
  ...voicingQuizzes(quizCAGEDVoicings([maj, min, ...sixths])),
};
