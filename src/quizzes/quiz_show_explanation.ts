import { Enumeration, enumerate } from '../utils/enumeration';

/** After which answers a quiz stops to explain. */
export class QuizShowExplanation extends Enumeration {
  static readonly never = new QuizShowExplanation();
  static readonly onError = new QuizShowExplanation();
  static readonly always = new QuizShowExplanation();
  static readonly values = enumerate('QuizShowExplanation', QuizShowExplanation);
}
