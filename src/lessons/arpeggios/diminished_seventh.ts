/*
 * Content of a lesson on two seventh arpeggios with a diminished fifth, each with a chapter about
 * the smaller arpeggios in it.
 */
import { AlteredChordType, MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { arpeggioChapterFormulas, arpeggioChapters, formulasReminder } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { dim, dim7, min7Flat5 } = AlteredChordType;

/**
 * Used for the visual, audio and theory quizzes alike. The last three arpeggios have no chapters
 * here and aren't in the recap.
 */
const quiz = [min7Flat5, dim7, MajorChordType.maj7, MinorChordType.min7, dim];

export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas([min7Flat5, dim7], formulasReminder('lessonArpeggiosDiminishedSeventhLong')),
    ...arpeggioChapters(min7Flat5, {
      decomposition: { intro: t => t.lessonArpeggiosDim7DecompositionBeforeMin7Flat5 },
      afterTwoOctaves: t => t.lessonArpeggiosDim7TwoOctaveAfterMin7Flat5,
    }),
    ...arpeggioChapters(dim7, {
      decomposition: { intro: t => t.lessonArpeggiosDim7DecompositionBeforeDim7 },
    }),
  ],
  recap: [[min7Flat5, dim7]],
  quiz,
  theoryQuiz: quiz,
});
