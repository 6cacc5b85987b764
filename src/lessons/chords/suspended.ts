/*
 * Builds the content of a lesson on sus2 and sus4 chords. It explains the sound and the formulas,
 * then goes through the CAGED positions, interrupted after the A position by example progressions
 * that use the shapes just learned. A local helper assembles these progressions around a chord
 * supplied by the caller, so that the major and the minor example share the same suspended chords.
 */
import { chord, type DiagramBlock, row } from '../../blocks/diagram_blocks';
import { chordFormulas } from '../../blocks/formula_blocks';
import { p } from '../../blocks/text_blocks';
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
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { allToggles, chapter, type LessonContent } from '../lesson_content';
import { chordChapterCAGEDPosition } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { voicingQuizzes } from './voicing_quizzes';

/**
 * maj and min serve as chords of resolution in the progressions. On the B string, the major
 * example moves through frets 0, 2, 3, 2 (B, C♯, D, C♯) and the minor one through 0, 1, 3, 1 (B,
 * C, D, C), while the other strings keep their frets. This works because all of the chords have A
 * as their root.
 */
const { maj } = MajorChordType;
const { min } = MinorChordType;
const { sus2, sus4 } = MiscChordType;
const { cPosition, aPosition, gPosition, ePosition, dPosition } = CAGEDChordVoicing;

/**
 * The triads belong here for contrast: this list supplies the formula comparison and the quizzes,
 * whereas the recap gets the suspended pair alone. The theory quiz also adds dim to its first
 * list, but not to its second.
 */
const types = [maj, min, sus2, sus4];
/**
 * A readonly pair, handed as a whole to each position chapter.
 */
const suspended = [sus2, sus4] as const;

/** Chord progression in which the chord `resolved` follows each suspended chord. */
const progression = (resolved: DiagramBlock) =>
  row(
    [
      chord(sus2, 'x 0 2 2 0 0', { named: true }),
      resolved,
      chord(sus4, 'x 0 2 2 3 0', { named: true }),
      resolved,
    ],
    { forceLTR: true },
  );

/**
 * The interval hint is set for the lesson as a whole, so the chord calls in the progressions do
 * not pass one; chordFormulas still receives it explicitly. The positions come in the order A, D,
 * E, C, G, and the progressions chapter must stay behind the A position, whose shapes it uses.
 */
export const content: LessonContent = {
  diagramSettings: { hint: DiagramHint.intervals },
  chapters: [
    chapter(
      'lessonSuspendedChordsTitle',
      t => t.lessonSuspendedChordsTitle,
      [],
      p(t => t.lessonSuspendedChordsWhileMajor),
      p(t => t.lessonSuspendedChordsCalledSus),
      p(t => t.lessonSuspendedChordsNotStable),
    ),
    chapter(
      'pageLessonFormula',
      t => t.pageLessonFormula,
      ['rootHighlight'],
      p(t => t.lessonSuspendedChordsTheory),
      p(t => t.lessonSuspendedChordsSus2),
      p(t => t.lessonSuspendedChordsSus4),
      chordFormulas(types, { hint: DiagramHint.intervals }),
      p(t => t.lessonSuspendedChordsTertian),
    ),
    chordChapterCAGEDPosition(suspended, aPosition, t => t.lessonSuspendedChordsLikeBarre, {
      introBonus: t => t.lessonSuspendedChordsReminder,
      inBetween: t => t.lessonSuspendedChordsNowLook,
    }),
    chapter(
      'lessonSuspendedChordsProgressions',
      t => t.lessonSuspendedChordsProgressions,
      allToggles,
      p(t => t.lessonSuspendedChordsHowToUse),
      p(t => t.lessonSuspendedChordsExampleProg),
      titled(t => t.lessonSuspendedChordsMajorProg, progression(chord(maj, 'x 0 2 2 2 0', { named: true }))),
      titled(t => t.lessonSuspendedChordsMinorProg, progression(chord(min, 'x 0 2 2 1 0', { named: true }))),
      p(t => t.lessonSuspendedChordsUseKnowledge),
    ),
    chordChapterCAGEDPosition(suspended, dPosition, t => t.lessonSuspendedChordsD, {
      extras: [p(t => t.lessonSuspendedChordsSameProg), p(t => t.lessonSuspendedChordsMovedAcross)],
    }),
    chordChapterCAGEDPosition(suspended, ePosition, t => t.lessonSuspendedChordsE),
    chordChapterCAGEDPosition(suspended, cPosition, t => t.lessonSuspendedChordsC, {
      introBonus: t => t.lessonSuspendedChordsNotice,
      extras: [p(t => t.lessonSuspendedChordsLessPractical)],
    }),
    chordChapterCAGEDPosition(suspended, gPosition, t => t.lessonSuspendedChordsG),
  ],
  recap: chordRecap([suspended]),
  theoryQuiz: chordFormulaChoices([...types, AlteredChordType.dim], types),
  ...voicingQuizzes(quizCAGEDVoicings(types)),
};
