/*
 * Puts together the lesson about diminished chords. An introduction compares the formulas of three
 * related types, then CAGED chapters show each of them, and the seventh chord gets further
 * chapters about its inversions and its drop voicings. The lists at the top link the parts: the
 * same three types feed the introduction, the recap and the voicing quizzes, while a wider list
 * serves the theory quiz.
 */
import { chordFormulas } from '../../blocks/formula_blocks';
import { p } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
} from '../../theory/chords/chord_type';
import { TypedChordVoicing } from '../../theory/chords/chord_voicing';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { readFrets } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter, type LessonContent } from '../lesson_content';
import { exampleChord, progression } from './chord_blocks';
import { chordChapterCAGED, chordChapterDropGrid } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { voicingQuizzes } from './voicing_quizzes';

const { maj6, maj7 } = MajorChordType;
const { min6, min7 } = MinorChordType;
const { dim, min7Flat5, dim7, dom7Flat5, dom7Sharp5 } = AlteredChordType;
const { d, dSharp, e } = MusicNote;
const { root, first, second, third } = ChordInversion;

/**
 * The order matters: the recap receives this list as its only group, so it shows one row of
 * buttons and starts with the first type, `dim`.
 */
const diminished = [dim, min7Flat5, dim7];
/**
 * The theory quiz gets these seven types twice: alone as its second argument, and within the first
 * argument, where `dom7Flat5` and `dom7Sharp5` bring the list to nine. Those two are therefore
 * missing from the second list on purpose of the call, not of the chapters.
 */
const asked = [maj7, min7, maj6, min6, DominantChordType.dom7, min7Flat5, dim7];

/** Drop voicings of the diminished seventh chord. The quizzes use them in addition to the CAGED positions. */
const dropVoicings = ['5 6 4 5 x x', 'x 12 13 11 13 x', 'x 12 x 11 13 11'].map(
  frets => new TypedChordVoicing(dim7, root, ...readFrets(frets)),
);

/**
 * `voicingQuizzes` is spread last, so its fields would replace fields of the same name set above
 * it. Its pool joins the CAGED voicings of five types with the three hand-written drop voicings.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'diminishedChordsIntro',
      t => t.lessonDiminishedChordsIntroTitle,
      ['rootHighlight'],
      p(t => t.lessonDiminishedChordsIntroParagraph1),
      p(t => t.lessonDiminishedChordsIntroParagraph2),
      chordFormulas(diminished, { hint: DiagramHint.intervals }),
      p(t => t.lessonDiminishedChordsIntroParagraph3),
    ),
    chordChapterCAGED(dim, { intro: t => t.lessonDiminishedChordsParagraph1 }),
    chordChapterCAGED(min7Flat5, { intro: t => t.lessonDiminishedMin7Flat5ChordsParagraph1 }),
    chordChapterCAGED(dim7, {
      // `progression` is passed without brackets because its result is already the list of blocks
      // that `extras` expects. The lowest notes climb one fret at a time on the A string, 5, 6, 7,
      // for D, D sharp and E. The last chord has no fret below 7, so `startFret: 5` gives it the
      // same start as the other two, whose lowest fret is 5.
      intro: t => t.lessonDiminished7ChordsParagraph1,
      extras: progression(
        t => t.lessonDiminished7ChordsParagraph2,
        exampleChord(d, maj7, 'x 5 7 6 7 x'),
        exampleChord(dSharp, dim7, 'x 6 7 5 7 x'),
        exampleChord(e, min7, 'x 7 9 7 8 x', { startFret: 5 }),
      ),
    }),
    chapter(
      'diminished7ChordsInversions',
      t => t.lessonDiminished7ChordsInversionsTitle,
      ['rootHighlight'],
      p(t => t.lessonDiminished7ChordsInversionsParagraph1),
      chordFormulas([dim7], { inversions: [root, first, second, third] }),
      p(t => t.lessonDiminished7ChordsInversionsParagraph2),
    ),
    chordChapterDropGrid(dim7, t => t.lessonDiminished7ChordsDrop2Paragraph1, 2),
    chordChapterDropGrid(dim7, t => t.lessonDiminished7ChordsDrop3Paragraph1, 3),
  ],
  recap: chordRecap([diminished]),
  theoryQuiz: chordFormulaChoices([...asked, dom7Flat5, dom7Sharp5], asked),
  ...voicingQuizzes([...quizCAGEDVoicings([maj7, min7, ...diminished]), ...dropVoicings]),
};
