/**
 * Draws a hand that presses a chord, seen from the front. The hand reaches in from the right, the side of the thin
 * strings. A light dot on a finger marks each pressed note. Frets have the same distance as in a chord diagram of the
 * same height, because lessons show the two side by side.
 */

import { type ChordFrets, readFrets } from '../../../src/theory/neck/frets';
import {
  at,
  distance,
  leftOf,
  type Point,
  plus,
  polygon,
  roundThrough,
  stringLine,
  svg,
  towards,
} from './drawing';

const size = { width: 256, height: 240 };
const fretHeight = 40;
/** Vertical position of the line above the first fret of the picture. For open chords, this line is the nut. */
const top = fretHeight;
const stringX = (string: number) => 20 + string * 19;
const [neckLeft, neckRight] = [stringX(0) - 8, stringX(5) + 8];

/** Half the width of each finger, and the position of its knuckle in the hand. Starts with the index finger. */
const fingers: readonly { width: number; knuckle: Point }[] = [
  { width: 12, knuckle: [0, -36] },
  { width: 12.5, knuckle: [-4, -12] },
  { width: 12, knuckle: [-3, 12] },
  { width: 10.5, knuckle: [3, 34] },
];

interface Fingertip {
  place: Point;
  /** Positions of the notes that the finger presses. A finger that presses several strings is flat (a barre). */
  notes: readonly Point[];
}

/** Draws the hand for a chord such as "x 3 2 0 1 0". `fingering` has the finger for each string: "x 3 2 x 1 x". */
export function frettingHand(chord: string, fingering: string): string {
  const frets = readFrets(chord);
  const isOpen = frets.includes(0);
  const tips = placeFingertips(frets, readFrets(fingering), isOpen ? 1 : lowestFret(frets));
  const hand = placeHand(tips);
  const knuckles = fingers.map(({ knuckle }) => plus(hand, knuckle));
  // Drawn in this order, each finger partly covers the previous finger.
  const drawn = knuckles.map((knuckle, index) => finger(index, knuckle, tips[index]));
  return svg(size, [neck(isOpen), ...drawn, backOfHand(hand, knuckles)]);
}

const lowestFret = (frets: ChordFrets) => Math.min(...frets.flatMap(fret => fret ?? []));

function placeFingertips(frets: ChordFrets, fingering: ChordFrets, firstFret: number) {
  const pressed = fingers.map((_, index) =>
    fingering.flatMap((finger, string) =>
      finger === index + 1 ? { string, row: (frets[string] ?? 0) - firstFret } : [],
    ),
  );
  return pressed.map((notes): Fingertip | undefined => {
    const [lowest] = notes;
    if (!lowest) return undefined;
    const middle = top + (lowest.row + 0.5) * fretHeight;
    if (notes.length > 1) {
      // The fingertip also touches the next thicker string, to mute it.
      const x = stringX(Math.max(lowest.string - 0.5, 0));
      return { place: [x, middle], notes: notes.map(({ string }) => [stringX(string), middle]) };
    }
    // Fingers at the same fret are moved apart, so that they don't cover each other.
    const beside = pressed.filter(([other, more]) => other?.row === lowest.row && !more);
    const place: Point = [
      stringX(lowest.string),
      middle + 2 + 12 * (beside.indexOf(notes) - (beside.length - 1) / 2),
    ];
    return { place, notes: [place] };
  });
}

/** Returns the position of the hand in the picture. The position keeps the drawn fingers as horizontal as possible. */
function placeHand(tips: readonly (Fingertip | undefined)[]): Point {
  const heights = tips.flatMap((tip, index) =>
    tip ? { isFlat: tip.notes.length > 1, y: tip.place[1] - (fingers[index]?.knuckle[1] ?? 0) } : [],
  );
  const flat = heights.find(({ isFlat }) => isFlat);
  const mean = heights.reduce((sum, { y }) => sum + y, 0) / heights.length;
  return [neckRight + 40, flat?.y ?? mean + 4];
}

