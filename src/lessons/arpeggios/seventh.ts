/*
 * Content of a lesson on major, minor and dominant seventh arpeggios. A chapter on superimposition
 * introduces smaller arpeggios with maj7 as the example, before the standard chapters for each
 * arpeggio.
 */
import { chordFormula } from '../../blocks/formula_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { DominantChordType, MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter } from '../lesson_content';
import { arpeggioChapterFormulas, arpeggioChapters, formulasReminder } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { maj6, maj7 } = MajorChordType;
const { min6, min7 } = MinorChordType;
const { dom7 } = DominantChordType;

/**
 * Both formulas in the superimposition chapter use these options, and the second adds an index to
 * pick out a smaller arpeggio. In C, maj7 is C, E, G, B, and its last three notes form E minor.
 */
const inC = { rootKey: MusicNote.c, hint: DiagramHint.notes, isArpeggio: true, useRootInLabel: true };

/**
 * The two sixths are in the quizzes but not in the chapters or the recap.
 */
const quiz = [maj7, min7, dom7, maj6, min6];

/**
 * maj7 gets no `decomposition`, since the superimposition chapter already deals with it.
 */
export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas([maj7, min7, dom7], formulasReminder('lessonArpeggiosSeventh'), {
      after: t => t.lessonArpeggiosSeventhIntro,
    }),
    chapter(
      'superimposition',
      t => t.lessonArpeggiosSeventhSuperimpositionTitle,
      [],
      p(t => t.lessonArpeggiosSeventhSuperimpositionParagraph1),
      p(t => t.lessonArpeggiosSeventhSuperimpositionParagraph2),
      gap(),
      chordFormula(maj7, inC),
      chordFormula(maj7, { ...inC, decompositionIndex: 1 }),
      p(t => t.lessonArpeggiosSeventhSuperimpositionParagraph3),
    ),
    ...arpeggioChapters(maj7, { afterOneOctave: t => t.lessonArpeggiosSeventhMajOneOctave }),
    ...arpeggioChapters(min7, {
      decomposition: {
        intro: t => t.lessonArpeggiosSeventhSuperimpositionMin7Paragraph1,
        after: t => t.lessonArpeggiosSeventhSuperimpositionMin7Paragraph2,
      },
      // Has an effect only while `isExtended` is false for the arpeggio, because the one-octave
      // chapter is otherwise left out.
      afterOneOctave: t => t.lessonArpeggiosSeventhMinOneOctave,
    }),
    ...arpeggioChapters(dom7, {
      decomposition: { intro: t => t.lessonArpeggiosSeventhSuperimpositionDom7Paragraph1 },
    }),
  ],
  recap: [[maj7, min7, dom7]],
  quiz,
  theoryQuiz: quiz,
});
