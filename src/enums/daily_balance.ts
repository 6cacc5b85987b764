import type { AppLocalizations } from '../l10n/app_localizations';
import { Enumeration, enumerate } from '../utils/enumeration';
import type { TextKey } from './sortable_enum';

/** How the daily challenge shifts the difficulty that the learner's scores suggest. */
export class DailyBalance extends Enumeration {
  static readonly easier = new DailyBalance('enumDailyBalanceEasier');
  static readonly balanced = new DailyBalance('enumDailyBalanceBalanced');
  static readonly harder = new DailyBalance('enumDailyBalanceHarder');
  static readonly values = enumerate('DailyBalance', DailyBalance);

  private constructor(private readonly textKey: TextKey) {
    super();
  }

  str(texts: AppLocalizations): string {
    return texts[this.textKey];
  }
}
