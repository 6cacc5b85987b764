import { expect, test } from 'vitest';
import { ChordProgressions } from '../theory/progressions/progression_table';
import { referenceVoicings } from './reference_voicings';

test.each([true, false])('every chord of a progression can be played (compatible chords: %s)', compatible => {
  const references = referenceVoicings(compatible);
  const unplayable = new Set<string>();
  for (const { progressions } of ChordProgressions) {
    for (const { quality, inversion } of [...progressions].flatMap(({ elements }) => elements)) {
      if (!references.get(quality)?.get(inversion)?.length) unplayable.add(`${quality} ${inversion}`);
    }
  }
  expect([...unplayable]).toEqual([]);
});
