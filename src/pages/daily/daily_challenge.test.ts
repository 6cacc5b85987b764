import { expect, test } from 'vitest';
import { Lesson, type LessonName } from '../../lessons/lesson';
import { LessonTheme } from '../../lessons/lesson_theme';
import { DailyBalance } from '../../quizzes/daily_balance';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizType } from '../../quizzes/quiz_type';
import {
  buildPool,
  generateDailyQuestions,
  getEligibleQuizTypes,
  getEligibleThemes,
  hasEnoughLessons,
  type LessonScores,
} from './daily_challenge';

const { theory, visual, audio } = QuizType;
const { easy, normal, hard } = QuizDifficulty;
const { notes, chords, intervals } = LessonTheme;
const allThemes = new Set(LessonTheme.values);
const day = +new Date(2026, 2, 7);

type Scores = Partial<Record<QuizType['memberName'], number>>;

const statuses = (lessons: Partial<Record<LessonName, Scores>>): LessonScores[] =>
  Object.entries(lessons).map(([name, scores]) => ({
    lesson: Lesson[name as LessonName],
    quizScore: type => scores[type.memberName],
  }));

test('the daily challenge offers only quiz types and themes in which the learner has a score', () => {
  const learner = statuses({
    intervalBasics: { theory: 0 },
    noteNames: { audio: 80 },
    basicOpenChords: {},
    fretboardNotes: { visual: 12 },
  });
  expect(getEligibleQuizTypes(learner)).toEqual([theory, visual, audio]);
  expect(getEligibleThemes(learner, new Set([visual]))).toEqual([notes]);
  expect(getEligibleThemes(learner, new Set([audio, theory]))).toEqual([notes, intervals]);
  expect(getEligibleQuizTypes(statuses({ basicOpenChords: {} }))).toEqual([]);
});

test('the daily challenge prefers quizzes with a best score near 50', () => {
  const learner = statuses({
    basicBarreChords: { theory: 50 },
    fretboardNotes: { visual: 100 },
    basicOpenChords: { theory: 0, audio: 75 },
  });
  const pool = buildPool(learner, new Set([visual, theory]), new Set([chords, notes]));
  expect(pool.map(({ lesson, quizType, weight }) => [lesson, quizType, Number(weight.toFixed(3))])).toEqual([
    [Lesson.basicOpenChords, visual, 0.001],
    [Lesson.basicOpenChords, theory, 0.135],
    [Lesson.fretboardNotes, visual, 0.135],
    [Lesson.basicBarreChords, visual, 0.001],
    [Lesson.basicBarreChords, theory, 1],
  ]);
  expect(hasEnoughLessons(learner, new Set([theory]), new Set())).toBe(false);
  expect(hasEnoughLessons(learner, new Set([theory]), new Set([notes]))).toBe(false);
});

test.each([
  [undefined, easy, easy, normal],
  [33, easy, easy, normal],
  [34, easy, normal, hard],
  [66, easy, normal, hard],
  [67, normal, hard, hard],
])(
  'for a best score of %s, the difficulty settings of the daily challenge give %s, %s and %s questions',
  (score, ...expected) => {
    const learner = statuses({ fretboardNotes: score === undefined ? {} : { visual: score } });
    const difficulties = DailyBalance.values.map(
      balance =>
        generateDailyQuestions(balance, day, learner, 1, new Set([visual]), allThemes)[0]?.difficulty,
    );
    expect(difficulties).toEqual(expected);
  },
);

test('most questions of the daily challenge are about lessons with a medium score', () => {
  const learner = statuses({ noteNames: { theory: 50 }, basicOpenChords: { theory: 100 }, majorScale: {} });
  const draw = (seed: number) =>
    generateDailyQuestions(DailyBalance.balanced, seed, learner, 50, new Set([theory]), allThemes);
  expect(draw(day)).toEqual(draw(day));
  expect(draw(day)).not.toEqual(draw(+new Date(2026, 2, 8)));

  const drawn = Array.from({ length: 400 }, (_, days) => draw(+new Date(2026, 0, 1 + days))).flat();
  const share = (lesson: Lesson) => drawn.filter(slot => slot.lesson === lesson).length / drawn.length;
  expect(share(Lesson.noteNames)).toBeCloseTo(1 / 1.136, 2);
  expect(share(Lesson.basicOpenChords)).toBeCloseTo(0.135 / 1.136, 2);
  expect(share(Lesson.majorScale)).toBeLessThan(0.003);
});
