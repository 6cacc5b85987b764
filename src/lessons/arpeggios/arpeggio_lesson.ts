import { arpeggioChoices } from '../../quizzes/arpeggios/arpeggio_choices';
import { arpeggioDecompositionChoices } from '../../quizzes/arpeggios/arpeggio_decomposition_choices';
import { audioArpeggioChoices } from '../../quizzes/arpeggios/audio_arpeggio_choices';
import type { SubChordType } from '../../theory/chords/chord_type';
import { MusicNote } from '../../theory/notes/music_note';
import type { LessonChapter, LessonContent } from '../lesson_content';
import { arpeggioRecap } from './arpeggio_recap';

interface ArpeggioLesson {
  chapters: readonly LessonChapter[];
  /** The key at the start, C unless said otherwise. */
  key?: MusicNote;
  /** The arpeggios of the recap, each group in a row of its own. */
  recap: readonly (readonly SubChordType[])[];
  /** What is to be told apart by eye and by ear. */
  quiz: readonly SubChordType[];
  /** What is to be decomposed. */
  theoryQuiz?: readonly SubChordType[];
  /** Whether recap and quizzes show the CAGED positions. */
  hasCAGED?: boolean;
}

/** What arpeggio lessons have in common: one key for all chapters, the recap and the quizzes. */
export const arpeggioLesson = ({
  chapters,
  key = MusicNote.c,
  recap,
  quiz,
  theoryQuiz,
  hasCAGED = true,
}: ArpeggioLesson): LessonContent => ({
  chapters,
  shared: { key },
  recap: arpeggioRecap(recap, { hasCAGED }),
  ...(theoryQuiz && { theoryQuiz: arpeggioDecompositionChoices(theoryQuiz) }),
  visualQuiz: arpeggioChoices(quiz, { caged: hasCAGED }),
  audioQuiz: audioArpeggioChoices(quiz, { caged: hasCAGED }),
});
