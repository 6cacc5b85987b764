/** Reads the inline tags of a text: `<b>`, nested ones too, and empty ones such as `<question/>`. */

export type TaggedText = readonly (string | TaggedPart)[];

export interface TaggedPart {
  readonly tag: string;
  readonly content: TaggedText;
}

const TAG = /<(\/?)([a-zA-Z]\w*)\s*(\/?)>/g;

/** A tag that is never closed reaches to the end of what it stands in; a closing one without a start is left out. */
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
