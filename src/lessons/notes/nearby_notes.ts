import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { MusicNote } from '../../theory/notes/music_note';
import { modulo } from '../../utils/modulo';

/** Returns the notes to offer as answers: the correct note and nearby notes, but not the `given` note. */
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
