import { type FretLists, lowestFretOf } from '../neck/frets';
import { MusicNote } from '../notes/music_note';
import type { SortableEnum } from '../sortable_enum';
import { CAGEDScalePosition, type ScalePositionType, type ScaleSystemType } from './scale_system_type';
import type { ScaleType, SubScaleType } from './scale_type';

/** A scale in one key at one place on the neck. */
export class ScalePosition {
  readonly lowestFret: number;

  constructor(
    readonly frets: FretLists,
    readonly scaleType: ScaleType,
    readonly subScaleType: SubScaleType,
    readonly system: ScaleSystemType,
    readonly position: ScalePositionType,
  ) {
    this.lowestFret = lowestFretOf(frets);
  }

  /** Lays the scale out at a position. Nothing when it has no shape there. */
  static generate(
    scale: SubScaleType,
    {
      key = MusicNote.a,
      pos = CAGEDScalePosition.ePosition,
    }: { key?: MusicNote; pos?: ScalePositionType } = {},
  ): ScalePosition | undefined {
    const frets = pos.frets(scale.intervals, key);
    return frets && new ScalePosition(frets, scale.family, scale, pos.system, pos);
  }

  /** The order in the scale list: by system, then scale, then the place on the neck. */
  get rank(): number {
    return this.system.index * 100_000 + this.subScaleType.rank * 100 + this.lowestFret;
  }
}

/** A value that positions of the scale library have in common: the library divides its list by them. */
export interface ScaleGroup extends SortableEnum {
  matchesScale(scale: ScalePosition): boolean;
}
