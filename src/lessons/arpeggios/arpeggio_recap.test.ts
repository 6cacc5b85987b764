/*
 * Checks how the buttons of an arpeggio recap influence each other, without rendering anything.
 * The tests share one recap of two arpeggios. `tap` builds its blocks for some choices, looks for
 * the button with a value, and merges what that button changes into the choices. The tests then
 * compare the merged choices with the expected ones.
 */
import { expect, test } from 'vitest';
import type { Block } from '../../blocks/block';
import { ArpeggioSystemType } from '../../theory/arpeggios/arpeggio_system_type';
import { DominantChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { arpeggioRecap } from './arpeggio_recap';

const { caged, oneOctave, twoOctaves } = ArpeggioSystemType;
const { dom7Sus4, dom9Sus4 } = DominantChordType;

const { start, blocks } = arpeggioRecap([[dom7Sus4, dom9Sus4]]);
const display = {
  hint: DiagramHint.none,
  rootHighlight: DiagramRootHighlight.all,
  vertical: true,
  lefty: false,
  rightToLeft: false,
};

/** Simulates a tap on the button with this value. Returns the new values of all controls on the recap page. */
function tap(choices: object, value: unknown): object {
  // The system buttons sit inside a side-by-side group, so its inner blocks must be unpacked
  // before the search. One level is enough for this recap.
  const parts = (block: Block): Block[] =>
    'blocks' in block && Array.isArray(block.blocks) ? block.blocks : [block];
  for (const block of blocks({ ...start, ...choices }, display).flatMap(parts)) {
    const option = block.kind === 'segments' && block.options.find(option => option.value === value);
    if (option) return { ...choices, [block.choice]: value, ...option.also };
  }
  // A missing button has to throw, because the last test recognises it by this message.
  throw new Error(`No button for ${value}`);
}

test.each([
  ['a ninth arpeggio', 'two octaves instead of one', { system: oneOctave }, dom9Sus4, { system: twoOctaves }],
  ['7sus4', 'shapes', { type: dom9Sus4, decomposed: true }, dom7Sus4, { decomposed: false }],
  ['9sus4', 'smaller arpeggios', { type: dom9Sus4, decomposed: true }, dom9Sus4, { decomposed: true }],
  ['CAGED positions', 'shapes', { type: dom9Sus4, decomposed: true }, caged, { decomposed: false }],
])('selecting %s in the arpeggio recap shows %s', (_button, _result, choices, value, expected) => {
  // `toMatchObject` compares just the listed properties, so each row names only the choice it is
  // about.
  expect(tap({ system: caged, ...choices }, value)).toMatchObject(expected);
});

test('the recap of a lesson on 9th chord arpeggios has no button for shapes within one octave', () => {
  expect(() => tap({ type: dom9Sus4 }, oneOctave)).toThrow('No button');
});
