/** Chooses between the voicings of a chord as guitarists do. */

import { type ChordFrets, to1D } from '../neck/frets';
import type { MusicNote } from '../notes/music_note';
import type { ChordVoicing } from './chord_voicing';

/**
 * Returns the most common voicing at a position, moved to a key. This is the first one of the list, unless the nut
 * cuts off one of its optional notes and a later voicing keeps all its notes. A later voicing must not have more
 * muted strings between its notes: Edim is 0 1 2 0 x x, not 0 1 2 0 x 3.
 */
export function mainGrip(voicings: readonly ChordVoicing[], key: MusicNote): ChordVoicing {
  const first = (voicings[0] as ChordVoicing).translated(key);
  const whole = voicings.find(voicing => {
    const moved = voicing.translated(key);
    return (
      mutedStrings(moved.frets) === mutedStrings(voicing.frets) &&
      innerMutedStrings(moved.frets) <= innerMutedStrings(first.frets)
    );
  });
  return whole?.translated(key) ?? first;
}

const mutedStrings = (frets: ChordFrets) => frets.filter(fret => fret === null).length;

/**
 * Number of muted strings between played strings. The string next to the bass doesn't count, because the finger on
 * the bass mutes it, as in F♯min7♭5 2 x 2 2 1 x.
 */
const innerMutedStrings = (frets: ChordFrets) => {
  const bass = frets.findIndex(fret => fret !== null);
  const highest = frets.findLastIndex(fret => fret !== null);
  return mutedStrings(frets.slice(bass + 2, highest));
};

/** Strain of a barre, in the unit of `strain`: a finger that is one fret above the lowest one adds 1. */
const BARRE_STRAIN = 1.5;
/** Strain of a muted string between played strings. */
const MUTED_STRING_STRAIN = 2;

/**
 * Returns how far a grip is from a fret: the distance to its lowest fret, plus the distance from there to its bass note,
 * because players look for a chord at its bass. This makes A♭ 4 6 6 5 4 4 rather than 4 3 1 1 1 4. Of two grips at the same
 * distance, the easier one is slightly nearer.
 */
export function gripDistance(fret: number, { lowestFret, shownNotes }: ChordVoicing): number {
  const frets = to1D(shownNotes);
  const fromBass = frets.slice(frets.findIndex(fret => fret !== null));
  const toBass = (fromBass[0] ?? lowestFret) - lowestFret;
  return Math.abs(lowestFret - fret) + toBass + strain(fromBass) / 100;
}

/** Returns how hard a grip is to hold. Open strings are free if no string from the bass upwards is muted. */
function strain(fromBass: ChordFrets): number {
  const isOpenChord = fromBass.includes(0) && !fromBass.includes(null);
  const held = fromBass.filter(fret => fret !== null && !(isOpenChord && fret === 0)) as number[];
  const lowest = Math.min(...held);
  return held.reduce(
    (sum, fret) => sum + fret - lowest,
    (isOpenChord ? 0 : BARRE_STRAIN) + MUTED_STRING_STRAIN * innerMutedStrings(fromBass),
  );
}
