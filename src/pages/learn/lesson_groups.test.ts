/*
 * Checks that grouping by tier or theme loses no lesson and keeps the order of `scrollIndex`.
 */
import { expect, test } from 'vitest';
import { englishTexts } from '../../l10n/texts';
import { Lesson } from '../../lessons/lesson';
import { LessonSort } from '../../lessons/lesson_sort';
import { groupedLessons } from './lesson_groups';

test.each([
  [LessonSort.tier, 'Level 0', 'Level XIII'],
  [LessonSort.theme, 'Diagrams', 'Intervals'],
])('grouped by %s, each lesson is under exactly one heading, from %s to %s', (sort, first, last) => {
  const groups = groupedLessons(englishTexts, sort);
  // A map keeps insertion order, so these are the top and bottom headings.
  const headings = [...groups.keys()];
  expect([headings[0], headings.at(-1)]).toEqual([first, last]);
  const lessons = [...groups.values()].flat();
  expect(new Set(lessons).size).toBe(Lesson.values.length);
  // Flattened groups must already be sorted, across headings as well as within each.
  expect(lessons).toEqual(lessons.toSorted((a, b) => a.scrollIndex(sort) - b.scrollIndex(sort)));
});
