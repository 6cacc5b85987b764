import { NamedEnumeration } from '../../l10n/named_enumeration';
import { enumerate } from '../../utils/enumeration';

/** Word for the key in library menus: "Root" for chords, "Tonic" for scales, "Key" for progressions. */
export class KeyMenuType extends NamedEnumeration {
  static readonly key = new KeyMenuType('enumMenuKey');
  static readonly tonic = new KeyMenuType('enumMenuTonic');
  static readonly root = new KeyMenuType('enumMenuRoot');
  static readonly values = enumerate('KeyMenuType', KeyMenuType);
}
