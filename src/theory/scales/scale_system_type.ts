import type { TextKey } from '../../l10n/text_key';
import { enumerate } from '../../utils/enumeration';
import { CAGEDPosition, NotesGenerator } from '../neck/notes_generator';
import { PositionSystem, SystemPosition } from '../neck/position_system';
import type { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';

/** Position on the neck where a scale can be played, such as the "E position". */
export abstract class ScalePositionType extends SystemPosition {
  declare readonly system: ScaleSystemType;

  /** Returns the frets on each string, or undefined if the scale can't be played at this position. */
  abstract frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): number[][] | undefined;

  matchesScale({ position }: { position: ScalePositionType }): boolean {
    return position === this;
  }
}

export class CAGEDScalePosition extends ScalePositionType {
  static readonly cPosition = new CAGEDScalePosition('enumCPosition', CAGEDPosition.c);
  static readonly aPosition = new CAGEDScalePosition('enumAPosition', CAGEDPosition.a);
  static readonly gPosition = new CAGEDScalePosition('enumGPosition', CAGEDPosition.g);
  static readonly ePosition = new CAGEDScalePosition('enumEPosition', CAGEDPosition.e);
  static readonly dPosition = new CAGEDScalePosition('enumDPosition', CAGEDPosition.d);
  static readonly values = enumerate('CAGEDScalePosition', CAGEDScalePosition);

  private constructor(
    textKey: TextKey,
    readonly cagedPosition: CAGEDPosition,
  ) {
    super(textKey);
  }

  frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): number[][] {
    return NotesGenerator.generateCAGED(this.cagedPosition, intervals, key);
  }
}

/**
 * Positions with three notes on every string. The index of a position is the number of the first note: 0 for the
 * root, 1 for the second note of the scale.
 */
export class ThreeNPSScalePosition extends ScalePositionType {
  static readonly position1 = new ThreeNPSScalePosition('enumPosition1');
  static readonly position2 = new ThreeNPSScalePosition('enumPosition2');
  static readonly position3 = new ThreeNPSScalePosition('enumPosition3');
  static readonly position4 = new ThreeNPSScalePosition('enumPosition4');
  static readonly position5 = new ThreeNPSScalePosition('enumPosition5');
  static readonly position6 = new ThreeNPSScalePosition('enumPosition6');
  static readonly position7 = new ThreeNPSScalePosition('enumPosition7');
  static readonly values = enumerate('ThreeNPSScalePosition', ThreeNPSScalePosition);

  frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): number[][] | undefined {
    return intervals.size === 7 ? NotesGenerator.generate3NPS(this.index, intervals, key) : undefined;
  }
}

/**
 * Positions for one octave of a scale. The index of a position is the string of the first note: 0 is the low E
 * string.
 */
export class OneOctaveScalePosition extends ScalePositionType {
  static readonly eStringPosition = new OneOctaveScalePosition('enumEString');
  static readonly aStringPosition = new OneOctaveScalePosition('enumAString');
  static readonly dStringPosition = new OneOctaveScalePosition('enumDString');
  static readonly gStringPosition = new OneOctaveScalePosition('enumGString');
  static readonly values = enumerate('OneOctaveScalePosition', OneOctaveScalePosition);

  frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): number[][] {
    return NotesGenerator.generateOctavesScale(this.index, intervals, key, true);
  }
}

/**
 * Positions for two octaves of a scale. The index of a position is the string of the first note: 0 is the low E
 * string.
 */
export class TwoOctavesScalePosition extends ScalePositionType {
  static readonly eStringPosition = new TwoOctavesScalePosition('enumEString');
  static readonly aStringPosition = new TwoOctavesScalePosition('enumAString');
  static readonly values = enumerate('TwoOctavesScalePosition', TwoOctavesScalePosition);

  frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): number[][] {
    return NotesGenerator.generateOctavesScale(this.index, intervals, key, false);
  }
}

export class FullScalePosition extends ScalePositionType {
  static readonly full = new FullScalePosition('enumFull');
  static readonly values = enumerate('FullScalePosition', FullScalePosition);

  frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): number[][] {
    return NotesGenerator.generateFull(intervals, key);
  }
}

/** Systems that divide the neck into positions for scales, such as CAGED or three notes per string. */
export class ScaleSystemType extends PositionSystem<ScalePositionType> {
  static readonly caged = new ScaleSystemType('enumCAGED', CAGEDScalePosition.values);
  static readonly threeNPS = new ScaleSystemType('enumThreeNPS', ThreeNPSScalePosition.values);
  static readonly oneOctave = new ScaleSystemType('enumOneOctave', OneOctaveScalePosition.values, {
    title: 'enumOneOctavePositionTitle',
    subtitle: 'enumOneOctavePositionSubtitle',
  });
  static readonly twoOctaves = new ScaleSystemType('enumTwoOctaves', TwoOctavesScalePosition.values, {
    title: 'enumTwoOctavesPositionTitle',
    subtitle: 'enumTwoOctavesPositionSubtitle',
  });
  static readonly full = new ScaleSystemType('enumFull', FullScalePosition.values);
  static readonly values = enumerate('ScaleSystemType', ScaleSystemType);
  /** All positions of all systems, such as the five CAGED positions. */
  static readonly all = ScaleSystemType.values.flatMap(system => system.positions);

  matchesScale({ system }: { system: ScaleSystemType }): boolean {
    return system === this;
  }
}
