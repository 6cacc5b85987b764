import { Enumeration } from '../utils/enumeration';
import type { AppLocalizations } from './app_localizations';
import type { Name } from './name';
import type { TextKey } from './text_key';

/** An enumeration whose members have names in the learner's language. */
export abstract class NamedEnumeration extends Enumeration implements Name {
  constructor(private readonly textKey: TextKey) {
    super();
  }

  /** The name standing alone. */
  str(texts: AppLocalizations): string {
    return texts[this.textKey];
  }

  inSentence(texts: AppLocalizations): string {
    return texts.inSentence(this.textKey);
  }
}
