import { NamedEnumeration } from '../l10n/named_enumeration';
import { enumerate } from '../utils/enumeration';

/** How hard the questions of a quiz are; an incremental quiz begins easy and ends hard. */
export class QuizDifficulty extends NamedEnumeration {
  static readonly incremental = new QuizDifficulty('enumIncremental');
  static readonly easy = new QuizDifficulty('enumEasy');
  static readonly normal = new QuizDifficulty('enumNormal');
  static readonly hard = new QuizDifficulty('enumHard');
  static readonly values = enumerate('QuizDifficulty', QuizDifficulty);
}
