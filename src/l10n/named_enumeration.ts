import { Enumeration } from '../utils/enumeration';
import type { AppLocalizations } from './app_localizations';
import type { TextKey } from './text_key';

/** An enumeration whose members have names in the learner's language. */
export abstract class NamedEnumeration extends Enumeration {
  constructor(private readonly textKey: TextKey) {
    super();
  }

  str(texts: AppLocalizations): string {
    return texts[this.textKey];
  }
}
