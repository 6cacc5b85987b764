import type { AppLocalizations } from '../l10n/app_localizations';
import { Enumeration, enumerate } from '../utils/enumeration';
import type { TextKey } from './sortable_enum';

/** What the note that everything is built on is called: a chord has a root, a scale a tonic. */
export class KeyMenuType extends Enumeration {
  static readonly key = new KeyMenuType('enumMenuKey');
  static readonly tonic = new KeyMenuType('enumMenuTonic');
  static readonly root = new KeyMenuType('enumMenuRoot');
  static readonly values = enumerate('KeyMenuType', KeyMenuType);

  private constructor(private readonly textKey: TextKey) {
    super();
  }

  str(texts: AppLocalizations): string {
    return texts[this.textKey];
  }
}
