/**
 * Fetches typefaces before a text needs them: when one arrives, all that is on the screen is laid out again. Those of
 * the first screen are named in index.html.
 */

import { type TextStyle, textTheme } from './text_theme';

const load = (font: string, text?: string) => document.fonts.load(font, text).catch(() => {});

/** The accidentals come with the styles, but are unpacked when a text first has one. */
export const unpackAccidentals = () => void load('1em Accidentals', '♯');

/** A style's own typeface, without those that stand in for it. */
const named = ({ fontFamily }: TextStyle) => fontFamily.replace(/, Accidentals.*/, '');

/** What a language's lessons emphasise, and their headlines. */
export function loadLessonTypefaces(language: string): void {
  const { bodyMedium, headlineLarge } = textTheme(false, language);
  void load(`700 1em ${named(bodyMedium)}`);
  void load(`${headlineLarge.fontWeight} 1em ${named(headlineLarge)}`);
}

/** For what a language writes beyond the letters of English, so that it is there without a network too. */
export function loadLetters(language: string, sample: string): Promise<unknown> {
  const letters = new Set(sample.match(/(?![\0-\xff])\p{L}/gu));
  if (letters.size === 0) return Promise.resolve();
  const styles = textTheme(false, language);
  const fonts = Object.values(styles).map(style => `${style.fontWeight} 1em ${named(style)}`);
  // What is emphasised in a text has no style of its own.
  fonts.push(`700 1em ${named(styles.bodyMedium)}`);
  return Promise.all([...new Set(fonts)].map(font => load(font, [...letters].join(''))));
}
