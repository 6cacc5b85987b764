import { audioChordChoices } from '../../quizzes/chords/audio_chord_choices';
import { chordChoices } from '../../quizzes/chords/chord_choices';
import type { TypedChordVoicing } from '../../theory/chords/chord_voicing';
import type { LessonContent } from '../lesson_content';

/** The quizzes that ask, by eye and by ear, which type the voicings of a lesson have. */
export const voicingQuizzes = (
  voicings: readonly TypedChordVoicing[],
): Pick<LessonContent, 'visualQuiz' | 'audioQuiz'> => ({
  visualQuiz: chordChoices(voicings),
  audioQuiz: audioChordChoices(voicings),
});
