import type { Block } from '../../blocks/block';
import { segments } from '../../blocks/control_blocks';
import { intervalFormula } from '../../blocks/formula_blocks';
import { intervalDrone } from '../../blocks/sound_blocks';
import { gap } from '../../blocks/text_blocks';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { allToggles, type LessonRecap, recap } from '../lesson_content';
import { type Frame, intervalShapes, type Shapes } from './interval_shapes';

/** Shapes of several intervals, either all above or all below the root. Each interval has three shapes. */
interface Side extends Frame {
  shapes: readonly (readonly [interval: ChordInterval, ...shapes: Shapes])[];
}

interface Options {
  /** Fretboard shapes of intervals above the root. */
  above?: Side;
  /** Fretboard shapes of intervals below the root. */
  below?: Side;
  /** Intervals in each row of buttons. Default: all intervals in one row. */
  buttonRows?: readonly (readonly ChordInterval[])[];
  /** True to play the intervals in random keys instead of the key of the diagrams. */
  playInAnyKey?: boolean;
}

interface Choices {
  interval: ChordInterval;
  key: MusicNote;
  string: number;
  inverted: boolean;
}

/** Recap that plays the intervals of a lesson and shows their formulas and shapes in any key. */
export function intervalRecap({ above, below, buttonRows, playInAnyKey = false }: Options): LessonRecap {
  const lines = buttonRows ?? [(above ?? below)?.shapes.map(([interval]) => interval) ?? []];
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
      intervalDrone(interval, { inverted: inverted && !hasBoth, ...(playInAnyKey ? {} : { rootKey: key }) }),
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
        ...(hasBoth ? { semitoneRange: semitoneRange(interval, inverted) } : {}),
      }),
      ...shapesOf(interval, inverted ? below : above).map(
        (shapes): Block => intervalShapes(interval, shapes, { key, string }, display),
      ),
      ...(hasBoth ? [sideSwitch(inverted)] : []),
    ],
  });
}

/** Returns the distance between the first and the last note of an interval formula, in semitones. */
const semitoneRange = ({ isCompound }: ChordInterval, inverted: boolean) =>
  inverted && isCompound ? 24 : 23;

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
