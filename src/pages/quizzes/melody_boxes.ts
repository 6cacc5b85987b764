import type { QuizMelody } from '../../quizzes/question';
import { droneToMidi, intervalToMidi } from '../../theory/neck/midi_keys';

/** Box that represents a note of a melody. Its width is always 24, in the same unit as `bottom` and `height`. */
export interface MelodyBox {
  text: string;
  midiKey: number;
  /** Distance of a note's box from the bottom of the melody's picture. Higher notes have a larger distance. */
  bottom: number;
  height: number;
}

const BOX_HEIGHT = 24;
const SEMITONE_HEIGHT = 4;
/** Space above and below the visible notes, so that the height of the picture doesn't reveal the hidden note. */
const MARGIN = 12;
const LOW_E = 40;

/** Returns a box for each note of a melody. The box of the hidden note fills the full height, to hide the pitch. */
export function melodyBoxes({ melody, key, askedIndex }: QuizMelody, isHidden: boolean): MelodyBox[] {
  const heights = melody.map(
    ({ interval, octave }) => (interval.realIndexOctave + 12 * octave) * SEMITONE_HEIGHT,
  );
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
      height: hidden ? BOX_HEIGHT + span : BOX_HEIGHT,
    };
  });
}

/** Returns the MIDI key of the drone, a long low note that sounds together with the melody. */
export const melodyDrone = ({ key }: QuizMelody): number => droneToMidi(key);
