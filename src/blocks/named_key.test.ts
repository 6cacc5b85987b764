/*
 * Checks how `namedKey` picks one of two names for the same key, using blocks nested in live parts
 * and rows as in a real chapter.
 */
import { expect, test } from 'vitest';
import { AlteredChordType, MajorChordType, MinorChordType } from '../theory/chords/chord_type';
import { DiagramHint } from '../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../theory/neck/diagram_root_highlight';
import { MusicNote } from '../theory/notes/music_note';
import { type Display, live } from './block';
import { keySlider } from './control_blocks';
import { chord, row } from './diagram_blocks';
import { chordFormula } from './formula_blocks';
import { namedKey } from './named_key';

const { maj } = MajorChordType;
const { min } = MinorChordType;
/**
 * `toBe` compares identity, so `namedKey` must return these very objects.
 */
const { aFlat, gSharp } = MusicNote;
/**
 * Of these settings, only `hint` affects the results below.
 */
const display: Display = {
  hint: DiagramHint.notes,
  rootHighlight: DiagramRootHighlight.all,
  vertical: true,
  lefty: false,
  rightToLeft: false,
};

test('the notes of a chapter decide whether its key is named A♭ or G♯, unless the learner has chosen a name', () => {
  const example = chord(AlteredChordType.dim7, 'x 6 7 5 7 x', { rootKey: MusicNote.dSharp });
  const inKey = live(({ key }) => [row([chord(min, '4 6 6 4 4 4', { rootKey: key }), example])]);
  const name = (blocks: Parameters<typeof namedKey>[0], choice = {}) =>
    namedKey(blocks, { key: aFlat, string: 0, ...choice }, display);
  // G♯ minor has five sharps, A♭ minor seven flats, so the name changes although A♭ was passed in.
  expect(name([inKey])).toBe(gSharp);
  // A formula without `rootKey` counts as being in the selected key. The D♯ example is ignored. A♭
  // major has four flats, G♯ major would need eight sharps.
  expect(name([chordFormula(maj), example])).toBe(aFlat);
  // The learner's choice only counts where the switch is visible.
  expect(name([inKey], { useFlats: true })).toBe(gSharp);
  // The `notes` hint makes this switch visible, so the choice is returned before any notes are
  // compared.
  expect(name([inKey, keySlider({ accidentals: 'withNotes' })], { useFlats: true })).toBe(aFlat);
});
