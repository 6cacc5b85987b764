import type { AppLocalizations } from '../../l10n/app_localizations';
import { QuizType } from '../../quizzes/quiz_type';

/** Returns the displayed name of a lesson's quiz: "Theory quiz", "Visual quiz" or "Audio quiz". */
export function quizName(quizType: QuizType, texts: AppLocalizations): string {
  if (quizType === QuizType.theory) return texts.pageLessonTheoryQuiz;
  return quizType === QuizType.visual ? texts.pageLessonVisualQuiz : texts.pageLessonAudioQuiz;
}
