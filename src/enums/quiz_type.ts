import type { AppLocalizations } from '../l10n/app_localizations';
import { Enumeration, enumerate } from '../utils/enumeration';
import type { TextKey } from './sortable_enum';

/** The kinds of quiz that a lesson offers. */
export class QuizType extends Enumeration {
  static readonly theory = new QuizType('psychology_rounded', 'enumTheory');
  static readonly visual = new QuizType('visibility_rounded', 'enumVisual');
  static readonly audio = new QuizType('hearing_rounded', 'enumAudio');
  static readonly values = enumerate('QuizType', QuizType);

  private constructor(
    readonly icon: string,
    private readonly textKey: TextKey,
  ) {
    super();
  }

  str(texts: AppLocalizations): string {
    return texts[this.textKey];
  }
}
