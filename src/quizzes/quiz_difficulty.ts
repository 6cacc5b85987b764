import { NamedEnumeration } from '../l10n/named_enumeration';
import { enumerate } from '../utils/enumeration';

/** Difficulty of a quiz. An incremental quiz starts with easy questions and ends with hard ones. */
export class QuizDifficulty extends NamedEnumeration {
  static readonly incremental = new QuizDifficulty('enumIncremental');
  static readonly easy = new QuizDifficulty('enumEasy');
  static readonly normal = new QuizDifficulty('enumNormal');
  static readonly hard = new QuizDifficulty('enumHard');
  static readonly values = enumerate('QuizDifficulty', QuizDifficulty);
}
