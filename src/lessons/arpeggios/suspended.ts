/*
 * Content of a lesson on the two suspended arpeggios. After the standard chapters for each, a last
 * chapter places one shape of each side by side to show how they are related.
 */
import { arpeggio } from '../../blocks/arpeggio_blocks';
import { row } from '../../blocks/diagram_blocks';
import { p } from '../../blocks/text_blocks';
import { MajorChordType, MinorChordType, MiscChordType } from '../../theory/chords/chord_type';
import { CAGEDPosition } from '../../theory/neck/notes_generator';
import { MusicNote } from '../../theory/notes/music_note';
import { allToggles, chapter } from '../lesson_content';
import { arpeggioChapterFormulas, arpeggioChapters, formulasReminder } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { sus2, sus4 } = MiscChordType;

/**
 * The root keys in the last chapter belong together: Dsus2 is D, E, A and Asus4 is A, D, E, the
 * same three notes. If one key changes, the other must follow, with the sus4 root a fifth above
 * the sus2 root.
 */
export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas([sus2, sus4], formulasReminder('lessonArpeggiosSuspended'), {
      after: t => t.lessonArpeggiosSuspendedIntro,
    }),
    ...arpeggioChapters(sus2),
    ...arpeggioChapters(sus4),
    chapter(
      'relation',
      t => t.lessonArpeggiosSuspendedRelation,
      allToggles,
      p(t => t.lessonArpeggiosSuspendedRelationParagraph1),
      p(t => t.lessonArpeggiosSuspendedRelationParagraph2),
      row([
        arpeggio(sus2, CAGEDPosition.a, { rootKey: MusicNote.d, named: true }),
        arpeggio(sus4, CAGEDPosition.e, { rootKey: MusicNote.a, named: true }),
      ]),
      p(t => t.lessonArpeggiosSuspendedRelationParagraph3),
    ),
  ],
  recap: [[sus2, sus4]],
  quiz: [sus2, sus4, MajorChordType.maj, MinorChordType.min],
});
