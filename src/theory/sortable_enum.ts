/** What the library lists, groups, filters and sorts has in common. */

import type { AppLocalizations } from '../l10n/app_localizations';
import type { Name } from '../l10n/name';
import { NamedEnumeration } from '../l10n/named_enumeration';
import type { MusicNote } from './notes/music_note';

export interface SubtitleOptions {
  /** Whether the text is for a menu, where its parent's name stands above it. */
  isMenu?: boolean;
}

export interface SortableEnum extends Name {
  /** The place among the values of its kind. */
  readonly rank: number;
  /** The name. */
  str(texts: AppLocalizations): string;
  /** The heading of a section of the library's lists. */
  title(texts: AppLocalizations, key: MusicNote): string;
  /** The label of a row of the library's lists. */
  subtitle(texts: AppLocalizations, key: MusicNote, options?: SubtitleOptions): string;
}

/** An enumeration that ranks in the order of its members and shows one text everywhere, unless it says otherwise. */
export abstract class SortableEnumeration extends NamedEnumeration implements SortableEnum {
  get rank(): number {
    return this.index;
  }

  title(texts: AppLocalizations, _key: MusicNote): string {
    return this.str(texts);
  }

  subtitle(texts: AppLocalizations, _key: MusicNote, _options?: SubtitleOptions): string {
    return this.str(texts);
  }
}
