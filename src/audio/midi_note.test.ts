import { expect, it } from 'vitest';
import { allNotesToMidi } from './midi_note';

it('converts the frets of a diagram to MIDI keys and keeps the callbacks', () => {
  const callback = () => {};
  expect(allNotesToMidi([null, [{ midiKey: 3, callback }, { midiKey: 5 }]])).toEqual([
    { midiKey: 48, callback },
    { midiKey: 50 },
  ]);
});
