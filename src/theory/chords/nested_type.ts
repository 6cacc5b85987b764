import { setEquals } from '../../utils/sets';
import { ChordInterval } from '../notes/chord_interval';
import { AnyChordType } from './any_chord_type';
import { ChordType, type SubChordType } from './chord_type';

/**
 * Returns the smaller chord that is formed by the upper tones of a chord: Emin (E G B) for Cmaj7 without its root.
 * `tone` is the index of the first upper tone: 1 for the third. Returns undefined if there are fewer than three upper
 * tones.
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
