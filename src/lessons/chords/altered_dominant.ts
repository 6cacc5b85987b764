/*
 * Builds the lesson on dominant chords with an altered fifth, an altered ninth or both. Each of
 * the three groups opens with a chapter of text and formulas, followed by one chapter per chord
 * type with its CAGED positions and a short progression that uses the chord. The progressions have
 * fixed keys and fret strings, so they stay the same when the key of the positions changes. The
 * groups are also the recap, and joined with the plain dominants they make up the quizzes.
 */
import { chordFormulas, scaleFormula } from '../../blocks/formula_blocks';
import { bullets, p } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import { quizCAGEDVoicings } from '../../quizzes/chords/chord_pools';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
} from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { MelodicMinorScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent } from '../lesson_content';
import { exampleChord, progression } from './chord_blocks';
import { chordChapterCAGED } from './chord_chapters';
import { chordRecap } from './chord_recap';
import { voicingQuizzes } from './voicing_quizzes';

/**
 * These major and minor types are not taught here. They are neighbours of the altered chords in
 * the progressions, mostly the chord that the altered one leads to, such as A7♭5 going to Dmaj7.
 */
const { maj, maj7 } = MajorChordType;
const { min7, min9 } = MinorChordType;
/**
 * dom7 opens the first chapter as the formula to compare with, and dom7 and dom9 appear in
 * progressions next to an altered chord on the same root. dom11 and dom13 are used in the quizzes
 * only.
 */
const { dom7, dom9, dom11, dom13 } = DominantChordType;
const { dom7Flat5, dom7Sharp5, dom7Flat9, dom7Sharp9, dom13Flat9, dom13Sharp9 } = AlteredChordType;
const { dom7Flat5Flat9, dom7Flat5Sharp9, dom7Sharp5Flat9, dom7Sharp5Sharp9 } = AlteredChordType;
/**
 * Roots of the example chords. Each must fit its fret string, because the string alone fixes what
 * is played. In the last progression the lowest notes lie on frets 7, 6 and 5 of the A string,
 * which are E, E flat and D.
 */
const { a, c, d, eFlat, e, g } = MusicNote;
/**
 * Passed to each formula in this lesson, so that the chord formulas and the altered scale are
 * labelled in the same way. The example chords don't get it.
 */
const { intervals: hint } = DiagramHint;

/**
 * The groups feed the formulas, the recap and the quizzes, but the chapters below name each type
 * themselves. A new type therefore needs a chapter of its own too, at the same place as its id in
 * chapter_ids.ts.
 */
const fifths = [dom7Flat5, dom7Sharp5];
/**
 * The first chapter on ninths shows these as two separate pairs, the sevenths and then the
 * thirteenths, with text between them. That split is written out there and doesn't follow from
 * this array.
 */
const ninths = [dom7Flat9, dom7Sharp9, dom13Flat9, dom13Sharp9];
/**
 * Each altered fifth combined with each altered ninth: two times two gives four types.
 */
const both = [dom7Flat5Flat9, dom7Flat5Sharp9, dom7Sharp5Flat9, dom7Sharp5Sharp9];
/**
 * Two types with altered fifths, four with altered ninths, four with both and four plain dominants
 * make 14. The same list is passed as both arguments of the formula quiz and to the voicing quiz.
 */
const asked = [...fifths, ...ninths, ...both, dom7, dom9, dom11, dom13];

/** Range of frets in the diagrams of a riff. It is the same for all chords of the riff. */
const riffFrets = { startFret: 3, length: 7 };

