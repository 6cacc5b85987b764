/** Selects the CSS rules that a piece of HTML needs, so that a page can show it before the style sheets are loaded. */

/** Splits a minified style sheet into its top-level rules: `a{b{c}}` has the head `a` and the body `b{c}`. */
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

/** Splits "a, b" into its selectors. Commas in brackets, as in `:is(a, b)`, don't separate selectors. */
const selectorsOf = (head: string) => head.match(/([^,(]|\(([^()]|\([^()]*\))*\))+/g) ?? [];

/** Returns the rules whose classes all occur in `words`. Leaves out `@font-face` and `@keyframes`. */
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

/** Removes the definitions of variables that the style sheet never uses. */
function removeUnusedVariables(css: string): string {
  const used = new Set([...css.matchAll(/var\((--[\w-]+)/g)].map(([, name]) => name));
  const rest = css.replace(/(--[\w-]+):[^;{}]*;?/g, (line, name) => (used.has(name) ? line : ''));
  return rest === css ? css : removeUnusedVariables(rest);
}

export function neededStyles(css: string, markup: string): string {
  const words = new Set(markup.match(/[\w-]+/g));
  return removeUnusedVariables(matchingRules(css, words)).replace(/[^{}]*\{;*\}/g, '');
}

/** Returns the `@font-face` rules for the font files that the page preloads. In `css`, file names end with a hash. */
export function namedTypefaces(css: string, page: string): string {
  const names = Array.from(page.matchAll(/([\w-]+)\.woff2/g), ([, name]) => `/${name}-`);
  return [...blocks(css)]
    .filter(([head, body]) => head === '@font-face' && names.some(name => body.includes(name)))
    .map(([head, body]) => `${head}{${body}}`)
    .join('');
}
