import { Enumeration, enumerate } from '../../utils/enumeration';
import { ChordInterval } from '../notes/chord_interval';
import { MusicNote } from '../notes/music_note';

/** Returns the note at a fret of a string. The name can have a sharp, but never a flat. */
export function noteAt(string: number, fret: number): MusicNote {
  return MusicNote.aboveA(fret - MusicNote.a.fret(string));
}

interface HintedDot {
  rootKey: MusicNote;
  string: number;
  fret: number;
  intervals: Iterable<ChordInterval>;
  /** True if the dot is the lowest root in the diagram, or has the same pitch as this root. */
  mainRoot: boolean;
}

/**
 * Condition that decides which dots of a fretboard diagram show their text. Quizzes and exercises hide some of the
 * texts.
 */
export class DiagramHintCondition extends Enumeration {
  static readonly always = new DiagramHintCondition(() => true);
  static readonly never = new DiagramHintCondition(() => false);
  static readonly matchInterval = new DiagramHintCondition(
    ({ rootKey, string, fret, intervals }) =>
      ChordInterval.value(rootKey, noteAt(string, fret), intervals) !== ChordInterval.unknown,
  );
  static readonly mainRoot = new DiagramHintCondition(({ mainRoot }) => mainRoot);
  static readonly openString = new DiagramHintCondition(({ fret }) => fret === 0);
  static readonly lowestString = new DiagramHintCondition(({ string }) => string === 0);
  static readonly lowest2String = new DiagramHintCondition(({ string }) => string <= 1);

  static readonly values = enumerate('DiagramHintCondition', DiagramHintCondition);

  private constructor(readonly isValid: (dot: HintedDot) => boolean) {
    super();
  }
}
