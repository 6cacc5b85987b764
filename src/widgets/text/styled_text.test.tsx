/*
 * Checks the path of translated text from tag parsing to drawn HTML, and the capitalizing of such
 * texts. The parser cases compare plain object trees, while the drawing cases render to static
 * markup, so no browser is needed.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { describe, expect, it } from 'vitest';
import { capitalize } from '../../l10n/casing';
import { parseTags } from './inline_tags';
import { StyledText, tags } from './styled_text';

/**
 * Without further arguments the content is an empty array, which is what `<question/>` and
 * `<question></question>` both parse to.
 */
const part = (tag: string, ...content: ReturnType<typeof parseTags>) => ({ tag, content });

describe('inline tags', () => {
  it.each([
    ['no tags, 2 < 3', ['no tags, 2 < 3']],
    ['a <b>bold</b> word', ['a ', part('b', 'bold'), ' word']],
    ['<i>you <b>lose</b> it</i>', [part('i', 'you ', part('b', 'lose'), ' it')]],
    ['What is <question/>?', ['What is ', part('question'), '?']],
    ['What is <question></question>?', ['What is ', part('question'), '?']],
    ['<b>open', [part('b', 'open')]],
    ['closed</b> twice', ['closed', ' twice']],
  ])('parseTags finds the inline tags in %j', (text, expected) => expect(parseTags(text)).toEqual(expected));

  it("translated texts can't insert HTML, because unknown tags are removed", () => {
    const drawn = renderToStaticMarkup(
      <StyledText extraTags={{ question: () => <em>?</em> }}>
        {'<img src=x onerror=alert(1)> <script>1</script> <question/>'}
      </StyledText>,
    );
    // `<img …>` has attributes, so the tag pattern doesn't match it and React escapes it as text.
    // `<script>` matches but has no drawing function, so its content "1" remains.
    expect(drawn).toBe(
      '<span>&lt;img src=x onerror=alert(1)&gt; </span><span>1</span><span> </span><em>?</em>',
    );
  });

  it.each([
    ['fr', true],
    ['zh_Hant', false],
    ['ja', false],
  ])('the tag <i> in a text in %s is drawn in italics: %s', (localeName, italic) => {
    // "zh_Hant" counts as Chinese because `tags` compares just the start of the locale name.
    const className = renderToStaticMarkup(tags(localeName).i?.('x'));
    expect(className.includes('dimmed')).toBe(!italic);
  });
});

describe('capital letters', () => {
  it.each([
    ['', ''],
    ['major', 'Major'],
    ['<b>major</b> chord', '<b>Major</b> chord'],
    ['<b>', '<b>'],
    ['<b', '<b'],
    ['♭5', '♭5'],
  ])('capitalize turns %j into %j', (text, expected) => expect(capitalize(text)).toBe(expected));
});
