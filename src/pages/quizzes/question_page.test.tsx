import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { englishTexts } from '../../l10n/texts';
import { loadLessonTexts } from '../../l10n/use_texts';
import { Lesson } from '../../lessons/lesson';
import { questionMaker } from '../../lessons/lesson_content';
import { loadLesson } from '../../lessons/load_lesson';
import type { QuizQuestion } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizType } from '../../quizzes/quiz_type';
import { say } from './name_checks';
import { QuestionPage } from './question_page';

const difficulties = [QuizDifficulty.easy, QuizDifficulty.normal, QuizDifficulty.hard];

await loadLessonTexts(englishTexts);

/** Returns the HTML of a question page before the learner answers. Leaves out the answer buttons. */
const drawQuestion = (question: QuizQuestion): string =>
  renderToStaticMarkup(
    <QuestionPage
      index={0}
      question={{ ...question, choices: [] }}
      answer={undefined}
      explained={undefined}
      shown
      onChoose={() => {}}
      onTurn={() => {}}
    />,
  );

/** Returns the texts for screen readers, without positions such as "A string, fret 3". */
const hiddenText = (html: string) =>
  Array.from(html.matchAll(/(?:aria-label|title)="(.*?)"/g), ([, label = '']) => label)
    .join('\n')
    .replace(/(\w+ string, )?fret \d+/g, '');

const visibleText = (html: string) => html.replace(/<[^>]*>?/g, ' ');

/** Whether a text contains an answer as whole words: "A minor: A C E" contains "A minor" but not "min". */
const containsAnswer = (text: string, answer: string) =>
  ` ${text.toLowerCase().replace(/[\s:,]+/g, ' ')} `.includes(
    ` ${answer.toLowerCase().replace(/\s+/g, ' ')} `,
  );

test.each(Lesson.values)('texts for screen readers do not reveal the quiz answers of %s', async lesson => {
  const content = await loadLesson(lesson);
  for (const quizType of lesson.quizTypes) {
    for (const [seed, difficulty] of difficulties.entries()) {
      const question = questionMaker(content, quizType)(seed + 1, difficulty);
      const html = drawQuestion(question);
      const spoken = hiddenText(html);
      if (/sound|drone/i.test(question.example.kind)) expect(spoken).toBe(englishTexts.play);
      const answer = say(question.choices.find(({ correct }) => correct)?.text ?? '');
      const isGivenAway = containsAnswer(spoken, answer) && !containsAnswer(visibleText(html), answer);
      expect(isGivenAway, `"${answer}" in "${spoken}"`).toBe(false);
    }
  }
});

test('screen readers read formulas of different triads and inversions differently', async () => {
  const make = questionMaker(await loadLesson(Lesson.diminishedAugmentedTriads), QuizType.theory);
  const answers = new Map<string, string>();
  for (let seed = 0; seed < 300; seed++) {
    const question = make(seed, QuizDifficulty.normal);
    const spoken = hiddenText(drawQuestion(question));
    const answer = say(question.choices.find(({ correct }) => correct)?.text ?? '');
    expect(answer, spoken).toBe(answers.get(spoken) ?? answer);
    answers.set(spoken, answer);
  }
});

test('after an answer, screen readers read which answers are right and wrong', () => {
  const choices = ['A', 'B', 'C'].map(text => ({ text, correct: text === 'B' }));
  const html = renderToStaticMarkup(
    <QuestionPage
      index={0}
      question={{ questionText: { text: '' }, example: { kind: 'questionMark' }, choices, randomHash: 0 }}
      answer={choices[0]}
      explained={false}
      shown
      onChoose={() => {}}
      onTurn={() => {}}
    />,
  );
  expect(visibleText(html)).toMatch(/A\s+Wrong answer!\s+B\s+Right answer!\s+C\s*$/);
});
