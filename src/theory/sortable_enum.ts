/** What the library lists, groups, filters and sorts has in common. */

import type { AppLocalizations } from '../l10n/app_localizations';
import { NamedEnumeration } from '../l10n/named_enumeration';
import type { ArpeggioPosition } from './arpeggios/arpeggio_position';
import type { ChordVariant } from './chords/chord_variant';
import type { MusicNote } from './notes/music_note';
import type { ScalePosition } from './scales/scale_position';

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
