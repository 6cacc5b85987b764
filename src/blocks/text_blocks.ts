import type { LessonTexts } from '../l10n/lesson_texts';

/** What a lesson says: a text of the catalogue, or signs that are the same in every language. */
export type Text = string | ((texts: LessonTexts) => string);

export interface Paragraph {
  kind: 'paragraph';
  text: Text;
}

export interface BulletList {
  kind: 'bullets';
  items: readonly Text[];
  /** More room between the items, for those of several lines. */
  spaced: boolean;
}

/** Words in columns, each line with its name. */
export interface Table {
  kind: 'table';
  /** The words stand behind the name, each in a column: "do, re, mi". */
  lines: readonly (readonly [name: Text, words: Text])[];
}

/** Signs and what they are or add up to, in two columns with an equals sign or an arrow between them. */
export interface Sums {
  kind: 'sums';
  isEqual: boolean;
  lines: readonly (readonly [signs: string, result: Text])[];
}

export interface Subtitle {
  kind: 'subtitle';
  text: Text;
  /** Whether room follows, as a diagram right below it needs none. */
  padded: boolean;
}

export interface Break {
  kind: 'break';
  height: number;
}

export const p = (text: Text): Paragraph => ({ kind: 'paragraph', text });

export const bullets = (...items: Text[]): BulletList => ({ kind: 'bullets', items, spaced: false });

export const spacedBullets = (...items: Text[]): BulletList => ({
  kind: 'bullets',
  items,
  spaced: true,
});

/** Each line is its name and its words, separated by commas. */
export const table = (...lines: Table['lines']): Table => ({ kind: 'table', lines });

export const sums = (...lines: Sums['lines']): Sums => ({ kind: 'sums', isEqual: false, lines });

export const meanings = (...lines: Sums['lines']): Sums => ({
  kind: 'sums',
  isEqual: true,
  lines,
});

export const subtitle = (text: Text, { padded = true } = {}): Subtitle => ({
  kind: 'subtitle',
  text,
  padded,
});

export const gap = (height = 24): Break => ({ kind: 'break', height });
