import type { AppLocalizations } from '../../l10n/app_localizations';
import { QuizType } from '../../quizzes/quiz_type';

/** What a lesson's quiz of that kind is called. */
export function quizName(quizType: QuizType, texts: AppLocalizations): string {
  if (quizType === QuizType.theory) return texts.pageLessonTheoryQuiz;
  return quizType === QuizType.visual ? texts.pageLessonVisualQuiz : texts.pageLessonAudioQuiz;
}
