/** Draws the upper part of a guitar: the head with its tuning pegs, the nut and the first frets. */

import { stringLine, svg } from './drawing';

const size = { width: 240, height: 280 };
const [left, right] = [78, 162];
const nut = 92;
const fretHeight = 37;
const stringX = (string: number) => left + 7 + string * 14;

/** Position of each string's tuning peg, starting with the low E. */
const tuners = [
  [86, 70],
  [84, 46],
  [82, 22],
  [158, 22],
  [156, 46],
  [154, 70],
] as const;

const head = `M${left} ${nut}Q64 86 64 66L67 20Q68 8 82 8Q102 13 120 8Q138 13 158 8Q172 8 173 20L176 66Q176 86 ${right} ${nut}Z`;
const board = `M${left} ${nut}H${right}V${size.height}H${left}Z`;

export function guitarNeck(): string {
  const keys = tuners.map(([x, y], string) =>
    string < 3 ? `M${x} ${y}H52M48 ${y - 4}v8` : `M${x} ${y}H188M192 ${y - 4}v8`,
  );
  const frets = [1, 2, 3, 4].map(fret => `M${left} ${nut + fret * fretHeight}H${right}`);
  const marks = [3, 5].map(fret => [size.width / 2, nut + (fret - 0.5) * fretHeight] as const);
  const strings = tuners.map(([x, y], string) =>
    stringLine(`M${x} ${y}L${stringX(string)} ${nut}V${size.height}`, string),
  );
  const dots = [...tuners, ...marks].map(
    ([x, y]) => `<circle cx="${x}" cy="${y}" r="4" fill="#fff" stroke="none"/>`,
  );
  return svg(size, [
    `<path d="${keys.join('')}" stroke-width="9"/>`,
    `<path d="${head}${board}" fill="#000" stroke="none"/>`,
    `<g stroke="#fff"><path d="M${left} ${nut}H${right}" stroke-width="5"/><path d="${frets.join('')}" stroke-width="2"/>${strings.join('')}</g>`,
    ...dots,
  ]);
}
