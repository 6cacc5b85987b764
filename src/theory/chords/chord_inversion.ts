import type { AppLocalizations } from '../../l10n/app_localizations';
import type { TextKey } from '../../l10n/text_key';
import { enumerate } from '../../utils/enumeration';
import type { MusicNote } from '../notes/music_note';
import {
  type ChordGroup,
  SortableEnumeration,
  type SubtitleOptions,
  type TitleOptions,
} from '../sortable_enum';
import type { ChordVariant } from './chord_variant';
import { SubChordType } from './sub_chord_type';

/** Which tone of a chord is the lowest: the index counts along the chord's intervals. */
export class ChordInversion extends SortableEnumeration implements ChordGroup {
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
  chordName(texts: AppLocalizations, key: MusicNote, type: SubChordType): string {
    const chord = type.subtitle(texts, key);
    const bass = [...type.intervals][this.index];
    return this === ChordInversion.root || !bass ? chord : `${chord}/${bass.theoreticalNoteName(key)}`;
  }

  /** The name with the ordinal written out: "First inversion". */
  titleRich(texts: AppLocalizations): string {
    return this === ChordInversion.root ? this.str(texts) : texts.enumChordInversionTitle(this.str(texts));
  }

  override title(texts: AppLocalizations, key: MusicNote, { chords }: TitleOptions = {}): string {
    return (
      this.sharedChordName(texts, key, chords) ??
      (this === ChordInversion.root ? this.str(texts) : texts.enumChordInversionTitle(this.ext(texts)))
    );
  }

  override subtitle(
    texts: AppLocalizations,
    key: MusicNote,
    { chords, primary }: SubtitleOptions = {},
  ): string {
    if (SubChordType.includes(primary)) return this.chordName(texts, key, primary);
    return (
      this.sharedChordName(texts, key, chords) ??
      (this === ChordInversion.root ? this.str(texts) : texts.enumChordInversionSubtitle(this.ext(texts)))
    );
  }

  matchesChord(chord: ChordVariant): boolean {
    return chord.inversion === this;
  }

  /** The chord's name, where all the chords listed are of one type. */
  private sharedChordName(
    texts: AppLocalizations,
    key: MusicNote,
    chords: readonly ChordVariant[] = [],
  ): string | undefined {
    const type = chords[0]?.subChordType;
    if (!type || chords.some(chord => chord.subChordType !== type)) return undefined;
    return this.chordName(texts, key, type);
  }
}
