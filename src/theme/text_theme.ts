/** Text styles. Sizes and spacings are in CSS pixels, line heights are multiples of the font size. */

const systemFonts = "Accidentals, 'Roboto Variable', system-ui, sans-serif";
const lato = `Lato, ${systemFonts}`;
const dmSans = `'DM Sans Variable', ${systemFonts}`;
const inter = `'Inter Variable', ${systemFonts}`;
const publicSans = `'Public Sans', ${systemFonts}`;
const roboto = systemFonts;

/**
 * Font for each language. A font must contain all letters of the language: otherwise the browser mixes two fonts within
 * a word.
 */
interface Fonts {
  /** Font for all languages that this object doesn't list. */
  readonly usual: string;
  readonly [language: string]: string;
}

/** Font for Latin letters in languages whose own letters use the device's font, such as Japanese. */
const latinLetterFonts = { ar: publicSans, ja: publicSans, ko: publicSans, zh: publicSans };

interface StyleRow {
  readonly fonts: Fonts;
  readonly sizes: readonly [normal: number, small: number];
  readonly lineHeight: number;
  readonly weight?: number;
  readonly letterSpacing?: number;
  readonly wordSpacing?: number;
}

const headline: Fonts = { usual: lato, tr: dmSans, ru: roboto, ...latinLetterFonts };
const heading: Fonts = { usual: dmSans, ru: inter, ...latinLetterFonts };
const reading: Fonts = { usual: publicSans, ru: roboto };

// biome-ignore format: a table
const styles = {
  displayLarge:   { fonts: reading, sizes: [57, 57], lineHeight: 1.12, letterSpacing: -0.25 },
  displayMedium:  { fonts: reading, sizes: [45, 45], lineHeight: 1.16 },
  displaySmall:   { fonts: reading, sizes: [36, 36], lineHeight: 1.22 },
  headlineLarge:  { fonts: headline, sizes: [34, 32], lineHeight: 1.25, weight: 300, letterSpacing: 4, wordSpacing: 8 },
  headlineMedium: { fonts: heading, sizes: [28, 26], lineHeight: 1.29, weight: 300, letterSpacing: 4, wordSpacing: 4 },
  headlineSmall:  { fonts: heading, sizes: [22, 20], lineHeight: 1.33, weight: 300, letterSpacing: 2, wordSpacing: 2 },
  titleLarge:     { fonts: heading, sizes: [26, 24], lineHeight: 1.5 },
  titleMedium:    { fonts: heading, sizes: [22, 20], lineHeight: 1.5, weight: 500, letterSpacing: 0.15 },
  titleSmall:     { fonts: heading, sizes: [20, 18], lineHeight: 1.5, weight: 500, letterSpacing: 0.1 },
  bodyLarge:      { fonts: reading, sizes: [18, 16], lineHeight: 1.5, letterSpacing: 0.5 },
  bodyMedium:     { fonts: reading, sizes: [16, 14], lineHeight: 1.5, letterSpacing: 0.25 },
  bodySmall:      { fonts: reading, sizes: [14, 12], lineHeight: 1.4, letterSpacing: 0.4 },
  labelLarge:     { fonts: reading, sizes: [14, 12], lineHeight: 1.4, letterSpacing: 0.1 },
  labelMedium:    { fonts: reading, sizes: [13, 12], lineHeight: 1.4, letterSpacing: 0.5 },
  labelSmall:     { fonts: reading, sizes: [12, 12], lineHeight: 1.4, letterSpacing: 0.5 },
} as const satisfies Record<string, StyleRow>;

export type TextStyleName = keyof typeof styles;

export type TextStyle = {
  readonly fontFamily: string;
  readonly fontSize: string;
  readonly fontWeight: number;
  readonly lineHeight: number;
  readonly letterSpacing: string;
  readonly wordSpacing: string;
};

/** Width, in pixels, of the narrowest screen on which headings have their full size. */
const FULL_HEADING_WIDTH = 300;

/** Width, in pixels, of the widest screen that uses the small font sizes. */
export const SMALL_SCREEN = 360;

/**
 * Returns a font size that grows with the browser's text size. Headings stop growing before their words get wider than
 * the screen.
 */
const fontSize = (size: number) =>
  size < 20 ? `${size / 16}rem` : `min(${size / 16}rem, ${((size / FULL_HEADING_WIDTH) * 100).toFixed(2)}vw)`;

/** Returns the text styles for a screen size and a language. */
export function textTheme(smallScreen: boolean, language: string): Record<TextStyleName, TextStyle> {
  const code = language.slice(0, 2);
  const marks = code === 'zh' ? "'Chinese Marks', " : '';
  // Arabic letters are joined, and extra spacing would separate them.
  const spacing = (pixels = 0) => `${code === 'ar' ? 0 : pixels}px`;
  const style = (row: StyleRow): TextStyle => ({
    fontFamily: marks + (row.fonts[code] ?? row.fonts.usual),
    fontSize: fontSize(row.sizes[smallScreen ? 1 : 0]),
    fontWeight: row.weight ?? 400,
    lineHeight: row.lineHeight,
    letterSpacing: spacing(row.letterSpacing),
    wordSpacing: spacing(row.wordSpacing),
  });
  return Object.fromEntries(
    Object.entries<StyleRow>(styles).map(([name, row]) => [name, style(row)]),
  ) as Record<TextStyleName, TextStyle>;
}
