/** What the voicing kinds and the fingering systems of scales and arpeggios share: each has positions. */

import type { AppLocalizations } from '../../l10n/app_localizations';
import type { FormatterKey, TextKey } from '../../l10n/text_key';
import type { MusicNote } from '../notes/music_note';
import { SortableEnumeration, type SubtitleOptions } from '../sortable_enum';

/** How the lists of the library name the positions of a system; without a text they show the bare name. */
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

  /** A menu names the system above its positions, so there the bare name is enough. */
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
