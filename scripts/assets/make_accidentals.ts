/**
 * Creates a font with the accidentals ♭ ♮ ♯ 𝄫 𝄪. The app's other fonts lack these signs, and the fonts of devices draw
 * them too thin, too wide or too low. After changing this file, run it and commit src/theme/accidentals.otf.
 */
import { writeFileSync } from 'node:fs';
import opentype, { type Path } from 'opentype.js';

const { Font, Glyph } = opentype;

/** Line widths of the accidentals, in thousandths of the font size. */
const VERTICAL_STROKE = 70;
const HORIZONTAL_STROKE = 90;

type Point = readonly [x: number, y: number];

function polygon(path: Path, ...points: Point[]): void {
  for (const [index, [x, y]] of points.entries()) {
    if (index === 0) path.moveTo(x, y);
    else path.lineTo(x, y);
  }
  path.close();
}

const stem = (path: Path, x: number, bottom: number, top: number) =>
  polygon(path, [x, bottom], [x + VERTICAL_STROKE, bottom], [x + VERTICAL_STROKE, top], [x, top]);

/** Draws a thick stroke that rises by `rise` from left to right. */
const bar = (path: Path, left: number, right: number, bottom: number, rise: number) =>
  polygon(
    path,
    [left, bottom],
    [right, bottom + rise],
    [right, bottom + rise + HORIZONTAL_STROKE],
    [left, bottom + HORIZONTAL_STROKE],
  );

function flat(path: Path, x: number): void {
  const inner = x + VERTICAL_STROKE;
  path.moveTo(x, -16);
  path.curveTo(x + 150, 88, x + 282, 196, x + 282, 330);
  path.curveTo(x + 282, 410, x + 236, 452, x + 176, 452);
  path.curveTo(x + 136, 452, x + 100, 434, inner, 404);
  path.lineTo(inner, 790);
  path.lineTo(x, 790);
  path.close();
  path.moveTo(inner, 136);
  path.lineTo(inner, 320);
  path.curveTo(x + 96, 352, x + 124, 368, x + 148, 368);
  path.curveTo(x + 178, 368, x + 194, 348, x + 194, 314);
  path.curveTo(x + 194, 250, x + 142, 196, inner, 136);
  path.close();
}

function natural(path: Path): void {
  stem(path, 48, 152, 800);
  stem(path, 248, -90, 560);
  bar(path, 48, 248 + VERTICAL_STROKE, 136, 52);
  bar(path, 48, 248 + VERTICAL_STROKE, 424, 52);
}

function sharp(path: Path): void {
  stem(path, 122, -70, 748);
  stem(path, 286, -30, 788);
  bar(path, 30, 450, 172, 72);
  bar(path, 30, 450, 446, 72);
}

function doubleSharp(path: Path): void {
  const [left, right, bottom, top] = [40, 420, 170, 550];
  const half = HORIZONTAL_STROKE / Math.SQRT2;
  polygon(path, [left, bottom + half], [left + half, bottom], [right, top - half], [right - half, top]);
  polygon(path, [left + half, top], [left, top - half], [right - half, bottom], [right, bottom + half]);
  for (const x of [left, right - 120]) {
    for (const y of [bottom, top - 120])
      polygon(path, [x, y], [x + 120, y], [x + 120, y + 120], [x, y + 120]);
  }
}

function glyph(sign: string, advanceWidth: number, draw: (path: Path) => void) {
  const path = new opentype.Path();
  draw(path);
  const unicode = sign.codePointAt(0) ?? 0;
  return new Glyph({ name: `u${unicode.toString(16).toUpperCase()}`, unicode, advanceWidth, path });
}

const font = new Font({
  familyName: 'Accidentals',
  styleName: 'Regular',
  unitsPerEm: 1000,
  ascender: 950,
  descender: -250,
  glyphs: [
    new Glyph({ name: '.notdef', advanceWidth: 500, path: new opentype.Path() }),
    glyph('♭', 330, path => flat(path, 44)),
    glyph('♮', 370, natural),
    glyph('♯', 480, sharp),
    glyph('𝄫', 560, path => {
      flat(path, 44);
      flat(path, 272);
    }),
    glyph('𝄪', 460, doubleSharp),
  ],
});
writeFileSync(new URL('../../src/theme/accidentals.otf', import.meta.url), Buffer.from(font.toArrayBuffer()));
