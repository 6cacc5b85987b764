import type { QuizExample, QuizQuestion, QuizQuestionChoice } from '../../quizzes/question';

/** An answer, and what shows why it is right or wrong. */
export interface ExplainedChoice {
  readonly choice: QuizQuestionChoice;
  readonly example: QuizExample;
}

/** The right answer, and the learner's own when it was wrong and there is something to see of it. */
export function explain(question: QuizQuestion, answer: QuizQuestionChoice): readonly ExplainedChoice[] {
  const right = question.choices.find(choice => choice.correct) ?? answer;
  const explained = { choice: right, example: right.example ?? question.example };
  return answer.correct || !answer.example
    ? [explained]
    : [explained, { choice: answer, example: answer.example }];
}
