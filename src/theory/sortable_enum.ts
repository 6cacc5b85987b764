/** Base of the enumerations that the library shows in lists and menus, such as chord types and positions. */

import type { AppLocalizations } from '../l10n/app_localizations';
import type { Name } from '../l10n/name';
import { NamedEnumeration } from '../l10n/named_enumeration';
import type { MusicNote } from './notes/music_note';

export interface SubtitleOptions {
  /** True for a text in a menu. A menu already shows the group's name above, so the text omits it. */
  isMenu?: boolean;
}

export interface SortableEnum extends Name {
  /** Number that library lists sort by. Lower ranks come first. */
  readonly rank: number;
  str(texts: AppLocalizations): string;
  /** Text for the heading of a section in a library list. */
  title(texts: AppLocalizations, key: MusicNote): string;
  /** Text for the label of a row in a library list. */
  subtitle(texts: AppLocalizations, key: MusicNote, options?: SubtitleOptions): string;
}

/**
 * Enumeration whose members are ranked in their declared order. Headings, rows and menus all show the member's name,
 * unless a subclass overrides the methods.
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
