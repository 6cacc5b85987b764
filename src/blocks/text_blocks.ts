import type { LessonTexts } from '../l10n/lesson_texts';

/** Translated text (`t => t.lessonTitle`), or a plain string that is the same in every language, such as "F♯". */
export type Text = string | ((texts: LessonTexts) => string);

export interface Paragraph {
  kind: 'paragraph';
  text: Text;
}

export interface BulletList {
  kind: 'bullets';
  items: readonly Text[];
  /** Adds space between the items, for items of several lines. */
  spaced: boolean;
}

/** Table of words, one row for each name. */
export interface Table {
  kind: 'table';
  /** Each word of a comma-separated text such as "do, re, mi" has its own column after the name. */
  lines: readonly (readonly [name: Text, words: Text])[];
}

/** Two columns with an equals sign or an arrow between them, such as "R + 3 + 5 → major". */
export interface Sums {
  kind: 'sums';
  isEqual: boolean;
  lines: readonly (readonly [signs: string, result: Text])[];
}

export interface Subtitle {
  kind: 'subtitle';
  text: Text;
  /** Adds space below the subtitle. A diagram that follows needs none. */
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

/** Makes a table from rows of a name and its comma-separated words: `['C major', 'C, D, E']`. */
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
