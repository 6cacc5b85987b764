/**
 * Fetches typefaces before a text needs them: when one arrives, all that is on the screen is laid out again. Those of
 * the first screen are named in index.html.
 */

import { textTheme } from './text_theme';

const load = (font: string, text?: string) => document.fonts.load(font, text).catch(() => {});

/** The accidentals come with the styles, but are unpacked when a text first has one. */
export const unpackAccidentals = () => void load('1em Accidentals', '♯');

/** What lessons emphasise, and their headlines. */
export function loadLessonTypefaces(): void {
  void load("700 1em 'Public Sans'");
  void load('300 1em Lato');
}

/** For what a language writes beyond the letters of English, so that it is there without a network too. */
export function loadLetters(language: string, sample: string): Promise<unknown> {
  const letters = new Set(sample.match(/(?![\0-\xff])\p{L}/gu));
  if (letters.size === 0) return Promise.resolve();
  const styles = Object.values(textTheme(false, language)).map(
    ({ fontWeight, fontFamily }) => `${fontWeight} 1em ${fontFamily.replace(/, Accidentals.*/, '')}`,
  );
  // What is emphasised in a text has no style of its own.
  const fonts = new Set([...styles, "700 1em 'Public Sans'"]);
  return Promise.all([...fonts].map(font => load(font, [...letters].join(''))));
}
