/*
 * Checks the pitches of generated melodies against their intervals, for 50 seeds at the hard
 * difficulty.
 */
import { expect, test } from 'vitest';
import type { QuizMelody } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { audioMelodyChoices } from '../../quizzes/scales/audio_melody';
import { DiatonicScale } from '../../theory/scales/scale_type';
import { melodyBoxes, melodyDrone } from './melody_boxes';

test('every note of a quiz melody has the correct interval above the drone', () => {
  const make = audioMelodyChoices(DiatonicScale.major);
  for (let seed = 0; seed < 50; seed++) {
    const example = make(seed, QuizDifficulty.hard).example as QuizMelody;
    // The remainder drops whole octaves: a note 19 semitones above the drone counts as 7. Hiding
    // the asked note changes its text and box, but not its MIDI key.
    const heard = melodyBoxes(example, true).map(({ midiKey }) => (midiKey - melodyDrone(example)) % 12);
    expect(heard).toEqual(example.melody.map(({ interval }) => interval.realIndex));
  }
});
