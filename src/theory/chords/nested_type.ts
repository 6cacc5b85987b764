import { setEquals } from '../../utils/sets';
import { ChordInterval } from '../notes/chord_interval';
import { AnyChordType } from './any_chord_type';
import { ChordType, type SubChordType } from './chord_type';

/**
 * Returns the smaller chord that a chord contains from one of its tones upwards: the tones of Cmaj7 from the third up
 * (E G B) form Emin. `tone` is the number of the first tone, and the root is 0. Returns undefined for fewer than
 * three tones.
 */
export function nestedType(type: SubChordType, tone: number): SubChordType | undefined {
  const intervals = [...type.intervals];
  const bass = intervals[tone];
  if (!bass || tone < 1 || tone > intervals.length - 3) return undefined;
  const semitones = semitonesAbove(bass, intervals.slice(tone));
  const named = ChordType.values
    .flatMap(family => family.subTypes)
    .find(type => setEquals(semitones, semitonesAbove(ChordInterval.root, type.intervals)));
  return named ?? new AnyChordType([...semitones].map(ChordInterval.ofSemitones));
}

function semitonesAbove(bass: ChordInterval, intervals: Iterable<ChordInterval>): Set<number> {
  return new Set(Array.from(intervals, interval => interval.realIndexOctave - bass.realIndexOctave));
}
