/** Parses the inline tags of translated texts, such as `<b>bold</b>` and `<question/>`. Tags can be nested. */

export type TaggedText = readonly (string | TaggedPart)[];

export interface TaggedPart {
  readonly tag: string;
  readonly content: TaggedText;
}

const TAG = /<(\/?)([a-zA-Z]\w*)\s*(\/?)>/g;

/**
 * Splits a text into strings and inline tags. A tag without a closing tag ends with the surrounding tag or with the
 * text. A closing tag without an opening tag is ignored.
 */
export function parseTags(text: string): TaggedText {
  const root: (string | TaggedPart)[] = [];
  const open = [{ tag: '', content: root }];
  let end = 0;
  const add = (part: string | TaggedPart) => part !== '' && open.at(-1)?.content.push(part);

  for (const match of text.matchAll(TAG)) {
    const [all, closing, tag = '', empty] = match;
    add(text.slice(end, match.index));
    end = match.index + all.length;
    if (closing) {
      const start = open.findLastIndex(part => part.tag === tag);
      if (start > 0) open.length = start;
    } else {
      const part = { tag, content: [] };
      add(part);
      if (!empty) open.push(part);
    }
  }
  add(text.slice(end));
  return root;
}
