/** How a text keeps together what belongs together. */

/** Languages that write "E position". The others write "position E". */
const lettersComeFirst = /^(en|de|nl|tr|ja|ko|zh)/;

/** The blank in "major 7" where the sentence doesn't go on with what is counted, as in "has 7 notes". */
const beforeLastNumber =
  /(?<=\p{L}(?:<\/\w+>)*) (?=(?:<\w+>)*[♭♯]*\d+(?![\d\p{L}]|(?:<\/?\w+>)* (?:<\w+>)*\p{L}))/gu;

/** What goes by a number wherever it stands: "drop 2 voicings". Korean writes words in one with the number of things. */
const beforeNameNumber = /(?<=drop|дроп|دروب|\p{Script=Hangul}) (?=[♭♯]*\d)/giu;

/** The place before the number in "短3度" (minor third) and "半音3つ" (3 semitones), where Japanese could break the line. */
const insideJapaneseInterval = /(?<=[短長減増]|完全|半音)(?=(?:<\/?\w+>)*\d)/gu;

/**
 * Joins a note letter and its word, and a name and its number, so that no line ends between them. The text may contain
 * inline tags.
 */
export function keepTogether(text: string, localeName: string): string {
  const japanese = localeName === 'ja' ? text.replace(insideJapaneseInterval, '\u2060') : text;
  const numbered = japanese.replace(beforeLastNumber, '\u00a0').replace(beforeNameNumber, '\u00a0');
  const joined = lettersComeFirst.test(localeName)
    ? numbered.replace(/(?<![\p{L}\p{N}♯♭/])([A-G][♯♭]?(?:<\/\w+>)*) (?=(?:<\w+>)*\p{L})/gu, '$1\u00a0')
    : numbered;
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
