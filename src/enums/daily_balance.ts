import { enumerate } from '../utils/enumeration';
import { NamedEnumeration } from './named_enumeration';

/** How the daily challenge shifts the difficulty that the learner's scores suggest. */
export class DailyBalance extends NamedEnumeration {
  static readonly easier = new DailyBalance('enumDailyBalanceEasier');
  static readonly balanced = new DailyBalance('enumDailyBalanceBalanced');
  static readonly harder = new DailyBalance('enumDailyBalanceHarder');
  static readonly values = enumerate('DailyBalance', DailyBalance);
}
