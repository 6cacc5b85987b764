import { NamedEnumeration } from '../../l10n/named_enumeration';
import { enumerate } from '../../utils/enumeration';

/** What the note that everything is built on is called: a chord has a root, a scale a tonic. */
export class KeyMenuType extends NamedEnumeration {
  static readonly key = new KeyMenuType('enumMenuKey');
  static readonly tonic = new KeyMenuType('enumMenuTonic');
  static readonly root = new KeyMenuType('enumMenuRoot');
  static readonly values = enumerate('KeyMenuType', KeyMenuType);
}
