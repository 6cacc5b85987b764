import { NamedEnumeration } from '../l10n/named_enumeration';
import { enumerate } from '../utils/enumeration';

/** Setting that makes the daily challenge easier or harder than the learner's scores suggest. */
export class DailyBalance extends NamedEnumeration {
  static readonly easier = new DailyBalance('enumDailyBalanceEasier');
  static readonly balanced = new DailyBalance('enumDailyBalanceBalanced');
  static readonly harder = new DailyBalance('enumDailyBalanceHarder');
  static readonly values = enumerate('DailyBalance', DailyBalance);
}
