/**
 * Draws the pictures for lessons: a guitar neck, and hands that press chords. The pictures are black and white. The app
 * replaces both colours with colours of the theme, rotates the pictures, and mirrors them for left-handed players.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { frettingHand } from './pictures/fretting_hand';
import { guitarNeck } from './pictures/guitar_neck';

/** Frets and fingers for the strings, starting with the low E. Finger 1 is the index finger, 4 the little finger. */
const grips: Record<string, [frets: string, fingers: string]> = {
  cmajor: ['x 3 2 0 1 0', 'x 3 2 x 1 x'],
  amajor: ['x 0 2 2 2 0', 'x x 1 2 3 x'],
  aminor: ['x 0 2 2 1 0', 'x x 2 3 1 x'],
  gmajor: ['3 2 0 0 0 3', '2 1 x x x 3'],
  gmajor_bis: ['3 2 0 0 3 3', '2 1 x x 3 4'],
  emajor: ['0 2 2 1 0 0', 'x 2 3 1 x x'],
  eminor: ['0 2 2 0 0 0', 'x 2 3 x x x'],
  dmajor: ['x x 0 2 3 2', 'x x x 1 3 2'],
  dminor: ['x x 0 2 3 1', 'x x x 2 3 1'],
  amajor_barre: ['5 7 7 6 5 5', '1 3 4 2 1 1'],
  aminor_barre: ['5 7 7 5 5 5', '1 3 4 1 1 1'],
  dmajor_barre: ['x 5 7 7 7 5', 'x 1 2 3 4 1'],
  dminor_barre: ['x 5 7 7 6 5', 'x 1 3 4 2 1'],
};

const folder = 'public/assets/svg';
mkdirSync(folder, { recursive: true });
for (const [name, [frets, fingers]] of Object.entries(grips))
  writeFileSync(`${folder}/${name}.svg`, frettingHand(frets, fingers));
writeFileSync(`${folder}/neck.svg`, guitarNeck());
