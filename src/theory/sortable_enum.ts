/** Base of the enumerations that the library shows in lists and menus, such as chord types and positions. */

import type { AppLocalizations } from '../l10n/app_localizations';
import type { Name } from '../l10n/name';
import { NamedEnumeration } from '../l10n/named_enumeration';
import type { MusicNote } from './notes/music_note';

export interface SubtitleOptions {
  /** True for the text of a menu item. The menu already shows the name of the group, so the text omits that name. */
  isMenu?: boolean;
}

export interface SortableEnum extends Name {
  /** Number by which library lists are sorted, lowest first. */
  readonly rank: number;
  str(texts: AppLocalizations): string;
  /** Returns the heading of a section in a library list. */
  title(texts: AppLocalizations, key: MusicNote): string;
  /** Returns the label of a row in a library list, or of an item in a menu. */
  subtitle(texts: AppLocalizations, key: MusicNote, options?: SubtitleOptions): string;
}

/**
 * Enumeration of options in the library, such as chord types. By default, options are sorted in the order of their
 * declaration, and have the same name in headings, rows and menus.
 */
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
