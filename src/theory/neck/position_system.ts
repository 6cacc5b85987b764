/** Base classes for systems that divide the neck into positions, such as the CAGED system. */

import type { AppLocalizations } from '../../l10n/app_localizations';
import type { FormatterKey, TextKey } from '../../l10n/text_key';
import type { MusicNote } from '../notes/music_note';
import { SortableEnumeration, type SubtitleOptions } from '../sortable_enum';

/** Texts for long names of positions, such as "2 Octaves - A string". Without them, the name is "A string". */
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

  /**
   * Returns the name of the position. The name includes the system, such as CAGED, except in menus, which show the
   * system as a heading.
   */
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
