import { arpeggioChoices } from '../../quizzes/arpeggios/arpeggio_choices';
import { arpeggioDecompositionChoices } from '../../quizzes/arpeggios/arpeggio_decomposition_choices';
import { audioArpeggioChoices } from '../../quizzes/arpeggios/audio_arpeggio_choices';
import type { SubChordType } from '../../theory/chords/chord_type';
import { MusicNote } from '../../theory/notes/music_note';
import type { LessonChapter, LessonContent } from '../lesson_content';
import { arpeggioRecap } from './arpeggio_recap';

interface ArpeggioLesson {
  chapters: readonly LessonChapter[];
  /** Initial key of the diagrams. Default: C. */
  key?: MusicNote;
  /** Arpeggios that the recap shows. Each group is one row of buttons. */
  recap: readonly (readonly SubChordType[])[];
  /** Arpeggios in the visual and audio quizzes. */
  quiz: readonly SubChordType[];
  /** Arpeggios in the theory quiz. The quiz asks which smaller chord is part of an arpeggio: E minor in C major 7. */
  theoryQuiz?: readonly SubChordType[];
  /** True if the recap and the quizzes include CAGED positions. */
  hasCAGED?: boolean;
}

/** Creates a lesson about arpeggios, with its recap and quizzes. */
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
