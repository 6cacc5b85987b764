/*
 * Content of a lesson on major, minor and dominant ninth arpeggios. Before the standard chapters,
 * it shows how the major shape grows into the seventh and ninth, first with explicit frets and
 * then in a CAGED position.
 */
import { arpeggio } from '../../blocks/arpeggio_blocks';
import { row } from '../../blocks/diagram_blocks';
import { p } from '../../blocks/text_blocks';
import { DominantChordType, MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { CAGEDPosition } from '../../theory/neck/notes_generator';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter } from '../lesson_content';
import { arpeggioChapterFormulas, arpeggioChapters, formulasReminder } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { maj, maj7, maj9 } = MajorChordType;
const { min7, min9 } = MinorChordType;
const { dom7, dom9 } = DominantChordType;
const { intervals: hint } = DiagramHint;

/**
 * The frets in the octaves chapter are written for C. The major shape has C, E, G and C; the next
 * adds B at fret 4 of the G string; the last adds D at fret 3 of the B string and drops the upper
 * C.
 */
const inC = { rootKey: MusicNote.c, hint };

/**
 * For dom9, the empty `decomposition` isn't redundant: an object, even without texts, makes
 * `arpeggioChapters` create the chapter with its standard introduction.
 */
export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas([maj9, min9, dom9], formulasReminder('lessonArpeggiosNinth')),
    chapter(
      'octaves',
      t => t.lessonFretboardNotesOctaves,
      ['rootHighlight', 'orientation'],
      p(t => t.lessonArpeggiosNinthIntro),
      p(t => t.lessonArpeggiosNinthBasicShape),
      row([
        arpeggio(maj, 'x 3 2,5 5 x x', inC),
        arpeggio(maj7, 'x 3 2,5 4,5 x x', inC),
        arpeggio(maj9, 'x 3 2,5 4 3 x', inC),
      ]),
    ),
    chapter(
      'CAGED',
      'CAGED',
      [],
      p(t => t.lessonArpeggiosNinthCagedPositions),
      row([maj, maj7, maj9].map(type => arpeggio(type, CAGEDPosition.e, { hint }))),
      p(t => t.lessonArpeggiosNinthHybridApproach),
      p(t => t.lessonArpeggiosNinthGoal),
    ),
    ...arpeggioChapters(maj9, {
      decomposition: {
        intro: t => t.lessonArpeggiosNinthDecompositionBeforeMaj9,
        after: t => t.lessonArpeggiosNinthDecompositionAfterMaj9,
      },
    }),
    ...arpeggioChapters(min9, {
      decomposition: { after: t => t.lessonArpeggiosNinthDecompositionAfterMin9 },
    }),
    ...arpeggioChapters(dom9, { decomposition: {} }),
  ],
  recap: [[maj9, min9, dom9]],
  quiz: [maj9, min9, dom9, maj7, min7, dom7],
  theoryQuiz: [maj9, min9, dom9],
});
