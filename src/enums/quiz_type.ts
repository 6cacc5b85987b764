/*
 * Defines a closed set of quiz kinds, each pairing an icon with the key of its translated name.
 */
import type { TextKey } from '../l10n/text_key';
import { enumerate } from '../utils/enumeration';
import { NamedEnumeration } from './named_enumeration';

/** The kinds of quiz that a lesson offers. */
export class QuizType extends NamedEnumeration {
  static readonly theory = new QuizType('psychology_rounded', 'enumTheory');
  static readonly visual = new QuizType('visibility_rounded', 'enumVisual');
  static readonly audio = new QuizType('hearing_rounded', 'enumAudio');
  static readonly values = enumerate('QuizType', QuizType);

  /**
   * Stores only the icon here; the base class keeps the text key and looks it up in str.
   */
  private constructor(
    readonly icon: string,
    textKey: TextKey,
  ) {
    super(textKey);
  }
}
