/*
 * Checks the chord shapes of the lessons in two ways: by their notes, and by comparing them with
 * the chord library. The notes are tested in both tables. Only `taughtShapes` is compared with the
 * library, because `lessonShapes` holds the shapes that the library doesn't have. Both tests
 * collect the wrong shapes, so a failure lists them.
 */
import { expect, test } from 'vitest';
import { modulo } from '../../utils/modulo';
import { openStrings, writeFrets } from '../neck/frets';
import { MusicNote } from '../notes/music_note';
import type { ChordVoicing } from './chord_voicing';
import { Chords } from './chords';
import { lessonShapes, taughtShapes } from './taught_shapes';

test('chord shapes in lessons have the right notes', () => {
  const wrong = [...taughtShapes, ...lessonShapes].flatMap(({ subChordType, inversion, voicings }) => {
    // Tones and played notes are compared as numbers of semitones. No key has to be added, because
    // the tables are written in the key of A.
    const tones = [...subChordType.intervals].map(({ realIndex }) => realIndex);
    return voicings.filter(({ frets }) => {
      // Muted strings are dropped and the rest stay in order from the low E string, so `heard[0]`
      // is the bass note. Optional notes count like firm ones. `modulo` removes octaves, so a tone
      // can be played in any octave.
      const heard = frets.flatMap((fret, string) =>
        fret === null ? [] : [modulo(Math.abs(fret) + (openStrings[string] ?? 0), 12)],
      );
      return heard[0] !== tones[inversion.index] || heard.some(tone => !tones.includes(tone));
    });
  });
  expect(wrong).toEqual([]);
});

/** Returns the frets of a voicing in each of the 12 keys, such as "x 3 2 0 1 0" in C. */
const diagramsOf = (voicing: ChordVoicing) =>
  MusicNote.chromatic.map(key => writeFrets(voicing.translated(key).shownNotes));

test('the chord library has every chord shape that lessons teach, at the same position', () => {
  const missing = taughtShapes.flatMap(({ subChordType, position, inversion, voicings }) => {
    // All three parts must match: the same frets stored under another position or inversion don't
    // count.
    const entry = Chords.find(
      chord =>
        chord.subChordType === subChordType && chord.position === position && chord.inversion === inversion,
    );
    // One list for each voicing, with a diagram for each key in the order of
    // `MusicNote.chromatic`. Without an entry the list is empty, and all taught voicings are
    // reported. Octaves make no difference, because `translated` moves the lowest fret to between
    // 0 and 11: in A, both 17 15 13 x x x and 5 3 1 x x x become 5 3 1 x x x.
    const diagrams = entry?.voicings.map(diagramsOf) ?? [];
    // Two voicings count as equal if they have the same diagram in at least one musical key.
    const isFound = (taught: ChordVoicing) =>
      diagramsOf(taught).some((diagram, key) => diagrams.some(other => other[key] === diagram));
    return voicings.flatMap(taught =>
      isFound(taught) ? [] : `${subChordType} ${position} ${inversion}: ${taught.frets}`,
    );
  });
  expect(missing).toEqual([]);
});
