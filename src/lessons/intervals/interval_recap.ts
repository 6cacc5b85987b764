import type { Block } from '../../blocks/block';
import { segments } from '../../blocks/control_blocks';
import { intervalFormula } from '../../blocks/formula_blocks';
import { intervalDrone } from '../../blocks/sound_blocks';
import { gap } from '../../blocks/text_blocks';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { allToggles, type LessonRecap, recap } from '../lesson_content';
import { type Frame, intervalShapes, type Shapes } from './interval_shapes';

/** Intervals with three shapes each, on one side of the root. */
interface Side extends Frame {
  shapes: readonly (readonly [interval: ChordInterval, ...shapes: Shapes])[];
}

interface Options {
  above?: Side;
  /** With both sides, the learner has a switch between them. */
  below?: Side;
  /** The intervals to choose from, when they need more than one line. */
  choosers?: readonly (readonly ChordInterval[])[];
  /** Whether the intervals are heard in any key, whatever key is shown. */
  anyKey?: boolean;
}

interface Choices {
  interval: ChordInterval;
  key: MusicNote;
  string: number;
  inverted: boolean;
}

/** Intervals to hear, to see spelled and to see on all strings in any key. */
export function intervalRecap({ above, below, choosers, anyKey = false }: Options): LessonRecap {
  const lines = choosers ?? [(above ?? below)?.shapes.map(([interval]) => interval) ?? []];
  const hasBoth = above !== undefined && below !== undefined;
  return recap<Choices>({
    start: {
      interval: lines[0]?.[0] as ChordInterval,
      key: MusicNote.a,
      string: 0,
      inverted: above === undefined,
    },
    toggles: allToggles,
    blocks: ({ interval, key, string, inverted }, display) => [
      intervalDrone(interval, { inverted: inverted && !hasBoth, ...(anyKey ? {} : { rootKey: key }) }),
      ...lines.flatMap(line => [
        gap(8),
        segments(
          'interval',
          interval,
          line.map(interval => [interval, interval.symbol]),
        ),
      ]),
      gap(),
      intervalFormula(interval, {
        inverted,
        ...(hasBoth ? { semitoneRange: range(interval, inverted) } : {}),
      }),
      ...shapesOf(interval, inverted ? below : above).map(
        (shapes): Block => intervalShapes(interval, shapes, { key, string }, display),
      ),
      ...(hasBoth ? [sideSwitch(inverted)] : []),
    ],
  });
}

/** Two full octaves, with the upper root when the interval is counted from there. */
const range = ({ isCompound }: ChordInterval, inverted: boolean) => (inverted && isCompound ? 24 : 23);

function shapesOf(interval: ChordInterval, side: Side | undefined) {
  if (!side) return [];
  const { shapes, ...frame } = side;
  return shapes.flatMap(([shown, ...shapes]) => (shown === interval ? [{ ...frame, shapes }] : []));
}

const sideSwitch = (value: boolean): Block => ({
  kind: 'switch',
  choice: 'inverted',
  value,
  offLabel: t => t.pageLessonNormal,
  onLabel: t => t.pageLessonInverted,
});
