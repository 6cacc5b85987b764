import { type FretLists, lowestFretOf } from '../neck/frets';
import { MusicNote } from '../notes/music_note';
import type { SortableEnum } from '../sortable_enum';
import { CAGEDScalePosition, type ScalePositionType, type ScaleSystemType } from './scale_system_type';
import type { ScaleType, SubScaleType } from './scale_type';

/** Scale in one key at one position on the neck. */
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

  /** Returns the shape of a scale at a position, or undefined if the scale can't be played there. */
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

  /** Number by which scale lists are sorted: by system (such as CAGED), then by scale, then by lowest fret. */
  get rank(): number {
    return this.system.index * 100_000 + this.subScaleType.rank * 100 + this.lowestFret;
  }
}

/** Group of scales that is a section or a row in the scale list, such as a scale family or a position. */
export interface ScaleGroup extends SortableEnum {
  matchesScale(scale: ScalePosition): boolean;
}
