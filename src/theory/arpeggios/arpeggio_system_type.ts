import type { TextKey } from '../../l10n/text_key';
import { enumerate } from '../../utils/enumeration';
import { CAGEDPosition, NotesGenerator } from '../neck/notes_generator';
import { PositionSystem, SystemPosition } from '../neck/position_system';
import type { ChordInterval } from '../notes/chord_interval';
import type { MusicNote } from '../notes/music_note';

/** Position on the neck where an arpeggio can be played, such as the "E position". */
export abstract class ArpeggioPositionType extends SystemPosition {
  declare readonly system: ArpeggioSystemType;

  /** Returns the frets on each string, or undefined if the arpeggio can't be played at this position. */
  abstract frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): number[][] | undefined;

  matchesArpeggio({ position }: { position: ArpeggioPositionType }): boolean {
    return position === this;
  }
}

export class CAGEDArpeggioPosition extends ArpeggioPositionType {
  static readonly cPosition = new CAGEDArpeggioPosition('enumCPosition', CAGEDPosition.c);
  static readonly aPosition = new CAGEDArpeggioPosition('enumAPosition', CAGEDPosition.a);
  static readonly gPosition = new CAGEDArpeggioPosition('enumGPosition', CAGEDPosition.g);
  static readonly ePosition = new CAGEDArpeggioPosition('enumEPosition', CAGEDPosition.e);
  static readonly dPosition = new CAGEDArpeggioPosition('enumDPosition', CAGEDPosition.d);
  static readonly values = enumerate('CAGEDArpeggioPosition', CAGEDArpeggioPosition);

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
 * Positions for one octave of an arpeggio. The index of a position is the string of the first note: 0 is the low E
 * string.
 */
export class OneOctaveArpeggioPosition extends ArpeggioPositionType {
  static readonly eStringPosition = new OneOctaveArpeggioPosition('enumEString');
  static readonly aStringPosition = new OneOctaveArpeggioPosition('enumAString');
  static readonly dStringPosition = new OneOctaveArpeggioPosition('enumDString');
  static readonly gStringPosition = new OneOctaveArpeggioPosition('enumGString');
  static readonly values = enumerate('OneOctaveArpeggioPosition', OneOctaveArpeggioPosition);

  frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): number[][] | undefined {
    return NotesGenerator.generateOctavesArpeggio(this.index, intervals, key, true);
  }
}

/**
 * Positions for two octaves of an arpeggio. The index of a position is the string of the first note: 0 is the low E
 * string.
 */
export class TwoOctavesArpeggioPosition extends ArpeggioPositionType {
  static readonly eStringPosition = new TwoOctavesArpeggioPosition('enumEString');
  static readonly aStringPosition = new TwoOctavesArpeggioPosition('enumAString');
  static readonly dStringPosition = new TwoOctavesArpeggioPosition('enumDString');
  static readonly gStringPosition = new TwoOctavesArpeggioPosition('enumGString');
  static readonly values = enumerate('TwoOctavesArpeggioPosition', TwoOctavesArpeggioPosition);

  frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): number[][] | undefined {
    return NotesGenerator.generateOctavesArpeggio(this.index, intervals, key, false);
  }
}

export class FullArpeggioPosition extends ArpeggioPositionType {
  static readonly full = new FullArpeggioPosition('enumFull');
  static readonly values = enumerate('FullArpeggioPosition', FullArpeggioPosition);

  frets(intervals: ReadonlySet<ChordInterval>, key: MusicNote): number[][] {
    return NotesGenerator.generateFull(intervals, key);
  }
}

/** Systems that divide the neck into positions for arpeggios, such as CAGED or two octaves. */
export class ArpeggioSystemType extends PositionSystem<ArpeggioPositionType> {
  static readonly caged = new ArpeggioSystemType('enumCAGED', CAGEDArpeggioPosition.values);
  static readonly oneOctave = new ArpeggioSystemType('enumOneOctave', OneOctaveArpeggioPosition.values, {
    title: 'enumOneOctavePositionTitle',
    subtitle: 'enumOneOctavePositionSubtitle',
  });
  static readonly twoOctaves = new ArpeggioSystemType('enumTwoOctaves', TwoOctavesArpeggioPosition.values, {
    title: 'enumTwoOctavesPositionTitle',
    subtitle: 'enumTwoOctavesPositionSubtitle',
  });
  static readonly full = new ArpeggioSystemType('enumFull', FullArpeggioPosition.values);
  static readonly values = enumerate('ArpeggioSystemType', ArpeggioSystemType);
  /** All arpeggio positions, such as the C position of the CAGED system. */
  static readonly all = ArpeggioSystemType.values.flatMap(system => system.positions);

  matchesArpeggio({ system }: { system: ArpeggioSystemType }): boolean {
    return system === this;
  }
}
