import { Enumeration } from '../utils/enumeration';
import type { AppLocalizations } from './app_localizations';
import type { Name } from './name';
import type { TextKey } from './text_key';

/** Base class of enumerations whose members have translated names. */
export abstract class NamedEnumeration extends Enumeration implements Name {
  constructor(private readonly textKey: TextKey) {
    super();
  }

  /** Returns the translated name with a capital letter, for lists and titles. */
  str(texts: AppLocalizations): string {
    return texts[this.textKey];
  }

  inSentence(texts: AppLocalizations): string {
    return texts.inSentence(this.textKey);
  }
}
