/*
 * Defines the selectable guitar sounds as static instances of one class, collected in `values`,
 * the list that the settings use to turn a stored name back into a member.
 */
import { NamedEnumeration } from '../../l10n/named_enumeration';
import { enumerate } from '../../utils/enumeration';

/** The guitar sounds. Stored settings contain the member names, so the misspelt `electricDistorsion` must stay. */
export class GuitarSynthType extends NamedEnumeration {
  static readonly classical = new GuitarSynthType('enumGuitarClassical');
  static readonly folk = new GuitarSynthType('enumGuitarFolk');
  static readonly electricClean = new GuitarSynthType('enumGuitarElectricClean');
  static readonly electricJazz = new GuitarSynthType('enumGuitarElectricJazz');
  static readonly electricOverdrive = new GuitarSynthType('enumGuitarElectricOverdrive');
  static readonly electricDistorsion = new GuitarSynthType('enumGuitarElectricDistorsion');
  static readonly muted = new GuitarSynthType('enumGuitarMuted');
  /**
   * Must stay below the members: static fields are initialised from top to bottom, so a member
   * declared after this line wouldn't exist yet when `enumerate` runs.
   */
  static readonly values = enumerate('GuitarSynthType', GuitarSynthType);
}
