import { Lesson } from '../../lessons/lesson';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { QuizType } from '../../quizzes/quiz_type';
import { Model } from './model';
import { BoolKey, DoubleKey, IntKey, type ModelValues, StringKey, StringNullKey } from './model_key';
import { ModelSchema } from './model_schema';

const lessonKey = new StringNullKey('lesson');
const questionCountKey = new IntKey('question_count', 0);
const isChallengeKey = new BoolKey('is_challenge', false);
const scoreKey = new IntKey('score', 0);
const durationKey = new DoubleKey('duration', 0);
const timestampKey = new IntKey('timestamp', 0);

/** Result of a finished lesson quiz. All columns together identify the record. */
export class QuizActivity extends Model<QuizActivity> {
  static readonly quizTypeKey = new StringKey('quiz_type', 'QuizType.theory');
  static readonly difficultyKey = new StringKey('difficulty', 'QuizDifficulty.easy');
  static readonly timestampKey = timestampKey;

  private static readonly allKeys = [
    lessonKey,
    QuizActivity.quizTypeKey,
    QuizActivity.difficultyKey,
    questionCountKey,
    isChallengeKey,
    scoreKey,
    durationKey,
    timestampKey,
  ];

  static readonly modelSchema: ModelSchema<QuizActivity> = new ModelSchema(
    'quiz_activity',
    QuizActivity.allKeys,
    values => new QuizActivity(values),
    QuizActivity.allKeys,
  );

  constructor(values: ModelValues);
  /** `duration`: seconds. `timestamp`: end of the quiz, in milliseconds since the epoch. */
  constructor(
    lesson: Lesson,
    quizType: QuizType,
    difficulty: QuizDifficulty,
    questionCount: number,
    isChallenge: boolean,
    score: number,
    duration: number,
    timestamp: number,
  );
  constructor(
    from: ModelValues | Lesson,
    quizType?: QuizType,
    difficulty?: QuizDifficulty,
    ...numbers: (number | boolean)[]
  ) {
    super(
      from instanceof Lesson
        ? QuizActivity.modelSchema.valuesOf(`${from}`, `${quizType}`, `${difficulty}`, ...numbers)
        : from,
    );
  }

  get schema(): ModelSchema<QuizActivity> {
    return QuizActivity.modelSchema;
  }

  get lesson(): Lesson | undefined {
    return lessonKey.valueEnum(this.values, Lesson.values);
  }

  get quizType(): QuizType {
    return QuizActivity.quizTypeKey.valueEnum(this.values, QuizType.values);
  }

  get difficulty(): QuizDifficulty {
    return QuizActivity.difficultyKey.valueEnum(this.values, QuizDifficulty.values);
  }

  get questionCount(): number {
    return questionCountKey.value(this.values);
  }

  get isChallenge(): boolean {
    return isChallengeKey.value(this.values);
  }

  get score(): number {
    return scoreKey.value(this.values);
  }

  get duration(): number {
    return durationKey.value(this.values);
  }

  get timestamp(): number {
    return timestampKey.value(this.values);
  }

  /** Returns this record, because all copies of a quiz result are equal. */
  override merge(): QuizActivity {
    return this.clone();
  }
}
