/*
 * Content of a lesson on three eleventh arpeggios, each with its smaller arpeggios.
 */
import { DominantChordType, MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { arpeggioChapterFormulas, arpeggioChapters, formulasReminder } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { maj9, maj9Sharp11 } = MajorChordType;
const { min9, min11 } = MinorChordType;
const { dom9, dom11 } = DominantChordType;

/**
 * Formulas, recap and theory quiz use exactly this list; the visual and audio quizzes add three
 * ninths.
 */
const elevenths = [maj9Sharp11, min11, dom11];

/**
 * A `decomposition` with one text is enough to create the chapter: for dom11, which has just
 * `after`, the standard introduction stays.
 */
export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas(elevenths, formulasReminder('lessonArpeggiosEleventh')),
    ...arpeggioChapters(maj9Sharp11, {
      decomposition: {
        intro: t => t.lessonArpeggiosEleventhDecompositionBeforeMaj9Sharp11,
        after: t => t.lessonArpeggiosEleventhDecompositionAfterMaj9Sharp11,
      },
    }),
    ...arpeggioChapters(min11, {
      decomposition: { intro: t => t.lessonArpeggiosEleventhDecompositionAfterMin11 },
    }),
    ...arpeggioChapters(dom11, {
      decomposition: { after: t => t.lessonArpeggiosEleventhDecompositionAfterDom11 },
    }),
  ],
  recap: [elevenths],
  quiz: [...elevenths, maj9, min9, dom9],
  theoryQuiz: elevenths,
});
