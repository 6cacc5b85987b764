/*
 * Enumerates the kinds of library pages and ties each to its key menu; chords and arpeggios share
 * the root menu, while scales and progressions have their own.
 */
import { KeyMenuType } from '../theory/notes/key_menu_type';
import { Enumeration, enumerate } from '../utils/enumeration';

export class LibraryPageType extends Enumeration {
  static readonly chord = new LibraryPageType(KeyMenuType.root);
  static readonly arpeggio = new LibraryPageType(KeyMenuType.root);
  static readonly scale = new LibraryPageType(KeyMenuType.tonic);
  static readonly progression = new LibraryPageType(KeyMenuType.key);
  static readonly values = enumerate('LibraryPageType', LibraryPageType);

  private constructor(readonly keyMenuType: KeyMenuType) {
    super();
  }
}
