import type { QuizExample, QuizQuestion, QuizQuestionChoice } from '../../quizzes/question';

/** An answer, with the picture or sound that explains why the answer is right or wrong. */
export interface ExplainedChoice {
  readonly choice: QuizQuestionChoice;
  readonly example: QuizExample;
}

/** Returns the answers to explain: the right answer, and the learner's wrong answer if it has a picture or sound. */
export function explain(question: QuizQuestion, answer: QuizQuestionChoice): readonly ExplainedChoice[] {
  const right = question.choices.find(choice => choice.correct) ?? answer;
  const explained = { choice: right, example: right.example ?? question.example };
  return answer.correct || !answer.example
    ? [explained]
    : [explained, { choice: answer, example: answer.example }];
}
