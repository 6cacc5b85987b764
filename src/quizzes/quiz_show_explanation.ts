import { Enumeration, enumerate } from '../utils/enumeration';

/** Setting that decides after which answers a quiz shows an explanation. */
export class QuizShowExplanation extends Enumeration {
  static readonly never = new QuizShowExplanation();
  static readonly onError = new QuizShowExplanation();
  static readonly always = new QuizShowExplanation();
  static readonly values = enumerate('QuizShowExplanation', QuizShowExplanation);
}
