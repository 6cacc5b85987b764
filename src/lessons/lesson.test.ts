/*
 * Checks the table of lessons as data: its order, chapter ids, generated texts and quiz rules.
 * Most tests run over Lesson.values, so a new lesson is covered without changes here.
 */
import { expect, test } from 'vitest';
import { englishTexts } from '../l10n/texts';
import { QuizType } from '../quizzes/quiz_type';
import { Lesson } from './lesson';
import { LessonSort } from './lesson_sort';
import { LessonTheme } from './lesson_theme';

test('lessons are sorted by level, and each lesson has its own position in the list', () => {
  const levels = Lesson.values.map(lesson => lesson.tier.index);
  // toSorted returns a copy, so `levels` keeps its original order for the comparison. Lessons of
  // equal level may stand in any order.
  expect(levels).toEqual(levels.toSorted((a, b) => a - b));
  // Fails if a lesson is missing from the groups or if grouping changes the order.
  expect([...Lesson.byTier.values()].flat()).toEqual(Lesson.values);
  for (const [tier, lessons] of Lesson.byTier)
    expect(lessons.filter(lesson => lesson.tier !== tier)).toEqual([]);
  // A Set drops duplicates, so two lessons sharing an index would make it smaller than the list.
  for (const sort of LessonSort.values)
    expect(new Set(Lesson.values.map(lesson => lesson.scrollIndex(sort))).size).toBe(Lesson.values.length);
});

test('the order of lessons by theme differs from their order by level', () => {
  const comesFirst = (sort: LessonSort) =>
    Lesson.intervalBasics.scrollIndex(sort) < Lesson.majorScale.scrollIndex(sort);
  expect([LessonSort.tier, LessonSort.theme].map(comesFirst)).toEqual([true, false]);
});

test('every lesson has a quiz, except lessons about diagrams', () => {
  expect(Lesson.values.filter(lesson => !lesson.hasQuiz)).toEqual(
    Lesson.values.filter(lesson => lesson.theme === LessonTheme.diagrams),
  );
});

test('the ids of chapters contain no commas, so that records can store them as comma-separated text', () => {
  for (const lesson of Lesson.values) {
    const ids = lesson.chapterIds(englishTexts);
    expect(ids, `${lesson}`).not.toEqual([]);
    // An id "a,b" would come back as two ids, and an empty id would be filtered out; either way
    // the lists differ.
    expect(ids.join().split(',').filter(Boolean), `${lesson}`).toEqual(ids);
  }
});

test('the lesson about standard tuning has one more chapter in English than in German', () => {
  expect(Lesson.standardTuning.chapterIds(englishTexts)).toHaveLength(5);
  // Only localeName changes and the texts stay English, so the missing chapter depends on the
  // locale alone.
  expect(Lesson.standardTuning.chapterIds({ ...englishTexts, localeName: 'de' })).toHaveLength(4);
});

test('titles and introductions of lessons contain the names of the scales and chords that they teach', () => {
  expect(Lesson.minorPentatonic.title(englishTexts)).toBe('Minor pentatonic scale');
  expect(Lesson.lydianMode.introduction(englishTexts)).toContain(
    'the 4th mode of the major scale: the Lydian',
  );
  expect(Lesson.diminishedSeventhArpeggios.introduction(englishTexts)).toBe(
    'This lesson covers half-diminished and diminished seventh arpeggios and their one-octave, two-octave, and CAGED shapes.',
  );
});

test.each([
  [undefined, false],
  [29, false],
  [30, true],
])('with a best score of %s, quizDone returns %s, because 30 is the lowest score to pass', (score, done) => {
  // Gives the same score for every quiz, which is all quizDone needs here.
  const status = { quizScore: () => score };
  expect(Lesson.commonIntervals.quizDone(QuizType.visual, status)).toBe(done);
  // This lesson has no theory quiz, so that type counts as done even without a score.
  expect(Lesson.commonIntervals.quizDone(QuizType.theory, status)).toBe(true);
});
