import type { AppLocalizations } from '../l10n/app_localizations';
import { Enumeration, enumerate } from '../utils/enumeration';

const romanDigits = [
  [10, 'X'],
  [9, 'IX'],
  [5, 'V'],
  [4, 'IV'],
  [1, 'I'],
] as const;

/** Level of a lesson, from 0 for beginners to 13. */
export class LessonTier extends Enumeration {
  static readonly tier0 = new LessonTier();
  static readonly tier1 = new LessonTier();
  static readonly tier2 = new LessonTier();
  static readonly tier3 = new LessonTier();
  static readonly tier4 = new LessonTier();
  static readonly tier5 = new LessonTier();
  static readonly tier6 = new LessonTier();
  static readonly tier7 = new LessonTier();
  static readonly tier8 = new LessonTier();
  static readonly tier9 = new LessonTier();
  static readonly tier10 = new LessonTier();
  static readonly tier11 = new LessonTier();
  static readonly tier12 = new LessonTier();
  static readonly tier13 = new LessonTier();
  static readonly values = enumerate('LessonTier', LessonTier);

  /** Returns the name of the level, such as "Level IV". Arabic names have decimal digits instead of Roman numerals. */
  str(texts: AppLocalizations): string {
    return texts.enumTierN(texts.localeName === 'ar' ? `${this.index}` : LessonTier.toRoman(this.index));
  }

  /** Converts a number from 0 to 39 to a Roman numeral: 4 → "IV". Returns "0" for zero. */
  static toRoman(number: number): string {
    if (number === 0) return '0';
    let rest = number;
    let numeral = '';
    for (const [value, letters] of romanDigits) {
      for (; rest >= value; rest -= value) numeral += letters;
    }
    return numeral;
  }
}
