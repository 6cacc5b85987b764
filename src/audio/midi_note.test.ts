import { expect, it } from 'vitest';
import { allNotesToMidi } from './midi_note';

it('allNotesToMidi converts frets to MIDI keys', () => {
  const callback = () => {};
  expect(allNotesToMidi([null, [{ midiKey: 3, callback }, { midiKey: 5 }]])).toEqual([
    { midiKey: 48, callback },
    { midiKey: 50 },
  ]);
});
