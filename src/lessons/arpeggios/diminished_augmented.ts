/*
 * Content of a lesson on diminished and augmented triads, with common formulas first and then the
 * standard chapters for each. Major and minor appear just in the quiz, as further arpeggios to
 * tell apart.
 */
import { AlteredChordType, MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { arpeggioChapterFormulas, arpeggioChapters, formulasReminder } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { dim, aug } = AlteredChordType;

export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas([dim, aug], formulasReminder('lessonArpeggiosDiminishedAugmented')),
    ...arpeggioChapters(dim, { afterTwoOctaves: t => t.lessonArpeggiosDiminishedAugmentedDiagonal }),
    ...arpeggioChapters(aug),
  ],
  recap: [[dim, aug]],
  quiz: [dim, aug, MajorChordType.maj, MinorChordType.min],
});
