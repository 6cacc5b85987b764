/*
 * Builds the content of a lesson on dominant chords whose third is replaced by a fourth. It
 * combines the formulas of sus4 and dom7 into dom7Sus4, extends the result with a ninth and a
 * thirteenth, and then gives each of the three chords a CAGED chapter. Each of those chapters ends
 * with a progression in which the suspended chord resolves to dom7 on the same root and then to a
 * maj7 chord a fourth higher.
 */
import { chordFormulas } from '../../blocks/formula_blocks';
import { p } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import { DominantChordType, MajorChordType, MiscChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter, type LessonContent } from '../lesson_content';
import { exampleChord, progression } from './chord_blocks';
import { chordChapterCAGED } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { voicingQuizzes } from './voicing_quizzes';

const { maj7 } = MajorChordType;
const { dom7, dom9, dom11, dom13, dom7Sus4, dom9Sus4, dom13Sus4 } = DominantChordType;
const { a, c, d, f, g } = MusicNote;
const { intervals: hint } = DiagramHint;

const suspended = [dom7Sus4, dom9Sus4, dom13Sus4];
/**
 * Passed to the theory quiz as both arguments and to the voicing quizzes, so the suspended types
 * are mixed with the dominants that keep their third. The recap uses the shorter list.
 */
const dominants = [dom7, dom9, dom11, dom13, ...suspended];

export const content: LessonContent = {
  chapters: [
    chapter(
      'dominantSuspendedChords',
      t => t.lessonSuspendedDominantChordsTitle,
      ['rootHighlight'],
      p(t => t.lessonSuspendedDominantChordsChapterIntro),
      chordFormulas([MiscChordType.sus4, dom7], { hint }),
      p(t => t.lessonSuspendedDominantChordsReplaceThird),
      chordFormulas([dom7Sus4], { hint, label: t => dom7Sus4.str(t) }),
      p(t => t.lessonSuspendedDominantChordsResultingSound),
      p(t => t.lessonSuspendedDominantChordsSus2),
    ),
    chapter(
      'extendedDominantSuspendedChords',
      t => t.pageLessonExtensions,
      ['rootHighlight'],
      p(t => t.lessonSuspendedDominantChordsExtend),
      chordFormulas(suspended, { hint }),
      p(t => t.lessonSuspendedDominantChordsNo11sus4),
    ),
    chordChapterCAGED(dom7Sus4, {
      // The tension is on the B string: D at fret 3 is the fourth of A and falls to C♯ at fret 2,
      // the third of the dom7 chord, before the root moves to D.
      intro: t => t.lessonSuspendedDominantChords7sus4Intro,
      extras: progression(
        t => t.lessonSuspendedDominantChords7sus4Progression,
        exampleChord(a, dom7Sus4, 'x 0 2 0 3 0'),
        exampleChord(a, dom7, 'x 0 2 0 2 0'),
        exampleChord(d, maj7, 'x x 0 2 2 2'),
      ),
    }),
    chordChapterCAGED(dom9Sus4, {
      // Here the fourth F falls to the third E on the D string, from fret 3 to fret 2. The dom7
      // chord leaves out the ninth.
      intro: t => t.lessonSuspendedDominantChords9sus4Intro,
      extras: progression(
        t => t.lessonSuspendedDominantChords9sus4Progression,
        exampleChord(c, dom9Sus4, 'x 3 3 3 3 1'),
        exampleChord(c, dom7, 'x 3 2 3 1 x'),
        exampleChord(f, maj7, 'x x 3 2 1 0'),
      ),
    }),
    chordChapterCAGED(dom13Sus4, {
      // Two notes fall here: the fourth C to B on the G string (fret 5 to 4), and the thirteenth E
      // to the fifth D on the B string (fret 5 to 3).
      intro: t => t.lessonSuspendedDominantChords13sus4Intro,
      extras: progression(
        t => t.lessonSuspendedDominantChords13sus4Progression,
        exampleChord(g, dom13Sus4, '3 5 3 5 5 3'),
        exampleChord(g, dom7, '3 5 3 4 3 3'),
        exampleChord(c, maj7, 'x 3 5 4 5 3'),
      ),
    }),
  ],
  recap: chordRecap([suspended]),
  theoryQuiz: chordFormulaChoices(dominants, dominants),
  ...voicingQuizzes(quizCAGEDVoicings(dominants)),
};
