/*
 * Builds one chapter with each of the eight exported chapter functions and compares nothing but
 * the resulting ids, so titles, texts and blocks can change without touching this test.
 */
import { expect, test } from 'vitest';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import {
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MiscChordType,
} from '../../theory/chords/chord_type';
import { CAGEDChordVoicing } from '../../theory/chords/chord_voicing_type';
import {
  chordChapterCAGED,
  chordChapterCAGEDPosition,
  chordChapterDrop,
  chordChapterDropGrid,
  chordChapterFormula,
  chordChapterShell,
  chordChapterTriad,
  chordChapterTriadGrid,
} from './chord_chapters';

const { maj, maj7 } = MajorChordType;
const { min, min7 } = MinorChordType;
const { sus2, sus4 } = MiscChordType;
const { dom7 } = DominantChordType;
const { first, second } = ChordInversion;

// Both lists are matched by index, so a new chapter needs its id at the same position. The formula
// chapter takes its id from the second type alone: `[min, min7]` gives `min7_formula`. The
// position chapter ignores its types and uses the name of the shape.
test('ids of chapters about chords consist of the chord type, the inversion and the kind of voicing', () => {
  const chapters = [
    chordChapterCAGED(maj),
    chordChapterCAGED(maj, { inversion: first, specifyVoicings: true }),
    chordChapterCAGEDPosition([sus2, sus4], CAGEDChordVoicing.ePosition, ''),
    chordChapterFormula([min, min7], '', ''),
    chordChapterShell(dom7, 'spread'),
    chordChapterTriadGrid(min, ''),
    chordChapterTriad(min, first, ''),
    chordChapterDropGrid(maj7, '', 2),
    chordChapterDrop(maj7, second, 3),
  ];
  // `specifyVoicings` affects only the title, so it leaves no trace in the second id.
  expect(chapters.map(({ id }) => id)).toEqual([
    '',
    '_1',
    'ePosition',
    'min7_formula',
    '7_shell_spread',
    'min_triad',
    'min_1_triad',
    'maj7_drop2',
    'maj7_2_drop3',
  ]);
});