function finger(index: number, knuckle: Point, tip: Fingertip | undefined): string {
  const { width = 0 } = fingers[index] ?? {};
  // A finger that presses no string is bent and ends next to the neck.
  const end = tip?.place ?? [neckRight + 9, knuckle[1] + 3 * (index - 1.5)];
  const length = distance(knuckle, end);
  const isLong = length > 60;

  const bend = Math.min(5, length / 16);
  const side = leftOf(towards(knuckle, end));
  const spine = (part: number) =>
    plus(plus(knuckle, plus(end, knuckle, -1), part), side, bend * Math.sin(Math.PI * part) ** 2);
  const along = (part: number) => towards(spine(part - 0.02), spine(part + 0.02));
  const edge = (part: number, widths: number) => plus(spine(part), leftOf(along(part)), widths * width);

  // Relative width of the finger at several points between the knuckle (0) and the tip (1). The joints are wider.
  const shape: readonly (readonly [part: number, widths: number])[] = isLong
    ? [
        [0, 1],
        [0.25, 0.95],
        [0.5, 1.03],
        [0.68, 0.92],
        [0.82, 0.95],
        [1, 0.84],
      ]
    : [
        [0, 1],
        [0.5, 0.96],
        [1, 0.86],
      ];
  const beyond = (widths: number, across: number) =>
    plus(plus(end, along(1), widths * width), leftOf(along(1)), across * width);
  const outline = roundThrough([
    ...shape.map(([part, widths]) => edge(part, widths)),
    beyond(0.55, 0.62),
    beyond(0.82, 0),
    beyond(0.55, -0.62),
    ...shape.toReversed().map(([part, widths]) => edge(part, -widths)),
  ]);
  const creases = [0.5, 0.8].map(
    part => `M${at(edge(part, 0.45))}Q${at(plus(spine(part), along(part), -5))} ${at(edge(part, -0.45))}`,
  );
  const dots = tip?.notes.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="5.5" fill="#fff" stroke="none"/>`);
  return [
    `<path d="${outline}" fill="#000" stroke="#fff" stroke-width="5" paint-order="stroke"/>`,
    isLong && tip?.notes.length === 1
      ? `<path d="${creases.join('')}" stroke="#fff" stroke-width="1.3"/>`
      : '',
    ...(dots ?? []),
  ].join('');
}

/** Draws the back of the hand and the sleeve. The hand's thick outline has round corners, to match the fingers. */
function backOfHand(hand: Point, knuckles: readonly Point[]): string {
  const [index, middle, ring, little] = knuckles as [Point, Point, Point, Point];
  const arm = towards([0, 0], [1, 0.85]);
  const onArm = (along: number, across: number) =>
    plus(plus(plus(hand, [4, 2]), arm, along), leftOf(arm), across);
  const back = [
    `M${at(index)}C${at(plus(index, [22, 0]))} ${at(onArm(36, 24))} ${at(onArm(56, 14))}`,
    `L${at(onArm(64, 14))}L${at(onArm(64, -14))}L${at(onArm(56, -14))}`,
    `C${at(onArm(40, -18))} ${at(plus(little, [16, 10]))} ${at(plus(little, [1, 1]))}`,
    `L${at(plus(ring, [2, 0]))}L${at(plus(middle, [2, 0]))}Z`,
  ];
  const sleeve = polygon([onArm(68, 26), onArm(84, 27), onArm(84, -27), onArm(68, -26)]);
  return [
    `<path d="${back.join('')}" fill="#000" stroke-width="25"/>`,
    `<path d="${sleeve}" stroke="#fff" stroke-width="12"/>`,
    `<path d="${sleeve}" fill="#000" stroke-width="6"/>`,
  ].join('');
}

function neck(startsAtNut: boolean): string {
  const end = startsAtNut ? top : 0;
  const frets = Array.from({ length: 5 }, (_, fret) => top + fret * fretHeight);
  const grid = [neckLeft, neckRight].map(x => `M${x} ${end}V${size.height}`);
  grid.push(...frets.map(y => `M${neckLeft} ${y}H${neckRight}`));
  const head = `M${neckLeft} ${top}L${neckLeft - 7} 0M${neckRight} ${top}L${neckRight + 7} 0`;
  const strings = Array.from({ length: 6 }, (_, string) =>
    stringLine(`M${stringX(string)} 0V${size.height}`, string),
  );
  return [
    `<path d="${grid.join('')}${startsAtNut ? head : ''}" stroke-width="2"/>`,
    startsAtNut ? `<path d="M${neckLeft} ${top}H${neckRight}" stroke-width="5"/>` : '',
    ...strings,
  ].join('');
}
