import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { MusicNote } from '../../theory/notes/music_note';
import { modulo } from '../../utils/modulo';

/**
 * Returns the possible answers to a question about a note: notes close to the correct answer, without the note that the
 * question names.
 */
export function nearbyNotes(
  note: MusicNote,
  { given, difficulty }: { given: MusicNote; difficulty: QuizDifficulty },
): MusicNote[] {
  const farthest = difficulty === QuizDifficulty.easy ? 1 : 3;
  return MusicNote.chromatic.filter(other => {
    const distance = modulo(other.realIndex - note.realIndex, 12);
    return Math.min(distance, 12 - distance) <= farthest && (other !== given || other === note);
  });
}
