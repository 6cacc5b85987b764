import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import type { Block } from '../blocks/block';
import { segments } from '../blocks/control_blocks';
import { intervalFormula } from '../blocks/formula_blocks';
import { intervalDrone } from '../blocks/sound_blocks';
import { gap } from '../blocks/text_blocks';
import { allToggles, type LessonRecap, recap } from '../lesson_content';
import { type Frame, intervalShapes, type Shapes } from './interval_shapes';

/** An interval and three shapes of it in A. */
type ShapesOf = readonly [interval: ChordInterval, ...shapes: Shapes];

interface Choices {
  interval: ChordInterval;
  key: MusicNote;
  string: number;
}

interface Options extends Frame {
  /** Whether the intervals lie below their root. */
  inverted?: boolean;
  /** Whether the intervals are heard in any key, whatever key is shown. */
  anyKey?: boolean;
}

/** Intervals to hear, to see spelled and to see on all strings in any key. */
export const intervalRecap = (
  table: readonly ShapesOf[],
  { inverted = false, anyKey = false, ...frame }: Options,
): LessonRecap =>
  recap<Choices>({
    start: { interval: table[0]?.[0] ?? ChordInterval.root, key: MusicNote.a, string: 0 },
    toggles: allToggles,
    blocks: ({ interval, key, string }, display) => [
      intervalDrone(interval, { inverted, ...(anyKey ? {} : { rootKey: key }) }),
      gap(8),
      segments(
        'interval',
        interval,
        table.map(([interval]) => [interval, interval.symbol]),
      ),
      gap(),
      intervalFormula(interval, { inverted }),
      ...table
        .filter(([shown]) => shown === interval)
        .map(
          ([, ...shapes]): Block => intervalShapes(interval, { ...frame, shapes }, { key, string }, display),
        ),
    ],
  });
