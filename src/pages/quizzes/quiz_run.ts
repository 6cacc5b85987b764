/** How a quiz runs: which question is next, what an answer costs, when the quiz is over and with what score. */

import type { QuizQuestion, QuizQuestionChoice } from '../../quizzes/question';
import { ValueNotifier } from '../../utils/value_notifier';

/** A challenge is over when so many errors were made. */
export const HEARTS = 3;
/** How long an answer is seen before the next question comes. */
const ANSWER_MS = 200;
/** How long pages move. */
const MOVE_MS = 400;
/** A tap so soon after an answer was meant for the same question, though the next one has come under the finger. */
const DOUBLE_TAP_MS = 500;

export interface QuizState {
  /** In the order of the questions. */
  readonly answers: readonly QuizQuestionChoice[];
  /** The page that is shown: a question's or, behind the last answer, the score's. */
  readonly page: number;
  /** Whether an answered question shows its explanation. None for one that is just on its way out. */
  readonly explained: ReadonlyMap<number, boolean>;
}

export interface QuizRules {
  readonly questions: readonly QuizQuestion[];
  /** In milliseconds since the epoch. */
  readonly startTime: number;
  /** Whether the quiz ends with the third error. */
  readonly withHearts: boolean;
  /** Whether the quiz stops after such an answer to explain it. */
  readonly stopsAfter: (correct: boolean) => boolean;
  readonly onAnswer: (correct: boolean) => void;
  /** Shows how a heart is lost, and says when it is done. */
  readonly loseHeart: (heartsLeft: number, onDone: () => void) => void;
  /** Told once, with the last answer. */
  readonly onEnd: (score: number, endTime: number) => void;
}

export class QuizRun extends ValueNotifier<QuizState> {
  /** In milliseconds since the epoch; none while the quiz runs. */
  endTime: number | undefined;
  private answeredAt = Number.NEGATIVE_INFINITY;

  constructor(private readonly rules: QuizRules) {
    super({ answers: [], page: 0, explained: new Map() });
  }

  get rightAnswers(): number {
    return this.value.answers.filter(answer => answer.correct).length;
  }

  /** None when errors cost nothing. */
  get hearts(): number | undefined {
    return this.rules.withHearts ? HEARTS - (this.value.answers.length - this.rightAnswers) : undefined;
  }

  get isOver(): boolean {
    return this.value.answers.length === this.rules.questions.length || this.hearts === 0;
  }

  /** Out of 100. Questions that were never reached count as errors. */
  get score(): number {
    return Math.round((this.rightAnswers / this.rules.questions.length) * 100);
  }

  /** The question that waits for its answer or, when the quiz is over, the score. */
  get lastPage(): number {
    return this.value.answers.length;
  }

  get isAtScore(): boolean {
    return this.isOver && this.value.page === this.lastPage;
  }

  get canGoBack(): boolean {
    return this.value.page > 0 && (this.isOver || !this.rules.withHearts);
  }

  get canGoOn(): boolean {
    return this.value.page < this.lastPage;
  }

  /** The first answer to a question counts. */
  choose = (question: number, choice: QuizQuestionChoice): void => {
    const isDoubleTap = performance.now() - this.answeredAt < DOUBLE_TAP_MS;
    if (question !== this.lastPage || this.isOver || isDoubleTap) return;
    this.answeredAt = performance.now();

    const { correct } = choice;
    const stops = this.rules.stopsAfter(correct);
    const { answers, explained } = this.value;
    this.value = {
      ...this.value,
      answers: [...answers, choice],
      explained: stops ? new Map(explained).set(question, true) : explained,
    };
    this.rules.onAnswer(correct);
    if (this.isOver) {
      // The clock may have been set back meanwhile.
      this.endTime = Math.max(Date.now(), this.rules.startTime);
      this.rules.onEnd(this.score, this.endTime);
    }
    const goOn = () => stops || this.leave(question);
    if (correct || this.hearts === undefined) goOn();
    else this.rules.loseHeart(this.hearts, goOn);
  };

  goTo = (page: number): void => {
    this.value = { ...this.value, page: Math.min(Math.max(page, 0), this.lastPage) };
  };

  /** Turns an answered question to its explanation and back. */
  turn = (question: number): void => {
    const { explained } = this.value;
    this.value = { ...this.value, explained: new Map(explained).set(question, !explained.get(question)) };
  };

  private leave(question: number): void {
    setTimeout(() => {
      if (this.value.page === question) this.goTo(question + 1);
    }, ANSWER_MS);
    // Whoever comes back finds the explanation. It would only flicker while the question is on its way out.
    setTimeout(() => this.value.explained.has(question) || this.turn(question), ANSWER_MS + 2 * MOVE_MS);
  }
}
