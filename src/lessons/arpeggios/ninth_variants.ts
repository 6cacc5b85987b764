/*
 * Content of a lesson on relatives of the ninth arpeggios, taken in two pairs: added ninths, then
 * six-nines. Each pair starts with one hand-written chapter about smaller arpeggios, followed by
 * the standard chapters for its two members.
 */
import { arpeggioFormula } from '../../blocks/arpeggio_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { DominantChordType, MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { chapter } from '../lesson_content';
import { arpeggioChapterFormulas, arpeggioChapters } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { add9, maj69, maj9 } = MajorChordType;
const { minAdd9, min69, min9 } = MinorChordType;
const { dom9 } = DominantChordType;

/**
 * Also includes the regular ninths, which have no chapters in this lesson, and serves all three
 * quizzes.
 */
const quiz = [add9, minAdd9, maj69, min69, maj9, min9, dom9];

/**
 * The `arpeggioChapters` calls pass no `decomposition`, as the hand-written chapters already cover
 * that topic for both members of a pair. The title of the second one needs a name for two
 * arpeggios at once, so an object whose `inSentence` returns '6/9' takes the place of a chord
 * type.
 */
export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas([add9, minAdd9, maj69, min69], t => t.lessonArpeggiosNinthRelatedFormula),
    chapter(
      'add9_decomposition',
      t => t.lessonArpeggioDecomposition(MajorChordType.add9),
      [],
      p(t => t.lessonArpeggiosNinthVariantsAdd9DecompositionParagraph1),
      p(t => t.lessonArpeggiosNinthVariantsAdd9DecompositionParagraph2),
      gap(),
      arpeggioFormula(add9),
      arpeggioFormula(add9, 1),
      gap(),
      p(t => t.lessonArpeggiosNinthVariantsMinAdd9DecompositionParagraph),
      gap(),
      arpeggioFormula(minAdd9),
      arpeggioFormula(minAdd9, 1),
    ),
    ...arpeggioChapters(add9),
    ...arpeggioChapters(minAdd9),
    chapter(
      '69_decomposition',
      t => t.lessonArpeggioDecomposition({ inSentence: () => '6/9' }),
      [],
      p(t => t.lessonArpeggiosNinthVariantsMaj69DecompositionParagraph1),
      gap(),
      arpeggioFormula(maj69),
      arpeggioFormula(min69),
      arpeggioFormula(maj69, 2),
      p(t => t.lessonArpeggiosNinthVariantsMaj69DecompositionParagraph2),
    ),
    ...arpeggioChapters(maj69, { afterCAGED: t => t.lessonArpeggiosNinthVariantsMaj69CAGED }),
    ...arpeggioChapters(min69),
  ],
  recap: [
    [add9, minAdd9],
    [maj69, min69],
  ],
  quiz,
  theoryQuiz: quiz,
});
