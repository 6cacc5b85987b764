import type { ChordInversion } from '../theory/chords/chord_inversion';
import type { SubChordType } from '../theory/chords/chord_type';
import type { ChordVariant } from '../theory/chords/chord_variant';
import type { ChordVoicing } from '../theory/chords/chord_voicing';
import type { ChordPositionType } from '../theory/chords/chord_voicing_type';
import { gripPenalty, mainGrip } from '../theory/chords/grip';
import type { MusicNote } from '../theory/notes/music_note';
import type { ChordProgression } from '../theory/progressions/chord_progression';
import type { ProgressionElementQuality } from '../theory/progressions/progression_element_quality';
import { groupBy } from '../utils/group_by';
import { type JsonObject, readBoolean, readInteger, readObject, readOptional } from '../utils/json';
import { randomSeed, seededRandomInteger } from '../utils/random';
import { setEquals } from '../utils/sets';
import { chordPositionsFromJson, chordPositionsToJson } from './type_sets_json';

/** Library chords that can be used in a progression, by quality (such as "minor 7") and inversion. */
export type ReferenceVoicings = ReadonlyMap<
  ProgressionElementQuality,
  ReadonlyMap<ChordInversion, readonly ChordVariant[]>
>;

/** Voicing together with its chord type. */
export type VoicedChord = readonly [SubChordType, ChordVoicing];

/** Settings for the chord diagrams in the progression list. */
export class ProgressionVoicingsPreferences {
  constructor(
    /** True if the progression list shows a diagram for each chord. */
    readonly show: boolean,
    /** True if a chord can be replaced by richer chord types of the same quality, such as G7 by G9. */
    readonly allowCompatible: boolean,
    /** Fret near which the chords are played. Not used for random voicings. */
    readonly fret: number | undefined,
    /** Seed for random voicings. If undefined, the voicings nearest to `fret` are used. */
    readonly seed: number | undefined,
    /** Positions on the neck at which the chords are played. */
    readonly voicings: ReadonlySet<ChordPositionType>,
  ) {}

  /** Creates settings with which the progression list shows a diagram with a random voicing for each chord. */
  static random(
    allowCompatible: boolean,
    voicings: ReadonlySet<ChordPositionType>,
  ): ProgressionVoicingsPreferences {
    return new ProgressionVoicingsPreferences(true, allowCompatible, undefined, randomSeed(), voicings);
  }

  /**
   * Copies the settings for chord diagrams and changes some of them. `random: true` selects new random voicings,
   * `random: false` selects the voicings that are nearest to the fret chosen by the learner.
   */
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

  /** Selects a voicing for each chord of a progression, and transposes the voicing to the root of the chord. */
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

  /** Returns the chords at the selected positions. If no chord has a selected position, returns all chords. */
  private atWantedPositions(variants: readonly ChordVariant[]): readonly ChordVariant[] {
    const wanted = variants.filter(({ position }) => this.voicings.has(position));
    return wanted.length ? wanted : variants;
  }

  /** Returns the chord that is played nearest to the preferred fret. */
  private nearest(chords: readonly VoicedChord[]): VoicedChord {
    const { fret = 0 } = this;
    const known = [...groupBy(chords, ([type]) => type).values()].map(grips =>
      lastWithLeast(grips, ([, voicing]) => gripPenalty(fret, voicing)),
    );
    return lastWithLeast(known, ([, { lowestFret }]) => Math.abs(lowestFret - fret));
  }
}

function lastWithLeast<T>(items: readonly T[], measure: (item: T) => number): T {
  const measures = items.map(measure);
  return items[measures.lastIndexOf(Math.min(...measures))] as T;
}
