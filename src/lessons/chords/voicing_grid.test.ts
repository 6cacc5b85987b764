/*
 * Checks that voicingGrid orders its rows by fret and that the reported range of each row fits its
 * shapes exactly.
 */
import { expect, test } from 'vitest';
import { MajorChordType } from '../../theory/chords/chord_type';
import { MusicNote } from '../../theory/notes/music_note';
import { voicingGrid } from './voicing_grid';

const { a, c } = MusicNote;
const { maj, maj7 } = MajorChordType;

test.each([
  ['triad', maj, a, [0, 5, 9]],
  ['triad', maj, c, [0, 3, 8]],
  ['drop2', maj7, a, [2, 5, 7, 10]],
] as const)(
  'voicingGrid sorts the %s voicings of %s in the key of %s into rows, from low frets to high frets',
  (kind, type, key, starts) => {
    const rows = voicingGrid(type, key, kind);
    expect(rows.map(({ startFret }) => startFret)).toEqual(starts);
    for (const { startFret, length, shapes } of rows) {
      // Flattening twice goes from shapes through strings to frets. Strings that are not played
      // remain as null and must go, because Math.min would count null as fret 0.
      const frets = shapes.flat(2).filter(fret => fret !== null);
      expect([Math.min(...frets), Math.max(...frets)]).toEqual([startFret, startFret + length - 1]);
    }
  },
);
