/** Chooses between the voicings of a chord as guitarists do. */

import { type ChordFrets, to1D } from '../neck/frets';
import type { MusicNote } from '../notes/music_note';
import type { ChordVoicing } from './chord_voicing';

/**
 * Returns the most common voicing at a position, moved to a key. Usually this is the first one of the list. If the
 * nut cuts off one of its notes, a later voicing that keeps all its notes is used, but only if it doesn't have more
 * muted strings between its notes. For example, Edim is 0 1 2 0 x x, not 0 1 2 0 x 3.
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

/** How much a barre adds to the strain of a grip. For comparison: a finger one fret above the lowest one adds 1. */
const BARRE_STRAIN = 1.5;
/** How much each muted string between played strings adds to the strain of a grip. */
const MUTED_STRING_STRAIN = 2;

/**
 * Returns how far a grip is from a fret, so that the nearest grip of a chord can be chosen. Both the lowest fret and
 * the bass note count, because players look for a chord at its bass: A♭ is 4 6 6 5 4 4, not 4 3 1 1 1 4. Of two
 * equally distant grips, the easier one is slightly nearer.
 */
export function gripDistance(fret: number, { lowestFret, shownNotes }: ChordVoicing): number {
  const frets = to1D(shownNotes);
  const fromBass = frets.slice(frets.findIndex(fret => fret !== null));
  const toBass = (fromBass[0] ?? lowestFret) - lowestFret;
  return Math.abs(lowestFret - fret) + toBass + strain(fromBass) / 100;
}

/** Returns how hard a grip is to hold. Open strings add nothing if no string above the bass is muted. */
function strain(fromBass: ChordFrets): number {
  const isOpenChord = fromBass.includes(0) && !fromBass.includes(null);
  const held = fromBass.filter(fret => fret !== null && !(isOpenChord && fret === 0)) as number[];
  const lowest = Math.min(...held);
  return held.reduce(
    (sum, fret) => sum + fret - lowest,
    (isOpenChord ? 0 : BARRE_STRAIN) + MUTED_STRING_STRAIN * innerMutedStrings(fromBass),
  );
}
