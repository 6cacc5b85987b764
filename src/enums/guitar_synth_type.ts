/*
 * Defines a closed set of guitar sounds, each holding the key under which str finds its display
 * name in the texts of the language it is given.
 */
import type { AppLocalizations } from '../l10n/app_localizations';
import { Enumeration, enumerate } from '../utils/enumeration';
import type { TextKey } from './sortable_enum';

/** The guitar sounds. Settings store the names, so the misspelt one stays. */
export class GuitarSynthType extends Enumeration {
  static readonly classical = new GuitarSynthType('enumGuitarClassical');
  static readonly folk = new GuitarSynthType('enumGuitarFolk');
  static readonly electricClean = new GuitarSynthType('enumGuitarElectricClean');
  static readonly electricJazz = new GuitarSynthType('enumGuitarElectricJazz');
  static readonly electricOverdrive = new GuitarSynthType('enumGuitarElectricOverdrive');
  static readonly electricDistorsion = new GuitarSynthType('enumGuitarElectricDistorsion');
  static readonly muted = new GuitarSynthType('enumGuitarMuted');
  /**
   * Stays below the members: static fields are initialised from top to bottom, so a sound declared
   * after this line would not exist yet when enumerate runs.
   */
  static readonly values = enumerate('GuitarSynthType', GuitarSynthType);

  private constructor(private readonly textKey: TextKey) {
    super();
  }

  str(texts: AppLocalizations): string {
    return texts[this.textKey];
  }
}
