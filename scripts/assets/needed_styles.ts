/** Finds what a piece of the app's markup needs of its style sheets, for what has to stand before they are there. */

/** Rules and blocks of a minified style sheet, each with what stands in its braces. */
function* blocks(css: string): Generator<[head: string, body: string]> {
  let depth = 0;
  let start = 0;
  let open = 0;
  for (let i = 0; i < css.length; i++) {
    if (css[i] === '{' && depth++ === 0) open = i;
    if (css[i] === '}' && --depth === 0) {
      yield [css.slice(start, open).replace(/^.*;/s, '').trim(), css.slice(open + 1, i)];
      start = i + 1;
    }
  }
}

/** Commas in brackets part nothing. */
const selectorsOf = (head: string) => head.match(/([^,(]|\(([^()]|\([^()]*\))*\))+/g) ?? [];

/** The rules whose classes all occur in the markup. Nothing moves yet, and typefaces are named elsewhere. */
function matchingRules(css: string, words: ReadonlySet<string>): string {
  const matches = (selector: string) =>
    !/::?(-webkit|-moz|view-transition)/.test(selector) &&
    [...selector.matchAll(/\.([\w-]+)/g)].every(([, name = '']) => words.has(name));
  return [...blocks(css)]
    .map(([head, body]) => {
      if (/^@(media|supports|container)/.test(head)) {
        const inner = matchingRules(body, words);
        return inner && `${head}{${inner}}`;
      }
      const selectors = head.startsWith('@') ? [] : selectorsOf(head).filter(matches);
      return selectors.length ? `${selectors.join(',')}{${body}}` : '';
    })
    .join('');
}

/** The style sheet without the variables that nothing in it uses. */
function withoutIdleVariables(css: string): string {
  const used = new Set([...css.matchAll(/var\((--[\w-]+)/g)].map(([, name]) => name));
  const rest = css.replace(/(--[\w-]+):[^;{}]*;?/g, (line, name) => (used.has(name) ? line : ''));
  return rest === css ? css : withoutIdleVariables(rest);
}

export function neededStyles(css: string, markup: string): string {
  const words = new Set(markup.match(/[\w-]+/g));
  return withoutIdleVariables(matchingRules(css, words)).replace(/[^{}]*\{;*\}/g, '');
}

/** The typefaces whose files a page names itself. There they don't have the hash of their content yet. */
export function namedTypefaces(css: string, page: string): string {
  const names = Array.from(page.matchAll(/([\w-]+)\.woff2/g), ([, name]) => `/${name}-`);
  return [...blocks(css)]
    .filter(([head, body]) => head === '@font-face' && names.some(name => body.includes(name)))
    .map(([head, body]) => `${head}{${body}}`)
    .join('');
}
