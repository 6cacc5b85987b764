/** What the library lists, groups, filters and sorts has in common, and the levels it can be grouped by. */

import type { AppLocalizations } from '../l10n/app_localizations';
import type { ArpeggioPosition } from '../types/arpeggio_position';
import type { ChordVariant } from '../types/chord_variant';
import type { ScalePosition } from '../types/scale_position';
import { enumerate } from '../utils/enumeration';
import type { MusicNote } from './music_note';
import { NamedEnumeration } from './named_enumeration';

export interface TitleOptions {
  /** The chords that stand under the heading. */
  chords?: readonly ChordVariant[];
}

export interface SubtitleOptions extends TitleOptions {
  /** The value that the section above the row stands for. */
  primary?: SortableEnum;
  /** Whether the text is for a menu, where its parent's name stands above it. */
  isMenu?: boolean;
}

export interface SortableEnum {
  /** The place among the values of its kind. */
  readonly rank: number;
  /** The name. */
  str(texts: AppLocalizations): string;
  /** The heading of a section of the library's lists. */
  title(texts: AppLocalizations, key: MusicNote, options?: TitleOptions): string;
  /** The label of a row of the library's lists. */
  subtitle(texts: AppLocalizations, key: MusicNote, options?: SubtitleOptions): string;
}

/** A value that can hold chords of the library's chord list. */
export interface ChordGroup extends SortableEnum {
  matchesChord(chord: ChordVariant): boolean;
}

/** A value that can hold positions of the library's arpeggio list. */
export interface ArpeggioGroup extends SortableEnum {
  matchesArpeggio(arpeggio: ArpeggioPosition): boolean;
}

/** A value that can hold positions of the library's scale list. */
export interface ScaleGroup extends SortableEnum {
  matchesScale(scale: ScalePosition): boolean;
}

/** An enumeration that ranks in the order of its members and shows one text everywhere, unless it says otherwise. */
export abstract class SortableEnumeration extends NamedEnumeration implements SortableEnum {
  get rank(): number {
    return this.index;
  }

  title(texts: AppLocalizations, _key: MusicNote, _options?: TitleOptions): string {
    return this.str(texts);
  }

  subtitle(texts: AppLocalizations, _key: MusicNote, _options?: SubtitleOptions): string {
    return this.str(texts);
  }
}

/** A level by which a list of the library is divided into sections or rows. */
export abstract class LibraryGroupBy extends NamedEnumeration {}

export class ChordGroupBy extends LibraryGroupBy {
  static readonly type = new ChordGroupBy('enumGroupByType');
  static readonly subType = new ChordGroupBy('enumGroupBySubtype');
  static readonly inversion = new ChordGroupBy('enumGroupByInversion');
  static readonly voicing = new ChordGroupBy('enumGroupByVoicing');
  static readonly position = new ChordGroupBy('enumGroupByPosition');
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
