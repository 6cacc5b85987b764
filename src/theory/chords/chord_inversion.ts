import type { AppLocalizations } from '../../l10n/app_localizations';
import type { TextKey } from '../../l10n/text_key';
import { enumerate } from '../../utils/enumeration';
import { commonValue } from '../../utils/sets';
import type { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';
import { SortableEnumeration, type SubtitleOptions } from '../sortable_enum';

/** A chord type as far as names go. */
interface NamedChord {
  readonly intervals: ReadonlySet<ChordInterval>;
  title(texts: AppLocalizations, key: MusicNote): string;
}

/** Names of chord types and inversions tell what all the chords listed under them have in common. */
export interface ChordNameOptions extends SubtitleOptions {
  chords?: readonly { readonly subChordType: NamedChord; readonly inversion: ChordInversion }[];
}

/** Which tone of a chord is the lowest: the index counts along the chord's intervals. */
export class ChordInversion extends SortableEnumeration {
  static readonly root = new ChordInversion('enumChordInversionRoot');
  static readonly first = new ChordInversion('enumChordInversionFirst', 'enumChordInversionFirstExt');
  static readonly second = new ChordInversion('enumChordInversionSecond', 'enumChordInversionSecondExt');
  static readonly third = new ChordInversion('enumChordInversionThird', 'enumChordInversionThirdExt');
  static readonly fourth = new ChordInversion('enumChordInversionFourth', 'enumChordInversionFourthExt');
  static readonly fifth = new ChordInversion('enumChordInversionFifth', 'enumChordInversionFifthExt');
  static readonly values = enumerate('ChordInversion', ChordInversion);

  private constructor(
    textKey: TextKey,
    private readonly ordinalKey?: TextKey,
  ) {
    super(textKey);
  }

  /** The ordinal in short: "1st"; nothing for the root position. */
  ext(texts: AppLocalizations): string {
    return this.ordinalKey ? texts[this.ordinalKey] : '';
  }

  /** The chord's name with its bass note: Amaj7/C♯. The chord must have a tone for this inversion. */
  chordName(texts: AppLocalizations, key: MusicNote, chord: NamedChord): string {
    const name = chord.title(texts, key);
    const bass = [...chord.intervals][this.index];
    return this === ChordInversion.root || !bass ? name : `${name}/${bass.theoreticalNoteName(key)}`;
  }

  /** The name with the ordinal written out: "First inversion". */
  titleRich(texts: AppLocalizations): string {
    return this === ChordInversion.root ? this.str(texts) : texts.enumChordInversionTitle(this.str(texts));
  }

  override title(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string {
    return this.commonChordName(texts, key, options) ?? this.named(texts, texts.enumChordInversionTitle);
  }

  override subtitle(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string {
    return this.commonChordName(texts, key, options) ?? this.named(texts, texts.enumChordInversionSubtitle);
  }

  matchesChord({ inversion }: { inversion: ChordInversion }): boolean {
    return inversion === this;
  }

  private commonChordName(
    texts: AppLocalizations,
    key: MusicNote,
    { chords = [] }: ChordNameOptions = {},
  ): string | undefined {
    const type = commonValue(chords.map(({ subChordType }) => subChordType));
    return type && this.chordName(texts, key, type);
  }

  private named(texts: AppLocalizations, formatter: (ordinal: string) => string): string {
    return this === ChordInversion.root ? this.str(texts) : formatter(this.ext(texts));
  }
}
