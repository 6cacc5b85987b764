import type { AppLocalizations } from '../../l10n/app_localizations';
import { capitalizedName } from '../../l10n/name';
import { enumerate } from '../../utils/enumeration';
import { commonValue } from '../../utils/sets';
import type { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';
import { SortableEnumeration, type SubtitleOptions } from '../sortable_enum';

/** Properties of a chord type that are needed to name its inversions. */
interface NamedChord {
  readonly intervals: ReadonlySet<ChordInterval>;
  title(texts: AppLocalizations, key: MusicNote): string;
}

/**
 * Options for the name of a section or row in the chord library. If all its `chords` are Amaj7 in first inversion,
 * the name is "Amaj7/C♯".
 */
export interface ChordNameOptions extends SubtitleOptions {
  chords?: readonly { readonly subChordType: NamedChord; readonly inversion: ChordInversion }[];
}

/** Inversions of a chord. The index tells which chord tone is the bass note: 0 for the root, 1 for the third. */
export class ChordInversion extends SortableEnumeration {
  static readonly root = new ChordInversion();
  static readonly first = new ChordInversion();
  static readonly second = new ChordInversion();
  static readonly third = new ChordInversion();
  static readonly fourth = new ChordInversion();
  static readonly fifth = new ChordInversion();
  static readonly values = enumerate('ChordInversion', ChordInversion);

  private constructor() {
    super('enumChordInversionRoot');
  }

  /** Returns the name in the form that is used within a sentence: "root position", "first inversion". */
  override inSentence(texts: AppLocalizations): string {
    return this.index === 0 ? super.inSentence(texts) : texts.enumChordInversionTitle(this.index);
  }

  override str(texts: AppLocalizations): string {
    return capitalizedName(this, texts);
  }

  /** Returns the name of a chord in this inversion, including the bass note: "Amaj7/C♯" for the first inversion. */
  chordName(texts: AppLocalizations, key: MusicNote, chord: NamedChord): string {
    const name = chord.title(texts, key);
    const bass = [...chord.intervals][this.index];
    return this === ChordInversion.root || !bass ? name : `${name}/${bass.theoreticalNoteName(key)}`;
  }

  override title(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string {
    return this.commonChordName(texts, key, options) ?? this.str(texts);
  }

  override subtitle(texts: AppLocalizations, key: MusicNote, options?: ChordNameOptions): string {
    return this.commonChordName(texts, key, options) ?? this.shortName(texts);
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

  /** Returns an abbreviated name: "Root pos.", "1st inv." */
  private shortName(texts: AppLocalizations): string {
    return this.index === 0
      ? texts.enumChordInversionRootShort
      : texts.enumChordInversionSubtitle(this.index);
  }
}
