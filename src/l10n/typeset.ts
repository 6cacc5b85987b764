/** Adds invisible characters to texts: against unwanted line breaks, and for symbols inside right-to-left text. */

/** Languages that write "E position". All others write "position E". */
const lettersComeFirst = /^(en|de|nl|tr|ja|ko|zh)/;

/** Space before the number in a name such as "major 7". Doesn't match counts such as "has 7 notes". */
const beforeLastNumber =
  /(?<=\p{L}(?:<\/\w+>)*) (?=(?:<\w+>)*[♭♯]*\d+(?![\d\p{L}]|(?:<\/?\w+>)* (?:<\w+>)*\p{L}))/gu;

/** Space between "drop" or a Korean word and a number, as in "drop 2 voicings". There the number is never a count. */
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
 * Marks symbols such as "♭3" and "D/F♯" as left-to-right inside Arabic text. Without this, browsers would move the
 * accidental to the other side: "3♭".
 */
export const isolateSymbols = (text: string): string =>
  text.replace(/[\w♯♭♮𝄪𝄫/+&]*[♯♭♮𝄪𝄫+&][\w♯♭♮𝄪𝄫/+&]*/gu, '\u2066$&\u2069');

/** Marks each line of a text as left-to-right. Keeps punctuation at the end of English lines on Arabic pages. */
export const isolateLines = (text: string): string => text.replace(/.+/g, '\u2066$&\u2069');
