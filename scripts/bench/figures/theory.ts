/*
 * Times how long it takes to build and sort the scale positions for each combination of scale,
 * chromatic key and system type. A combination for which the generator returns nothing is dropped.
 * The first run is reported separately and must stay ahead of the others, because it alone
 * includes one-time work such as compiling the code. Nine further runs give the median, at index 4
 * after sorting.
 */
import { MusicNote } from '../../../src/theory/notes/music_note';
import { ScalePosition } from '../../../src/theory/scales/scale_position';
import { ScaleSystemType } from '../../../src/theory/scales/scale_system_type';
import { ScaleType } from '../../../src/theory/scales/scale_type';
import type { BenchFigure } from '../figure';

/** Measures how long the scale library needs to compute the positions of all scales in all keys. */
export async function bench(): Promise<BenchFigure[]> {
  const first = layOutAllScales();
  const next = Array.from({ length: 9 }, layOutAllScales).sort((a, b) => a - b);
  return [
    { name: 'all scales, keys and positions laid out, first time', value: first, unit: 'ms' },
    { name: 'all scales, keys and positions laid out, median', value: next[4] as number, unit: 'ms' },
  ];
}

function layOutAllScales(): number {
  const start = performance.now();
  const positions = ScaleType.values
    .flatMap(family => family.subTypes)
    .flatMap(scale =>
      MusicNote.chromatic.flatMap(key =>
        ScaleSystemType.all.flatMap(pos => ScalePosition.generate(scale, { key, pos }) ?? []),
      ),
    );
  positions.sort((a, b) => a.rank - b.rank);
  return performance.now() - start;
}
