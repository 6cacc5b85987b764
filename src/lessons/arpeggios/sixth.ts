/*
 * Content of a lesson on major and minor sixth arpeggios. It has no chapters about smaller
 * arpeggios, which fits the recap, where both types count as indivisible.
 */
import { MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { arpeggioChapterFormulas, arpeggioChapters, formulasReminder } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { maj, maj6 } = MajorChordType;
const { min, min6 } = MinorChordType;

export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas([maj6, min6], formulasReminder('lessonArpeggiosSixth'), {
      after: t => t.lessonArpeggiosSixthIntro,
    }),
    ...arpeggioChapters(maj6),
    ...arpeggioChapters(min6),
  ],
  recap: [[maj6, min6]],
  quiz: [maj6, min6, maj, min],
});
