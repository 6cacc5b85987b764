/*
 * Lists the properties by which the chord, arpeggio and scale lists can be grouped. Each list has
 * its own class, so that a stored level is accepted only if it belongs to that list: 'system' is
 * valid for arpeggios and scales, but not for chords. The sort settings store the member name,
 * such as 'subType', so renaming a member makes stored settings unreadable.
 */
import { NamedEnumeration } from '../l10n/named_enumeration';
import { enumerate } from '../utils/enumeration';

/** Property by which a library list is grouped into sections or rows, such as the chord type. */
export abstract class LibraryGroupBy extends NamedEnumeration {}

export class ChordGroupBy extends LibraryGroupBy {
  static readonly type = new ChordGroupBy('enumGroupByType');
  static readonly subType = new ChordGroupBy('enumGroupBySubtype');
  static readonly inversion = new ChordGroupBy('enumGroupByInversion');
  static readonly voicing = new ChordGroupBy('enumGroupByVoicing');
  static readonly position = new ChordGroupBy('enumGroupByPosition');
  /**
   * Must stay below the members: static fields are initialized from top to bottom, and later ones
   * would not exist yet.
   */
  static readonly values = enumerate('ChordGroupBy', ChordGroupBy);
}

export class ArpeggioGroupBy extends LibraryGroupBy {
  static readonly type = new ArpeggioGroupBy('enumGroupByType');
  static readonly subType = new ArpeggioGroupBy('enumGroupBySubtype');
  static readonly system = new ArpeggioGroupBy('enumGroupBySystem');
  static readonly position = new ArpeggioGroupBy('enumGroupByPosition');
  static readonly values = enumerate('ArpeggioGroupBy', ArpeggioGroupBy);
}

export class ScaleGroupBy extends LibraryGroupBy {
  static readonly category = new ScaleGroupBy('enumGroupByCategory');
  static readonly scale = new ScaleGroupBy('enumGroupByScale');
  static readonly system = new ScaleGroupBy('enumGroupBySystem');
  static readonly position = new ScaleGroupBy('enumGroupByPosition');
  static readonly values = enumerate('ScaleGroupBy', ScaleGroupBy);
}
