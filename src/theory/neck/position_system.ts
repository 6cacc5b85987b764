/**
 * Base of everything that divides the neck into positions: kinds of chord voicings, and systems for scales and
 * arpeggios.
 */

import type { AppLocalizations } from '../../l10n/app_localizations';
import type { FormatterKey, TextKey } from '../../l10n/text_key';
import type { MusicNote } from '../notes/music_note';
import { SortableEnumeration, type SubtitleOptions } from '../sortable_enum';

/**
 * Texts that name a position together with its system, such as "2 Octaves - A string". Without them, library lists
 * show only the name of the position.
 */
export interface PositionTexts {
  title?: FormatterKey;
  subtitle?: FormatterKey;
}

export abstract class PositionSystem<Position extends SystemPosition> extends SortableEnumeration {
  protected constructor(
    textKey: TextKey,
    readonly positions: readonly Position[],
    readonly positionTexts: PositionTexts = {},
  ) {
    super(textKey);
    for (const position of positions) Object.assign(position, { system: this });
  }
}

export abstract class SystemPosition extends SortableEnumeration {
  declare readonly system: PositionSystem<SystemPosition>;

  override get rank(): number {
    return 100 * this.system.index + this.index;
  }

  override title(texts: AppLocalizations, _key: MusicNote): string {
    return this.named(texts, this.system.positionTexts.title);
  }

  /** Menus list positions under the name of their system, so the position's own name is enough there. */
  override subtitle(
    texts: AppLocalizations,
    _key: MusicNote,
    { isMenu = false }: SubtitleOptions = {},
  ): string {
    return this.named(texts, isMenu ? undefined : this.system.positionTexts.subtitle);
  }

  private named(texts: AppLocalizations, formatter: FormatterKey | undefined): string {
    return formatter ? texts[formatter](this) : this.str(texts);
  }
}
