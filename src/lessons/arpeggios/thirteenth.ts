/*
 * Builds the lesson on thirteenth arpeggios: a chapter of formulas, then for each of four chord
 * types the chapters that arpeggioChapters returns, spread into one flat list. The texts are
 * functions that pick their entry from the texts they are given, so no language is fixed when the
 * module loads. The recap shows the types in two pairs, while the quizzes draw on the whole list.
 */
import { DominantChordType, MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { arpeggioChapterFormulas, arpeggioChapters, formulasReminder } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

/**
 * The ninth and eleventh types here and in the next two lines serve only the first quiz, where
 * they stand beside the thirteenths that extend them.
 */
const { maj9, maj9Sharp11, maj13, maj13Sharp11 } = MajorChordType;
const { min9, min11, min13 } = MinorChordType;
const { dom9, dom11, dom13 } = DominantChordType;

/**
 * Feeds the formulas and both quizzes. The chapters and the recap name their types one by one, so
 * a type added here needs its own entry in each of them, and its ids in chapter_ids.ts.
 */
const thirteenths = [maj13, maj13Sharp11, min13, dom13];

export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas(thirteenths, formulasReminder('lessonArpeggiosThirteenth')),
    ...arpeggioChapters(maj13, {
      decomposition: { intro: t => t.lessonArpeggiosThirteenthDecompositionBeforeMaj13 },
      afterCAGED: t => t.lessonArpeggiosThirteenthCagedAfterMaj13,
    }),
    ...arpeggioChapters(maj13Sharp11, {
      decomposition: { intro: t => t.lessonArpeggiosThirteenthDecompositionBeforeMaj13Sharp11 },
      afterCAGED: t => t.lessonArpeggiosThirteenthCagedAfterMaj13Sharp11,
    }),
    ...arpeggioChapters(min13, {
      decomposition: { intro: t => t.lessonArpeggiosThirteenthDecompositionBeforeMin13 },
      afterCAGED: t => t.lessonArpeggiosThirteenthCagedAfterMin13,
    }),
    ...arpeggioChapters(dom13, {
      decomposition: {},
      // The empty decomposition above differs from leaving the option out. It gives no intro, yet
      // chapter_ids.ts lists 13_decomposition, whereas the suspended dominant types, passed
      // without options, have no such id there.
      afterCAGED: t => t.lessonArpeggiosThirteenthCagedAfterDom13,
    }),
  ],
  recap: [
    [maj13, maj13Sharp11],
    [min13, dom13],
  ],
  quiz: [...thirteenths, maj9, min9, dom9, maj9Sharp11, min11, dom11],
  theoryQuiz: thirteenths,
});
