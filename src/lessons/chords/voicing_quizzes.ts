import { audioChordChoices } from '../../quizzes/chords/audio_chord_choices';
import { chordChoices } from '../../quizzes/chords/chord_choices';
import type { TypedChordVoicing } from '../../theory/chords/chord_voicing';
import type { LessonContent } from '../lesson_content';

/** Returns the visual and audio quizzes that ask for the chord type of a voicing. */
export const voicingQuizzes = (
  voicings: readonly TypedChordVoicing[],
): Pick<LessonContent, 'visualQuiz' | 'audioQuiz'> => ({
  visualQuiz: chordChoices(voicings),
  audioQuiz: audioChordChoices(voicings),
});
