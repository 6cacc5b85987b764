import type { LessonTexts } from '../l10n/lesson_texts';

/** Translated text (`t => t.lessonTitle`), or a string that is the same in all languages, such as "F♯". */
export type Text = string | ((texts: LessonTexts) => string);

export interface Paragraph {
  kind: 'paragraph';
  text: Text;
}

export interface BulletList {
  kind: 'bullets';
  items: readonly Text[];
  /** True to add empty space between the bullet points, for example if they are several lines long. */
  spaced: boolean;
}

/** Table whose first column contains the name of each row. */
export interface Table {
  kind: 'table';
  /** Rows of the table. The words are separated by commas, such as "do, re, mi", and each word is in its own column. */
  lines: readonly (readonly [name: Text, words: Text])[];
}

/** Lines with an arrow or an equals sign between two columns, such as "R + 3 + 5 → Major". */
export interface Sums {
  kind: 'sums';
  isEqual: boolean;
  lines: readonly (readonly [signs: string, result: Text])[];
}

export interface Subtitle {
  kind: 'subtitle';
  text: Text;
  /** True to add space below the subtitle. A diagram below the subtitle doesn't need the space. */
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

/** Creates a table. Each row has a name and words that are separated by commas: ['C major', 'C, D, E']. */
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
