import { NamedEnumeration } from '../l10n/named_enumeration';
import { enumerate } from '../utils/enumeration';

/** How the daily challenge shifts the difficulty that the learner's scores suggest. */
export class DailyBalance extends NamedEnumeration {
  static readonly easier = new DailyBalance('enumDailyBalanceEasier');
  static readonly balanced = new DailyBalance('enumDailyBalanceBalanced');
  static readonly harder = new DailyBalance('enumDailyBalanceHarder');
  static readonly values = enumerate('DailyBalance', DailyBalance);
}
