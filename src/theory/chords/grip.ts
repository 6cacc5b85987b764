/** Which of a chord's voicings players take. */

import type { MusicNote } from '../notes/music_note';
import type { ChordVoicing } from './chord_voicing';

/** The first of a place's voicings, moved to a key; or the next, where the nut would cut off one of its notes. */
export function mainGrip(voicings: readonly ChordVoicing[], key: MusicNote): ChordVoicing {
  const whole = voicings.find(voicing => mutedStrings(voicing.translated(key)) === mutedStrings(voicing));
  return (whole ?? (voicings[0] as ChordVoicing)).translated(key);
}

const mutedStrings = ({ frets }: ChordVoicing) => frets.filter(fret => fret === null).length;

/**
 * How far a grip is for a hand at a fret: the way to its lowest fret, and from there on to the bass. Players look for a
 * chord at its bass and lay the index finger there: A♭ is 4 6 6 5 4 4 to them, not 4 3 1 1 1 4, which begins lower. Of
 * grips that are equally far the one is nearer that spreads the fingers less.
 */
export function gripDistance(fret: number, { frets, lowestFret }: ChordVoicing): number {
  const played = frets.filter(fret => fret !== null && fret >= 0) as number[];
  const toBass = (played[0] ?? lowestFret) - lowestFret;
  const spread = isOpenChord(played) ? 0 : played.reduce((sum, fret) => sum + fret - lowestFret, 0);
  return Math.abs(lowestFret - fret) + toBass + spread / 100;
}

/** Whether open strings leave the fingers side by side, with no fret between them. */
function isOpenChord(played: readonly number[]): boolean {
  const fretted = new Set(played.filter(fret => fret > 0));
  return played.includes(0) && Math.max(...fretted) - Math.min(...fretted) < fretted.size;
}
