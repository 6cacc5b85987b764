import { Enumeration, enumerate } from '../utils/enumeration';

/** Setting for when a quiz explains an answer: never, after wrong answers, or always. */
export class QuizShowExplanation extends Enumeration {
  static readonly never = new QuizShowExplanation();
  static readonly onError = new QuizShowExplanation();
  static readonly always = new QuizShowExplanation();
  static readonly values = enumerate('QuizShowExplanation', QuizShowExplanation);
}
