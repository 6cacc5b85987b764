import type { LessonTexts } from '../l10n/lesson_texts';

/** What a lesson says: a text of the catalogue, or signs that are the same in every language. */
export type Text = string | ((texts: LessonTexts) => string);

export interface LessonParagraph {
  kind: 'paragraph';
  text: Text;
}

export interface LessonBulletList {
  kind: 'bullets';
  items: readonly Text[];
  /** More room between the items, for those of several lines. */
  spaced: boolean;
}

/** Words in columns, each line with its name. */
export interface LessonTable {
  kind: 'table';
  lines: readonly { name: Text; words: readonly string[] }[];
}

/** What adds up to what, with arrows between the signs and the words. */
export interface LessonSums {
  kind: 'sums';
  lines: readonly (readonly [signs: string, result: Text])[];
}

export interface LessonSubtitle {
  kind: 'subtitle';
  text: Text;
  /** Whether room follows, as a diagram right below it needs none. */
  padded: boolean;
}

export interface LessonBreak {
  kind: 'break';
  height: number;
}

export const p = (text: Text): LessonParagraph => ({ kind: 'paragraph', text });

export const bullets = (...items: Text[]): LessonBulletList => ({ kind: 'bullets', items, spaced: false });

export const spacedBullets = (...items: Text[]): LessonBulletList => ({
  kind: 'bullets',
  items,
  spaced: true,
});

/** Each line is its name and its words, separated by commas. */
export const table = (...lines: (readonly [name: Text, words: string])[]): LessonTable => ({
  kind: 'table',
  lines: lines.map(([name, words]) => ({ name, words: words.split(', ') })),
});

export const sums = (...lines: LessonSums['lines']): LessonSums => ({ kind: 'sums', lines });

export const subtitle = (text: Text, { padded = true } = {}): LessonSubtitle => ({
  kind: 'subtitle',
  text,
  padded,
});

export const gap = (height = 24): LessonBreak => ({ kind: 'break', height });
