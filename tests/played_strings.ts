import type { Page } from 'playwright-core';

/**
 * Starts to record which strings the diagrams on a page play. Returns a function that returns the names of all strings
 * played since then, such as "High E".
 */
export async function recordPlayedStrings(page: Page): Promise<() => Promise<string[]>> {
  const played = await page.evaluateHandle(() => {
    const strings: string[] = [];
    const { animate } = Element.prototype;
    // Diagrams animate the dot of a note when the note is played. The name of a dot starts with "High E string".
    Element.prototype.animate = function (...options) {
      const [, string] = /^(.+) string/.exec(this.ariaLabel ?? '') ?? [];
      if (string) strings.push(string);
      return animate.apply(this, options);
    };
    return strings;
  });
  return () => played.jsonValue();
}
