/*
 * Content of a lesson on minor arpeggios with a major seventh, from the seventh up to the
 * thirteenth, each with its smaller arpeggios.
 */
import {
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
} from '../../theory/chords/chord_type';
import { arpeggioChapterFormulas, arpeggioChapters, formulasReminder } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { minMaj7, minMaj9, minMaj11, minMaj13 } = MinorMajor7ChordType;
const { maj7, maj9, maj13 } = MajorChordType;
const { min7, min9, min11, min13 } = MinorChordType;
const { dom7, dom9, dom11, dom13 } = DominantChordType;

/**
 * The recap doesn't use this list but names the four arpeggios again in two rows, so an addition
 * has to be made there as well.
 */
const minorMajors = [minMaj7, minMaj9, minMaj11, minMaj13];

/**
 * The visual and audio quizzes mix the four arpeggios with eleven others, while the theory quiz
 * keeps to the four.
 */
export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas(minorMajors, formulasReminder('lessonArpeggiosMinorMajorSeventh')),
    ...arpeggioChapters(minMaj7, { decomposition: { intro: t => t.lessonArpeggiosMinMaj7Decomp1 } }),
    ...arpeggioChapters(minMaj9, { decomposition: { intro: t => t.lessonArpeggiosMinMaj7Decomp2 } }),
    ...arpeggioChapters(minMaj11, { decomposition: { intro: t => t.lessonArpeggiosMinMaj7Decomp3 } }),
    ...arpeggioChapters(minMaj13, { decomposition: { intro: t => t.lessonArpeggiosMinMaj7Decomp4 } }),
  ],
  recap: [
    [minMaj7, minMaj9],
    [minMaj11, minMaj13],
  ],
  quiz: [...minorMajors, maj7, maj9, maj13, min7, min9, min11, min13, dom7, dom9, dom11, dom13],
  theoryQuiz: minorMajors,
});
