/*
 * Builds the lesson on barre and power chords: formulas first, then the E shape and the A shape
 * with pictures of the hand, then the power chords. The diagrams in the chapters are fixed, while
 * the recap is interactive: it redraws major, minor and power chord for the position and key that
 * the reader has chosen. Both quizzes ask about the same three types.
 */
import { keySlider, segments } from '../../blocks/control_blocks';
import { chord, type DiagramOptions, diagram, row } from '../../blocks/diagram_blocks';
import { chordFormulas } from '../../blocks/formula_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { titled } from '../../blocks/titled_row';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import {
  AlteredChordType,
  MajorChordType,
  MinorChordType,
  MiscChordType,
} from '../../theory/chords/chord_type';
import { CAGEDChordVoicing } from '../../theory/chords/chord_voicing_type';
import { cagedVoicings } from '../../theory/chords/taught_voicings';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { shiftKey } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';
import { allToggles, chapter, type LessonContent, recap, rootAndOrientation } from '../lesson_content';
import { heldChord } from './chord_blocks';
import { voicingQuizzes } from './voicing_quizzes';

const { maj } = MajorChordType;
const { min } = MinorChordType;
/**
 * The power chord, fifth, is taught here. sus2 and sus4 appear only in the first list given to the
 * formula quiz, together with the diminished triad, and not in the second.
 */
const { sus2, sus4, fifth } = MiscChordType;
const { ePosition, aPosition } = CAGEDChordVoicing;
/**
 * c is the key the recap starts in. d is the root of the fixed A shapes, since fret 5 of the A
 * string is D. The fixed E shapes have their root on fret 5 of the low E string, which is A, and
 * pass no rootKey.
 */
const { c, d } = MusicNote;
const { intervals: hint } = DiagramHint;

/** Options for diagrams with interval names. `fretNumbers: false` shows only the number of the first fret. */
const numbered: DiagramOptions = { hint, fretNumbers: false };

/**
 * Sets the diagrams in the recap and their order, as well as the types of both quizzes.
 */
const types = [maj, min, fifth];

/**
 * What the reader can change in the recap. The start values and the blocks are both typed by it,
 * so a new choice needs a start value as well as a control.
 */
interface Choices {
  /**
   * Either ePosition or aPosition in practice, as the recap offers no others. The choice of shape
   * relies on this: whatever isn't ePosition is drawn as the A shape.
   */
  position: CAGEDChordVoicing;
  key: MusicNote;
}

/**
 * The voicing quiz is given 'AE', the two positions that this lesson teaches, whereas the altered
 * dominant lesson passes no letters.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'lessonBasicBarreChordsFormulas',
      t => t.pageLessonFormulas,
      ['rootHighlight'],
      p(t => t.lessonBasicBarreChordsIntervalsIntro),
      p(t => t.lessonBasicBarreChordsFillIntervals),
      chordFormulas([maj, min], { hint }),
      p(t => t.lessonBasicBarreChordsComparison),
      p(t => t.lessonBasicBarreChordsStackThirds),
    ),
    chapter(
      'lessonBasicBarreChordsBarreChords',
      t => t.lessonBasicBarreChordsBarreChords,
      [],
      p(t => t.lessonBasicBarreChordsUnlike),
      p(t => t.lessonBasicBarreChordsBiggestAdv),
      p(t => t.lessonBasicBarreChordsMostCommon),
    ),
    chapter(
      'lessonBasicBarreChordsEShape',
      t => t.enumEPosition,
      rootAndOrientation,
      p(t => t.lessonBasicBarreChordsNameSuggest),
      p(t => t.lessonBasicBarreChordsExamples1),
      titled(t => t.enumChordTypeMajor, heldChord('amajor_barre', maj, '5 7 7 6 5 5', numbered)),
      titled(t => t.enumChordTypeMinor, heldChord('aminor_barre', min, '5 7 7 5 5 5', numbered)),
      p(t => t.lessonBasicBarreChordsNoticeMiddle),
    ),
    chapter(
      'lessonBasicBarreChordsAShape',
      t => t.enumAPosition,
      rootAndOrientation,
      p(t => t.lessonBasicBarreChordsApplyingSame),
      p(t => t.lessonBasicBarreChordsExamples2),
      titled(
        t => t.enumChordTypeMajor,
        heldChord('dmajor_barre', maj, 'x 5 7 7 7 5', { ...numbered, rootKey: d }),
      ),
      p(t => t.lessonBasicBarreChordsPress3Strings),
      titled(
        t => t.enumChordTypeMinor,
        heldChord('dminor_barre', min, 'x 5 7 7 6 5', { ...numbered, rootKey: d }),
      ),
      p(t => t.lessonBasicBarreChordsNoticeTip),
    ),
    chapter(
      'lessonBasicBarreChordsPower',
      t => t.lessonBasicBarreChordsPower,
      ['rootHighlight'],
      p(t => t.lessonBasicBarreChordsNowGood),
      p(t => t.lessonBasicBarreChordsEvenSimpler),
      p(t => t.lessonBasicBarreChordsPowerFormula),
      chordFormulas([fifth], { hint }),
      p(t => t.lessonBasicBarreChordsAnnotated),
    ),
    chapter(
      'lessonBasicBarreChordsPowerShapes',
      t => t.lessonBasicBarreChordsPowerShapes,
      rootAndOrientation,
      p(t => t.lessonBasicBarreChordsShapeSame),
      row([
        diagram('5 7 7 x x x', fifth.intervals, numbered),
        diagram('x 5 7 7 x x', fifth.intervals, { ...numbered, rootKey: d }),
      ]),
    ),
  ],
  recap: recap<Choices>({
    start: { position: ePosition, key: c },
    toggles: allToggles,
    // Builds the recap from the current choices. The name 'position' given to the segments is the
    // field of Choices that they set, so the two must stay the same.
    blocks: ({ position, key }) => [
      segments(
        'position',
        position,
        [ePosition, aPosition].map(position => [position, t => position.str(t)] as const),
      ),
      gap(),
      row(
        types.map(type => {
          // Shapes of the type by the letter of their position. Only the two that the segments
          // offer are taken, and either can be undefined.
          const { E, A } = cagedVoicings(type);
          // The shapes are written in A and moved to the chosen key. C is three half steps above
          // A, so the major E shape 5 7 7 6 5 5 becomes 8 10 10 9 8 8. A type without a shape in
          // the position gives an empty list, so the row keeps its three diagrams.
          const shape = shiftKey((position === ePosition ? E : A) ?? [], key);
          // rootKey has to be the key the shape was moved to. With another one, the name and the
          // root of the diagram would no longer fit the frets.
          return chord(type, shape, { rootKey: key, named: true, fretNumbers: false });
        }),
        { padding: false },
      ),
      gap(),
      keySlider({ accidentals: 'withNotes' }),
    ],
  }),
  theoryQuiz: chordFormulaChoices([...types, sus2, sus4, AlteredChordType.dim], types),
  ...voicingQuizzes(quizCAGEDVoicings(types, 'AE')),
};
