import type { ChordInversion } from '../theory/chords/chord_inversion';
import type { SubChordType } from '../theory/chords/chord_type';
import type { ChordVariant } from '../theory/chords/chord_variant';
import type { ChordVoicing } from '../theory/chords/chord_voicing';
import type { ChordPositionType } from '../theory/chords/chord_voicing_type';
import { gripDistance, mainGrip } from '../theory/chords/grip';
import type { MusicNote } from '../theory/notes/music_note';
import type { ChordProgression } from '../theory/progressions/chord_progression';
import type { ProgressionElementQuality } from '../theory/progressions/progression_element_quality';
import { groupBy } from '../utils/group_by';
import { type JsonObject, readBoolean, readInteger, readObject, readOptional } from '../utils/json';
import { randomSeed, seededRandomInteger } from '../utils/random';
import { setEquals } from '../utils/sets';
import { chordPositionsFromJson, chordPositionsToJson } from './type_sets_json';

/** The chords of the library that can stand for each quality and inversion. */
export type ReferenceVoicings = ReadonlyMap<
  ProgressionElementQuality,
  ReadonlyMap<ChordInversion, readonly ChordVariant[]>
>;

/** A voicing and the chord that it sounds. */
export type VoicedChord = readonly [SubChordType, ChordVoicing];

/** How the progression list voices its chords. */
export class ProgressionVoicingsPreferences {
  constructor(
    /** Whether diagrams are drawn under the chords. */
    readonly show: boolean,
    /** Whether a chord may be voiced as any type that its quality admits, not only as the first. */
    readonly allowCompatible: boolean,
    /** Without a seed the voicing nearest to this fret is taken. */
    readonly fret: number | undefined,
    /** With a seed voicings are picked at random. */
    readonly seed: number | undefined,
    readonly voicings: ReadonlySet<ChordPositionType>,
  ) {}

  /** Diagrams with voicings picked at random. */
  static random(
    allowCompatible: boolean,
    voicings: ReadonlySet<ChordPositionType>,
  ): ProgressionVoicingsPreferences {
    return new ProgressionVoicingsPreferences(true, allowCompatible, undefined, randomSeed(), voicings);
  }

  /** A changed copy with a set of its own. `random` draws a new seed or removes it. */
  static from(
    source: ProgressionVoicingsPreferences,
    {
      allowCompatible = source.allowCompatible,
      fret = source.fret,
      random,
      show = source.show,
      voicings = source.voicings,
    }: {
      allowCompatible?: boolean | undefined;
      fret?: number | undefined;
      random?: boolean | undefined;
      show?: boolean | undefined;
      voicings?: ReadonlySet<ChordPositionType> | undefined;
    } = {},
  ): ProgressionVoicingsPreferences {
    const seed = random === undefined ? source.seed : random ? randomSeed() : undefined;
    return new ProgressionVoicingsPreferences(show, allowCompatible, fret, seed, new Set(voicings));
  }

  static fromJson(json: unknown): ProgressionVoicingsPreferences {
    const { show, allowCompatible, fret, seed, voicings } = readObject(json);
    return new ProgressionVoicingsPreferences(
      readBoolean(show),
      readBoolean(allowCompatible),
      readOptional(fret, readInteger),
      readOptional(seed, readInteger),
      chordPositionsFromJson(readObject(voicings)),
    );
  }

  toJson(): JsonObject {
    return {
      show: this.show,
      allowCompatible: this.allowCompatible,
      fret: this.fret ?? null,
      seed: this.seed ?? null,
      voicings: chordPositionsToJson(this.voicings),
    };
  }

  equals(other: unknown): boolean {
    return (
      other instanceof ProgressionVoicingsPreferences &&
      other.show === this.show &&
      other.allowCompatible === this.allowCompatible &&
      other.fret === this.fret &&
      other.seed === this.seed &&
      setEquals(other.voicings, this.voicings)
    );
  }

  /** One voicing for each chord of a progression, moved to the chord's root. */
  generateVoicings(
    progression: ChordProgression,
    referenceVoicings: ReferenceVoicings,
    roots: readonly MusicNote[],
  ): VoicedChord[] {
    const random =
      this.seed === undefined ? undefined : seededRandomInteger(this.seed & progression.runNumber);
    return progression.elements.map(({ quality, inversion }, index) => {
      const variants = referenceVoicings.get(quality)?.get(inversion);
      const root = roots[index];
      if (!variants?.length || !root) throw new RangeError(`No voicing for ${quality} in ${inversion}`);
      const chords = this.atWantedPositions(variants);
      if (!random)
        return this.nearest(
          chords.map(({ subChordType, voicings }) => [subChordType, mainGrip(voicings, root)]),
        );
      const all = chords.flatMap(({ subChordType, voicings }) =>
        voicings.map(voicing => [subChordType, voicing] as const),
      );
      const [type, voicing] = all[random(all.length)] as VoicedChord;
      return [type, voicing.translated(root)];
    });
  }

  /** Or anywhere, when there are none. */
  private atWantedPositions(variants: readonly ChordVariant[]): readonly ChordVariant[] {
    const wanted = variants.filter(({ position }) => this.voicings.has(position));
    return wanted.length ? wanted : variants;
  }

  /** Of each chord type the grip that players know near the wanted fret, and of those the one that begins nearest to it. */
  private nearest(chords: readonly VoicedChord[]): VoicedChord {
    const { fret = 0 } = this;
    const known = [...groupBy(chords, ([type]) => type).values()].map(grips =>
      lastWithLeast(grips, ([, voicing]) => gripDistance(fret, voicing)),
    );
    return lastWithLeast(known, ([, { lowestFret }]) => Math.abs(lowestFret - fret));
  }
}

function lastWithLeast<T>(items: readonly T[], measure: (item: T) => number): T {
  const measures = items.map(measure);
  return items[measures.lastIndexOf(Math.min(...measures))] as T;
}