/**
 * Fret strings run from the lowest string to the highest, with x for a string that isn't played
 * and 0 for an open one: 'x 0 1 0 2 3' is A, E♭, G, C♯, G, so the E of A7 has become the flat
 * fifth. Options after a fret string choose the part of the neck to show, and the chords of the
 * riff share theirs so that their diagrams line up. The last chapter spreads its progression into
 * a longer list because the closing paragraphs of the lesson follow it.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'alteredFifth',
      t => t.lessonAlteredDominantChordsAlteredFifthTitle,
      ['rootHighlight'],
      p(t => t.lessonAlteredDominantChordsAlteredFifthIntro),
      chordFormulas([dom7], { hint, label: t => dom7.str(t) }),
      p(t => t.lessonAlteredDominantChordsAlteredFifthExplanation),
      chordFormulas(fifths, { hint }),
      p(t => t.lessonAlteredDominantChordsAlteredUse),
    ),
    chordChapterCAGED(dom7Flat5, {
      extras: progression(
        t => t.lessonAlteredDominantChordsDom7Flat5Desc,
        exampleChord(a, dom7, 'x 0 2 0 2 0'),
        exampleChord(a, dom7Flat5, 'x 0 1 0 2 3'),
        exampleChord(d, maj7, 'x x 0 2 2 2'),
      ),
    }),
    chordChapterCAGED(dom7Sharp5, {
      extras: progression(
        t => t.lessonAlteredDominantChordsDom7Sharp5Desc,
        exampleChord(a, dom7Sharp5, '5 x 5 6 6 x', { startFret: 3 }),
        exampleChord(d, min9, 'x 5 3 5 5 x'),
      ),
    }),
    chapter(
      'alteredNinth',
      t => t.lessonAlteredDominantChordsAlteredNinthTitle,
      ['rootHighlight'],
      p(t => t.lessonAlteredDominantChordsAlteredNinthIntro),
      chordFormulas([dom7Flat9, dom7Sharp9], { hint }),
      p(t => t.lessonAlteredDominantChordsAlteredNinthThirteenth),
      chordFormulas([dom13Flat9, dom13Sharp9], { hint }),
      p(t => t.lessonAlteredDominantChordsAlteredNinthEquivalents),
      bullets(
        t => t.lessonAlteredDominantChordsAlteredNinthEquivalent1,
        t => t.lessonAlteredDominantChordsAlteredNinthEquivalent2,
        t => t.lessonAlteredDominantChordsAlteredNinthEquivalent3,
        t => t.lessonAlteredDominantChordsAlteredNinthEquivalent4,
      ),
    ),
    chordChapterCAGED(dom7Flat9, {
      extras: progression(
        t => t.lessonAlteredDominantChordsDom7Flat9Desc,
        exampleChord(e, dom9, 'x 7 6 7 7 x', { startFret: 5 }),
        exampleChord(e, dom7Flat9, 'x 7 6 7 6 x', { startFret: 5 }),
        exampleChord(a, maj7, '5 x 6 6 5 x'),
      ),
    }),
    chordChapterCAGED(dom7Sharp9, {
      extras: progression(
        t => t.lessonAlteredDominantChordsDom7Sharp9Desc,
        exampleChord(e, dom7Sharp9, 'x 7 6 7 8 x', riffFrets),
        exampleChord(e, dom7Sharp9, 'x 7 6 7 8 x', riffFrets),
        exampleChord(g, maj, '3 x 5 4 3 x', riffFrets),
        exampleChord(a, maj, '5 x 7 6 5 x', riffFrets),
      ),
    }),
    chordChapterCAGED(dom13Flat9, {
      extras: progression(
        t => t.lessonAlteredDominantChordsDom13Flat9Desc,
        exampleChord(a, dom9, '5 7 5 6 5 7'),
        exampleChord(a, dom13Flat9, '5 7 5 6 7 6'),
        exampleChord(d, maj7, 'x 5 7 6 7 5'),
      ),
    }),
    chordChapterCAGED(dom13Sharp9, {
      extras: progression(
        t => t.lessonAlteredDominantChordsDom13Sharp9Desc,
        exampleChord(a, dom13Sharp9, '5 x 5 6 7 8'),
        exampleChord(a, dom9, '5 7 5 6 5 7'),
        exampleChord(d, maj7, 'x 5 7 6 7 5'),
      ),
    }),
    chapter(
      'alteredEverything',
      t => t.lessonAlteredDominantChordsAlteredEverythingTitle,
      ['rootHighlight'],
      p(t => t.lessonAlteredDominantChordsAlteredEverythingIntro),
      chordFormulas(both, { hint }),
      p(t => t.lessonAlteredDominantChordsAlteredEverythingScale),
      scaleFormula(MelodicMinorScale.altered, { hint }),
    ),
    chordChapterCAGED(dom7Flat5Flat9, {
      extras: progression(
        t => t.lessonAlteredDominantChordsDom7Flat5Flat9Desc,
        exampleChord(c, dom9, 'x 3 2 3 3 3'),
        exampleChord(c, dom7Flat5Flat9, 'x 3 2 3 2 2'),
        exampleChord(d, maj7, 'x 5 4 2 2 2'),
      ),
    }),
    chordChapterCAGED(dom7Flat5Sharp9, {
      extras: progression(
        t => t.lessonAlteredDominantChordsDom7Flat5Sharp9Desc,
        exampleChord(d, dom9, 'x 5 4 5 5 5', { startFret: 3 }),
        exampleChord(d, dom7Flat5Sharp9, 'x 5 4 5 6 4', { startFret: 3 }),
        exampleChord(e, maj7, 'x x 2 4 4 4'),
      ),
    }),
    chordChapterCAGED(dom7Sharp5Flat9, {
      extras: progression(
        t => t.lessonAlteredDominantChordsDom7Sharp5Flat9Desc,
        exampleChord(a, min9, '5 7 5 5 5 7'),
        exampleChord(a, dom7Sharp5Flat9, '5 x 5 6 6 6'),
        exampleChord(d, min7, 'x 5 7 5 6 5'),
      ),
    }),
    chordChapterCAGED(dom7Sharp5Sharp9, {
      extras: [
        ...progression(
          t => t.lessonAlteredDominantChordsDom7Sharp5Sharp9Desc,
          exampleChord(e, min7, 'x 7 5 4 3 x', { startFret: 2, length: 7 }),
          exampleChord(eFlat, dom7Sharp5Sharp9, 'x 6 5 4 2 2', { length: 7 }),
          exampleChord(d, maj7, 'x 5 4 2 2 2', { length: 7 }),
        ),
        p(t => t.lessonAlteredDominantChordsConclusion),
        p(t => t.lessonAlteredDominantChordsEnd),
      ],
    }),
  ],
  recap: chordRecap([fifths, ninths, both]),
  theoryQuiz: chordFormulaChoices(asked, asked),
  ...voicingQuizzes(quizCAGEDVoicings(asked)),
};
