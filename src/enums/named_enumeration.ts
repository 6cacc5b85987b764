import type { AppLocalizations } from '../l10n/app_localizations';
import type { TextKey } from '../l10n/text_key';
import { Enumeration } from '../utils/enumeration';

/** An enumeration whose members have names in the learner's language. */
export abstract class NamedEnumeration extends Enumeration {
  constructor(private readonly textKey: TextKey) {
    super();
  }

  str(texts: AppLocalizations): string {
    return texts[this.textKey];
  }
}
