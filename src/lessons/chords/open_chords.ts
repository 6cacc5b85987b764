import { MajorChordType, MinorChordType, type SubChordType } from '../../theory/chords/chord_type';
import { MusicNote } from '../../theory/notes/music_note';

/** Chord that is played on the first frets and includes open strings. */
export interface OpenChord {
  key: MusicNote;
  type: SubChordType;
  frets: string;
}

const { a, c, d, e, g } = MusicNote;
const major = (key: MusicNote, frets: string): OpenChord => ({ key, type: MajorChordType.maj, frets });
const minor = (key: MusicNote, frets: string): OpenChord => ({ key, type: MinorChordType.min, frets });

export const cMajor = major(c, 'x 3 2 0 1 0');
export const aMajor = major(a, 'x 0 2 2 2 0');
export const aMinor = minor(a, 'x 0 2 2 1 0');
export const gMajor = major(g, '3 2 0 0 0 3');
export const eMajor = major(e, '0 2 2 1 0 0');
export const eMinor = minor(e, '0 2 2 0 0 0');
export const dMajor = major(d, 'x x 0 2 3 2');
export const dMinor = minor(d, 'x x 0 2 3 1');

/** Second fingering of the G major chord. */
export const gMajorBis = major(g, '3 2 0 0 3 3');

/** C minor and G minor are not taught to beginners, because they are difficult and rarely played as open chords. */
export const cMinor = minor(c, 'x 3 1 0 1 x');
export const gMinor = minor(g, '3 1 0 0 3 3');
