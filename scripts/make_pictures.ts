/**
 * Draws the pictures of the lessons: a neck, and fingers on it that come in from the side of the thin strings. Black on
 * white, which the app replaces by the theme's colours. They are upright and for the right hand; the app turns and
 * mirrors them.
 */
import { mkdirSync, writeFileSync } from 'node:fs';

/** Which finger (1 the index to 4 the little one) presses which string (0 the low E) at which fret of the picture. */
interface Fingertip {
  finger: number;
  string: number;
  fret: number;
  /** A finger that lies flat covers every string from this one to the thinnest. */
  flat?: boolean;
}

const tips = (notation: string): Fingertip[] =>
  notation.split(' ').map(tip => {
    const [finger, string, fret] = [...tip].map(Number) as [number, number, number];
    return { finger, string, fret, flat: tip.endsWith('-') };
  });

// Each group reads finger, string, fret; a dash makes the finger lie flat.
const openChords: Record<string, string> = {
  cmajor: '141 222 313',
  amajor: '122 232 342',
  aminor: '141 222 332',
  gmajor: '112 203 353',
  gmajor_bis: '112 203 343 453',
  emajor: '131 212 322',
  eminor: '212 322',
  dmajor: '132 252 343',
  dminor: '151 232 343',
};
const barreChords: Record<string, string> = {
  amajor_barre: '101- 232 313 423',
  aminor_barre: '101- 313 423',
  dmajor_barre: '111- 223 333 443',
  dminor_barre: '111- 242 323 433',
};

const width = 240;
const height = 280;
const left = 30;
const gap = 20;
const right = left + 5 * gap;

/** Frets get shorter up the neck. */
const fretLines = (first: number) =>
  Array.from({ length: 6 }, (_, fret) => first + fret * 50 - fret * (fret - 1));

const line = (x1: number, y1: number, x2: number, y2: number, thickness: number) =>
  `<path d="M${x1} ${y1}L${x2} ${y2}" stroke-width="${thickness}"/>`;

function neck(frets: readonly number[], hasNut: boolean): string {
  const [top = 0] = frets;
  const edge = 9;
  const sides = [left - edge, right + edge].map(x => line(x, hasNut ? top : 0, x, height, 2.5));
  const head = hasNut
    ? `<path d="M${left - edge} ${top}L${left - edge - 12} 0M${right + edge} ${top}L${right + edge + 12} 0" stroke-width="2.5"/>`
    : '';
  const wires = frets.map((y, fret) => line(left - edge, y, right + edge, y, hasNut && fret === 0 ? 7 : 2.5));
  const middles = frets.slice(1).map((y, fret) => (y + (frets[fret] ?? 0)) / 2);
  const marks = (hasNut ? [2, 4] : [0, 2, 4]).map(
    fret => `<circle cx="${(left + right) / 2}" cy="${middles[fret]}" r="4.5" fill="#000" stroke="none"/>`,
  );
  const strings = Array.from({ length: 6 }, (_, string) =>
    line(left + string * gap, 0, left + string * gap, height, 2.6 - string * 0.3),
  );
  return [...sides, head, ...wires, ...marks, ...strings].join('');
}

function finger(
  { finger, string, fret, flat }: Fingertip,
  all: readonly Fingertip[],
  frets: readonly number[],
) {
  const behind = frets[fret - 1] ?? 0;
  const before = frets[fret] ?? 0;
  // Fingers on one fret lie beside each other, each as near to the fret as it gets.
  const beside = all.filter(other => other.fret === fret && !other.flat).map(other => other.finger);
  const place = beside.indexOf(finger);
  const y = flat ? (behind + before) / 2 + 4 : before - 15 - (beside.length - 1 - place) * 15;
  const x = left + string * gap - (flat ? 6 : 0);
  const entry = flat ? y + 4 : y * 0.75 + (44 + finger * 42) * 0.25;
  const path = `M${width + 20} ${entry.toFixed(1)}C${width - 40} ${entry.toFixed(1)} ${x + 50} ${y - (flat ? 0 : 5)} ${x} ${y}`;
  return [
    `<path d="${path}" stroke-width="23"/>`,
    `<path d="${path}" stroke="#fff" stroke-width="18.5"/>`,
    flat ? '' : `<rect x="${x - 6}" y="${y - 5}" width="11" height="10" rx="4.5" stroke-width="1.5"/>`,
  ].join('');
}

function picture(notation: string | undefined, hasNut: boolean): string {
  const frets = fretLines(hasNut ? 34 : 18);
  const all = notation ? tips(notation) : [];
  const drawing = neck(frets, hasNut) + all.map(tip => finger(tip, all, frets)).join('');
  // A neck alone stands in the middle; with fingers it leaves them room.
  const x = notation ? 0 : (left + right - width) / 2;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} 0 ${width} ${height}" fill="none" stroke="#000" stroke-linecap="round" stroke-linejoin="round">${drawing}</svg>\n`;
}

const folder = 'public/assets/svg';
mkdirSync(folder, { recursive: true });
for (const [name, notation] of Object.entries(openChords))
  writeFileSync(`${folder}/${name}.svg`, picture(notation, true));
for (const [name, notation] of Object.entries(barreChords))
  writeFileSync(`${folder}/${name}.svg`, picture(notation, false));
writeFileSync(`${folder}/neck.svg`, picture(undefined, false));
