import type { AppLocalizations } from '../../l10n/app_localizations';
import type { TextKey } from '../../l10n/text_key';
import type { ChordProgression } from './chord_progression';
import type { ProgressionBaseScale } from './progression_base_scale';
import type { ProgressionCategory } from './progression_category';
import type { ProgressionGenre } from './progression_genre';

/** Entry of the progression library: a name such as "12 Bar Blues", and all progressions with this name. */
export class ChordProgressionVariant {
  constructor(
    private readonly nameKey: TextKey,
    readonly baseScale: ProgressionBaseScale,
    readonly genre: ProgressionGenre,
    readonly category: ProgressionCategory,
    readonly progressions: ReadonlySet<ChordProgression>,
  ) {}

  name(texts: AppLocalizations): string {
    return texts[this.nameKey];
  }

  /**
   * Returns the name of this library entry with its scale: "Suspended Cadences (Minor)". Omits the scale if it is major
   * or if the name already contains it.
   */
  title(texts: AppLocalizations): string {
    const name = this.name(texts);
    const scale = this.baseScale.str(texts);
    const omitsScale = this.baseScale.memberName === 'major' || lettersOf(name).includes(lettersOf(scale));
    return omitsScale ? name : texts.progressionInScale(name, this.baseScale);
  }
}

/** Returns a text in lower case and without soft hyphens, so that names can be compared. */
const lettersOf = (text: string) => text.replaceAll('\u00ad', '').toLowerCase();
