import type { AppLocalizations } from '../../l10n/app_localizations';
import { QuizType } from '../../quizzes/quiz_type';

/** Returns the displayed name of a lesson's quiz: "Theory quiz", "Visual quiz" or "Audio quiz". */
export function quizName(quizType: QuizType, texts: AppLocalizations): string {
  if (quizType === QuizType.theory) return texts.pageLessonTheoryQuiz;
  return quizType === QuizType.visual ? texts.pageLessonVisualQuiz : texts.pageLessonAudioQuiz;
}

/** Returns a quiz's name and the learner's best score for screen readers. Without a score, returns only the name. */
export function quizNameAndScore(
  quizType: QuizType,
  score: number | undefined,
  texts: AppLocalizations,
): string {
  const name = quizName(quizType, texts);
  return score === undefined ? name : texts.labelAndValue(name, `${score}`);
}
