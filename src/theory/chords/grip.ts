/** Chooses between the voicings of a chord as guitarists do. */

import { type ChordFrets, to1D } from '../neck/frets';
import type { MusicNote } from '../notes/music_note';
import type { ChordVoicing } from './chord_voicing';

/**
 * Returns the most common voicing of a chord in a key. Usually this is the first voicing, but in some keys the nut
 * cuts off one of its notes. Then the next complete voicing is returned.
 */
export function mainGrip(voicings: readonly ChordVoicing[], key: MusicNote): ChordVoicing {
  const first = (voicings[0] as ChordVoicing).translated(key);
  const whole = voicings.find(voicing => {
    const moved = voicing.translated(key);
    return (
      mutedStrings(moved.frets) === mutedStrings(voicing.frets) &&
      // Muted strings between played strings make a voicing harder to play.
      innerMutedStrings(moved.frets) <= innerMutedStrings(first.frets)
    );
  });
  return whole?.translated(key) ?? first;
}

const mutedStrings = (frets: ChordFrets) => frets.filter(fret => fret === null).length;

/**
 * Number of muted strings between played strings. The string next to the bass string is ignored, because the finger
 * on the bass note can mute it, as in F♯min7♭5 2 x 2 2 1 x.
 */
const innerMutedStrings = (frets: ChordFrets) => {
  const bass = frets.findIndex(fret => fret !== null);
  const highest = frets.findLastIndex(fret => fret !== null);
  return mutedStrings(frets.slice(bass + 2, highest));
};

/** Strain of a barre. Stretching a finger by one fret has a strain of 1. */
const BARRE_STRAIN = 1.5;
/** Strain of a muted string in the middle of a chord. Stretching a finger by one fret has a strain of 1. */
const MUTED_STRING_STRAIN = 2;

/**
 * Returns a penalty for a chord grip. The penalty is high if the grip is far from `fret`, or if the bass note is far
 * above the lowest fret of the grip, as in 4 3 1 1 1 4. Grips that are hard to play get a slightly higher penalty.
 */
export function gripPenalty(fret: number, { lowestFret, shownNotes }: ChordVoicing): number {
  const frets = to1D(shownNotes);
  const fromBass = frets.slice(frets.findIndex(fret => fret !== null));
  const toBass = (fromBass[0] ?? lowestFret) - lowestFret;
  return Math.abs(lowestFret - fret) + toBass + strain(fromBass) / 100;
}

/** Returns how hard a grip is to hold. Barres, long stretches and muted inner strings make a grip harder. */
function strain(fromBass: ChordFrets): number {
  const isOpenChord = fromBass.includes(0) && !fromBass.includes(null);
  const held = fromBass.filter(fret => fret !== null && !(isOpenChord && fret === 0)) as number[];
  const lowest = Math.min(...held);
  return held.reduce(
    (sum, fret) => sum + fret - lowest,
    (isOpenChord ? 0 : BARRE_STRAIN) + MUTED_STRING_STRAIN * innerMutedStrings(fromBass),
  );
}
