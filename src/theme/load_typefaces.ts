/**
 * Fetches typefaces before a text needs them: when one arrives, all that is on the screen is laid out again. Those of
 * the first screen are named in index.html.
 */

const load = (font: string, text?: string) => void document.fonts.load(font, text).catch(() => {});

/** The accidentals come with the styles, but are unpacked when a text first has one. */
export const unpackAccidentals = () => load('1em Accidentals', '♯');

/** What lessons emphasise, and their headlines. */
export function loadLessonTypefaces(): void {
  load("700 1em 'Public Sans'");
  load('300 1em Lato');
}
