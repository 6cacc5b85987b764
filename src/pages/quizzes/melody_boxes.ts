import type { QuizMelody } from '../../quizzes/question';
import { intervalToMidi } from '../../theory/neck/midi_keys';

/** One note of a melody as a box. Lengths are in the units of the row. */
export interface MelodyBox {
  text: string;
  midiKey: number;
  /** How far it lies above the lowest box. */
  bottom: number;
  height: number;
}

const BOX = 24;
const SEMITONE = 4;
/** Room below and above the other notes, so that the hidden one may lie anywhere. */
const MARGIN = 12;
const LOW_E = 40;

/** Where each note lies. The hidden one stands for every height, so that it doesn't tell its own. */
export function melodyBoxes({ melody, key, askedIndex }: QuizMelody, isHidden: boolean): MelodyBox[] {
  const heights = melody.map(({ interval, octave }) => (interval.realIndexOctave + 12 * octave) * SEMITONE);
  const shown = isHidden ? heights.toSpliced(askedIndex, 1) : heights;
  const margin = isHidden ? MARGIN : 0;
  const lowest = Math.min(...shown) - margin;
  const span = Math.max(...shown) + margin - lowest;
  return melody.map(({ interval, octave }, index) => {
    const midiKey = intervalToMidi(interval, key) + 12 * octave;
    const hidden = isHidden && index === askedIndex;
    return {
      text: hidden ? '?' : interval.symbol,
      midiKey: midiKey < LOW_E ? midiKey + 12 : midiKey,
      bottom: hidden ? 0 : (heights[index] ?? 0) - lowest,
      height: hidden ? BOX + span : BOX,
    };
  });
}
