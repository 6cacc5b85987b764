/*
 * Assembles the lesson on minor/major seventh chords and their extensions. Formulas set them
 * beside the other seventh chords, two minor scales follow, and then each of the four types gets a
 * CAGED chapter with a progression that ends on it. The list `asked` is the source of the formula
 * quiz and, with one type handled separately, of the voicing quizzes.
 */
import { box } from '../../blocks/block';
import { chordFormulas, scaleFormula } from '../../blocks/formula_blocks';
import { p } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
} from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { HarmonicMinorScale, MelodicMinorScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent } from '../lesson_content';
import { exampleChord, progression } from './chord_blocks';
import { chordChapterCAGED } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { voicingQuizzes } from './voicing_quizzes';

const { maj7, maj9, maj13 } = MajorChordType;
const { min7, min9, min11, min13 } = MinorChordType;
const { dom7, dom9, dom11, dom13 } = DominantChordType;
const { minMaj7, minMaj9, minMaj11, minMaj13 } = MinorMajor7ChordType;
/**
 * These types appear in the example progressions and are not part of `asked`, so the quizzes are
 * not given them.
 */
const { min7Flat5, dom7Sharp5Flat9, dom7Sharp9 } = AlteredChordType;
const { a, d, e, g } = MusicNote;
const { intervals: hint } = DiagramHint;

/**
 * Flat list of 15 types; the inner arrays just group them by family. The major family has three
 * types instead of four, because it has no eleventh. The formula quiz gets this list for both of
 * its arguments.
 */
const asked = [
  ...[maj7, maj9, maj13],
  ...[min7, min9, min11, min13],
  ...[dom7, dom9, dom11, dom13],
  ...[minMaj7, minMaj9, minMaj11, minMaj13],
];

/**
 * min13 has to be filtered out of the first call, or its C shape would come back in there. The
 * second call adds its other four shapes, so that the type itself stays in the quizzes.
 */
const voicings = [
  ...quizCAGEDVoicings(asked.filter(type => type !== min13)),
  // The C shape of min13 has no seventh, so it would also fit the answer "Minor/major 13".
  ...quizCAGEDVoicings([min13], 'AGED'),
];

/**
 * The root of each example progression moves up a fourth twice, E–A–D or A–D–G. `startFret` is set
 * on the chords that lie above the lowest fret of their row, so that the diagrams line up: Em7 has
 * 7 as its lowest fret, but the two chords after it go down to 5, so its diagram starts at 5. When
 * a fingering changes, check these numbers for the whole row.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'minorMajor7Chords',
      t => t.lessonMinorMajor7ChordsTitle,
      ['rootHighlight'],
      p(t => t.lessonMinorMajor7ChordsChapterIntro),
      p(t => t.lessonMinorMajor7ChordsReminder),
      chordFormulas([maj7, min7, dom7, minMaj7], { hint }),
    ),
    chapter(
      'usage',
      t => t.usage,
      ['rootHighlight'],
      p(t => t.lessonMinorMajor7ChordsUsageRarity),
      p(t => t.lessonMinorMajor7ChordsUsageScales),
      box(
        { padding: 16 },
        scaleFormula(HarmonicMinorScale.harmonicMinor, { padding: 8, hint }),
        scaleFormula(MelodicMinorScale.melodicMinor, { padding: 8, hint }),
      ),
      p(t => t.lessonMinorMajor7ChordsUsageJazz),
    ),
    chapter(
      'extendedMinorMajor7Chords',
      t => t.pageLessonExtensions,
      ['rootHighlight'],
      p(t => t.lessonMinorMajor7ChordsExtensions),
      chordFormulas([minMaj9, minMaj11, minMaj13], { hint }),
    ),
    chordChapterCAGED(minMaj7, {
      extras: progression(
        t => t.lessonMinorMajor7ChordsExampleProgression,
        exampleChord(e, min7, 'x 7 9 7 8 7', { startFret: 5 }),
        exampleChord(a, dom7, '5 7 5 6 5 5'),
        exampleChord(d, minMaj7, 'x 5 7 6 6 5'),
      ),
    }),
    chordChapterCAGED(minMaj9, {
      extras: progression(
        t => t.lessonMinorMajor7ChordsExampleProgressionExtensions,
        exampleChord(a, min9, '5 7 5 5 5 7', { startFret: 3 }),
        exampleChord(d, dom9, 'x 5 4 5 5 x', { startFret: 3 }),
        exampleChord(g, minMaj9, '3 5 4 3 3 5'),
      ),
    }),
    chordChapterCAGED(minMaj11, {
      extras: progression(
        t => t.lessonMinorMajor7ChordsExampleProgressionHarmonicMinor,
        exampleChord(e, min7Flat5, 'x 7 8 7 8 x', { startFret: 5 }),
        exampleChord(a, dom7Sharp5Flat9, '5 x 5 6 6 6'),
        exampleChord(d, minMaj11, 'x 5 5 6 6 5'),
      ),
    }),
    chordChapterCAGED(minMaj13, {
      extras: progression(
        t => t.lessonMinorMajor7ChordsExampleProgressionFinal,
        exampleChord(a, min7Flat5, '5 x 5 5 4 x', { startFret: 3 }),
        exampleChord(d, dom7Sharp9, 'x 5 4 5 6 x', { startFret: 3 }),
        exampleChord(g, minMaj13, '3 5 4 3 5 x'),
      ),
    }),
  ],
  recap: chordRecap([
    [minMaj7, minMaj9],
    [minMaj11, minMaj13],
  ]),
  theoryQuiz: chordFormulaChoices(asked, asked),
  ...voicingQuizzes(voicings),
};
