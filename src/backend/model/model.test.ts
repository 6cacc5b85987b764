import { expect, test, vi } from 'vitest';
import { Lesson } from '../../lessons/lesson';
import { connectErrorReports } from '../../platform/error_reports';
import { DailyActivity } from './daily_activity';
import { LessonStatus } from './lesson_status';
import { BoolKey, DoubleKey, IntKey, IntNullKey, StringKey, StringNullKey } from './model_key';
import { QuizActivity } from './quiz_activity';

const stored = { synced: true, deleted: false, created: 1, updated: 1000 };

test('database columns convert values to their own type, and reject values that they cannot convert', () => {
  const refused = Symbol('refused');
  const cases: [{ convert(raw: unknown): unknown }, unknown, unknown][] = [
    [new IntKey('k', 0), 2.9, 2],
    [new IntKey('k', 0), '12', 12],
    [new IntKey('k', 0), 'twelve', refused],
    [new IntKey('k', 0), '1.5', refused],
    [new IntNullKey('k', -1), null, -1],
    [new DoubleKey('k', 0), '2.5', 2.5],
    [new DoubleKey('k', 0), '', refused],
    [new BoolKey('k', true), undefined, true],
    [new BoolKey('k', false), 2, true],
    [new BoolKey('k', false), 'TRUE', false],
    [new StringKey('k', '{}'), null, '{}'],
    [new StringNullKey('k'), null, null],
    [new StringNullKey('k'), 5, refused],
  ];
  for (const [key, raw, expected] of cases) {
    if (expected === refused) expect(() => key.convert(raw)).toThrow(TypeError);
    else expect(key.convert(raw)).toBe(expected);
  }
});

test('a record survives the conversion to a database row and back, with booleans stored as numbers', () => {
  const status = new LessonStatus(Lesson.noteNames, { recapDone: true, audioQuizScore: 0 });
  const row = status.dump('local', true, true);
  expect(row).toEqual({
    user: 'local',
    lesson: 'Lesson.noteNames',
    recap_done: 1,
    theory_quiz_score: -1,
    visual_quiz_score: -1,
    audio_quiz_score: 0,
  });
  const loaded = LessonStatus.modelSchema.load({ ...row, done_chapters: 'a,,b,' }, stored, true);
  expect(loaded).toMatchObject({ updated: 1000, recapDone: true, audioQuizScore: 0 });
  expect(loaded?.theoryQuizScore).toBeUndefined();
  expect(loaded?.doneChapters).toEqual(new Set(['a', 'b']));
  expect(status.dump('anna', false).recap_done).toBe(true);
});

test('database filters pass the values of a record as parameters, not as part of the query', () => {
  const status = new LessonStatus(Lesson.noteNames);
  expect(status.uniqueSqlFilter).toEqual({ where: 'lesson IS ?', args: ['Lesson.noteNames'] });
  expect(status.uniquePbFilter).toEqual({
    filter: 'lesson = {:lesson}',
    params: { lesson: 'Lesson.noteNames' },
  });
  expect(
    QuizActivity.modelSchema.fromMap(QuizActivity.modelSchema.valuesOf()).uniqueSqlFilter?.where,
  ).toMatch(/^lesson IS \? AND quiz_type IS \? AND/);
});

test('a stored row that cannot be read is reported and skipped', () => {
  const report = vi.fn();
  connectErrorReports(report);
  expect(DailyActivity.modelSchema.load({ date: 'yesterday' }, stored, true)).toBeUndefined();
  expect(report.mock.lastCall?.[1]).toBe(
    'Error loading model from: collection=daily_activity map={"date":"yesterday"}',
  );
  connectErrorReports(undefined);
});
