/** How a text keeps together what belongs together. */

/** Languages that write "E position". The others write "position E". */
const lettersComeFirst = /^(en|de|nl|tr|ja|ko|zh)/;

/** No line ends between a single note letter and its word. The text may hold inline tags. */
export function keepNotesWithWords(text: string, localeName: string): string {
  const joined = lettersComeFirst.test(localeName)
    ? text.replace(/(?<![\p{L}\p{N}♯♭/])([A-G][♯♭]?(?:<\/\w+>)*) (?=(?:<\w+>)*\p{L})/gu, '$1\u00a0')
    : text;
  const whole = joined.replace(/(?<![\p{L}\p{N}♯♭])([A-G][♯♭]?-)(?=\p{L})/gu, '$1\u2060');
  return whole.replace(/ ((?:<\w+>)*[A-G][♯♭]?)(?![\p{L}\p{N}♯♭/-]|(?:<\/\w+>)*\u00a0)/gu, '\u00a0$1');
}

/**
 * Symbols such as "♭3", "D/F♯" or "2&4" run from left to right inside a text that runs from right to left. Their signs
 * have no direction of their own, and would change sides.
 */
export const isolateSymbols = (text: string): string =>
  text.replace(/[\w♯♭♮𝄪𝄫/+&]*[♯♭♮𝄪𝄫+&][\w♯♭♮𝄪𝄫/+&]*/gu, '\u2066$&\u2069');

/** Whole lines that run from left to right, signs at their ends too, on a page that runs from right to left. */
export const isolateLines = (text: string): string => text.replace(/.+/g, '\u2066$&\u2069');
