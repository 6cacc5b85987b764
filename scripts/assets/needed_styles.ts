/** Selects the CSS rules that some HTML needs, so that the HTML can be shown before the style sheets are loaded. */

/** Splits a minified style sheet into its top-level rules: `a{b{c}}` → head `a`, body `b{c}`. */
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

/** Splits a list of CSS selectors at its commas, except at commas in brackets: `a,:is(b,c)` → `a`, `:is(b,c)`. */
const selectorsOf = (head: string) => head.match(/([^,(]|\(([^()]|\([^()]*\))*\))+/g) ?? [];

/** Returns the CSS rules that use only classes from `words`. Leaves out `@font-face` and `@keyframes`. */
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

/** Removes the definitions of CSS variables that the style sheet never uses. */
function removeUnusedVariables(css: string): string {
  const used = new Set([...css.matchAll(/var\((--[\w-]+)/g)].map(([, name]) => name));
  const rest = css.replace(/(--[\w-]+):[^;{}]*;?/g, (line, name) => (used.has(name) ? line : ''));
  return rest === css ? css : removeUnusedVariables(rest);
}

export function neededStyles(css: string, markup: string): string {
  const words = new Set(markup.match(/[\w-]+/g));
  return removeUnusedVariables(matchingRules(css, words)).replace(/[^{}]*\{;*\}/g, '');
}

/** Returns the `@font-face` rules from `css` for the fonts that `page` preloads. */
export function preloadedFontFaces(css: string, page: string): string {
  // In the built style sheet, a hash follows the name of each font file: "/lato-Bx3k9_2a.woff2".
  const names = Array.from(page.matchAll(/([\w-]+)\.woff2/g), ([, name]) => `/${name}-`);
  return [...blocks(css)]
    .filter(([head, body]) => head === '@font-face' && names.some(name => body.includes(name)))
    .map(([head, body]) => `${head}{${body}}`)
    .join('');
}
