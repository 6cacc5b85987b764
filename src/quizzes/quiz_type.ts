import { NamedEnumeration } from '../l10n/named_enumeration';
import { enumerate } from '../utils/enumeration';

/** Types of quizzes: questions about theory, about diagrams, or about sounds. */
export class QuizType extends NamedEnumeration {
  static readonly theory = new QuizType('enumTheory');
  static readonly visual = new QuizType('enumVisual');
  static readonly audio = new QuizType('enumAudio');
  static readonly values = enumerate('QuizType', QuizType);
  declare readonly memberName: 'theory' | 'visual' | 'audio';
}
