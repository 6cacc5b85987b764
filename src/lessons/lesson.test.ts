import { expect, test } from 'vitest';
import { Lesson } from './lesson';
import { LessonSort } from './lesson_sort';
import { LessonTier } from './lesson_tier';

const { theme, tier } = LessonSort;

test('levels rise through the curriculum, and each list has a place of its own for every lesson', () => {
  const levels = Lesson.values.map(lesson => lesson.tier.index);
  expect(levels).toEqual(levels.toSorted((a, b) => a - b));
  expect([...Lesson.byTier.values()].flat()).toEqual(Lesson.values);
  expect(Lesson.byTier.get(LessonTier.tier0)).toEqual([Lesson.diagramBasics, Lesson.noteNames]);
  for (const sort of LessonSort.values)
    expect(new Set(Lesson.values.map(lesson => lesson.scrollIndex(sort))).size).toBe(68);
  expect(Lesson.diminishedScale.scrollIndex(tier)).toBe(1367);
  expect(Lesson.diminishedScale.scrollIndex(theme)).toBe(467);
});

test('by theme intervals come after scales, though they are taught early', () => {
  expect(Lesson.intervalBasics.isBefore(Lesson.majorScale, tier)).toBe(true);
  expect(Lesson.intervalBasics.isBefore(Lesson.majorScale, theme)).toBe(false);
  expect(Lesson.modes.isBefore(Lesson.modes, tier)).toBe(false);
});

test('all lessons but those on diagrams have quizzes', () => {
  expect(Lesson.values.filter(lesson => !lesson.hasQuiz)).toEqual([
    Lesson.diagramBasics,
    Lesson.diagramAnnotations,
  ]);
});
