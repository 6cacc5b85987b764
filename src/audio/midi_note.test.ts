import { expect, it } from 'vitest';
import { allNotesToMidi } from './midi_note';

it('raises frets to keys and keeps what to call', () => {
  const callback = () => {};
  expect(allNotesToMidi([null, [{ midiKey: 3, callback }, { midiKey: 5 }]])).toEqual([
    { midiKey: 48, callback },
    { midiKey: 50 },
  ]);
});
