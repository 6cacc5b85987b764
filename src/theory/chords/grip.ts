/** Which of a chord's voicings players take. */

import { to1D } from '../neck/frets';
import type { MusicNote } from '../notes/music_note';
import type { ChordVoicing } from './chord_voicing';

/** The first of a place's voicings, moved to a key; or the next, where the nut would cut off one of its notes. */
export function mainGrip(voicings: readonly ChordVoicing[], key: MusicNote): ChordVoicing {
  const whole = voicings.find(voicing => mutedStrings(voicing.translated(key)) === mutedStrings(voicing));
  return (whole ?? (voicings[0] as ChordVoicing)).translated(key);
}

const mutedStrings = ({ frets }: ChordVoicing) => frets.filter(fret => fret === null).length;

/** What the strength for a barre weighs against fingers that are a fret further apart. */
const barre = 1.5;

/**
 * How far a grip is for a hand at a fret: the way to its lowest fret, and from there on to the bass. Players look for a
 * chord at its bass and lay the index finger there: A♭ is 4 6 6 5 4 4 to them, not 4 3 1 1 1 4, which begins lower. Of
 * grips that are equally far the one is nearer that is easier to hold.
 */
export function gripDistance(fret: number, { lowestFret, shownNotes }: ChordVoicing): number {
  const frets = to1D(shownNotes);
  const fromBass = frets.slice(frets.findIndex(fret => fret !== null));
  const toBass = (fromBass[0] ?? lowestFret) - lowestFret;
  return Math.abs(lowestFret - fret) + toBass + strain(fromBass) / 100;
}

/** How far the fingers are apart. Open strings need none, if all from the bass up may ring. */
function strain(frets: readonly (number | null)[]): number {
  const isOpenChord = frets.includes(0) && !frets.includes(null);
  const held = frets.filter(fret => fret !== null && !(isOpenChord && fret === 0)) as number[];
  const lowest = Math.min(...held);
  return held.reduce((sum, fret) => sum + fret - lowest, isOpenChord ? 0 : barre);
}
