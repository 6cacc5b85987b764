import type { AppLocalizations } from '../l10n/app_localizations';
import type { TextKey } from '../l10n/text_key';
import { enumerate } from '../utils/enumeration';
import { NamedEnumeration } from './named_enumeration';

/** How hard the questions of a quiz are; an incremental quiz begins easy and ends hard. */
export class QuizDifficulty extends NamedEnumeration {
  static readonly incremental = new QuizDifficulty('trending_up_rounded', 'enumIncremental');
  static readonly easy = new QuizDifficulty('signal_cellular_alt_1_bar_rounded', 'enumEasy');
  static readonly normal = new QuizDifficulty('signal_cellular_alt_2_bar_rounded', 'enumNormal');
  static readonly hard = new QuizDifficulty('signal_cellular_alt_rounded', 'enumHard');
  static readonly values = enumerate('QuizDifficulty', QuizDifficulty);

  private constructor(
    readonly icon: string,
    textKey: TextKey,
  ) {
    super(textKey);
  }

  /** The choices of a settings selector. */
  static selectValues(texts: AppLocalizations): Map<QuizDifficulty, { label: string; icon: string }> {
    return new Map(
      QuizDifficulty.values.map(value => [value, { label: value.str(texts), icon: value.icon }]),
    );
  }
}
