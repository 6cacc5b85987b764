import { Lesson } from '../../lessons/lesson';
import { QuizType } from '../../quizzes/quiz_type';
import { LocalSettings } from '../settings/local_settings';
import { Model } from './model';
import { BoolKey, IntNullKey, type ModelValues, StringNullKey } from './model_key';
import { ModelSchema } from './model_schema';
import { ModelValue } from './model_value';

const lessonKey = new StringNullKey('lesson');
const doneChaptersKey = new StringNullKey('done_chapters');
const recapDoneKey = new BoolKey('recap_done', false);
const theoryKey = new IntNullKey('theory_quiz_score', -1);
const visualKey = new IntNullKey('visual_quiz_score', -1);
const audioKey = new IntNullKey('audio_quiz_score', -1);

export interface LessonProgress {
  /** Identifiers of the chapters that the learner has read. */
  readonly doneChapters?: ReadonlySet<string> | undefined;
  readonly recapDone?: boolean | undefined;
  /** Best score in the theory quiz, from 0 to 100. */
  readonly theoryQuizScore?: number | undefined;
  readonly visualQuizScore?: number | undefined;
  readonly audioQuizScore?: number | undefined;
}

/** The learner's progress in one lesson. */
export class LessonStatus extends Model<LessonStatus> implements LessonProgress {
  static readonly modelSchema: ModelSchema<LessonStatus> = new ModelSchema(
    'lesson_status',
    [lessonKey, doneChaptersKey, recapDoneKey, theoryKey, visualKey, audioKey],
    values => new LessonStatus(values),
    [lessonKey],
  );

  private readDoneChapters?: ReadonlySet<string>;

  constructor(values: ModelValues);
  constructor(lesson: Lesson, progress?: LessonProgress);
  constructor(from: ModelValues | Lesson, progress: LessonProgress = {}) {
    super(
      from instanceof Lesson
        ? LessonStatus.modelSchema.valuesOf(
            `${from}`,
            progress.doneChapters && [...progress.doneChapters].join(','),
            progress.recapDone,
            progress.theoryQuizScore,
            progress.visualQuizScore,
            progress.audioQuizScore,
          )
        : from,
    );
  }

  get schema(): ModelSchema<LessonStatus> {
    return LessonStatus.modelSchema;
  }

  /** Lesson whose progress this record stores. Undefined if this version of the app doesn't contain the lesson. */
  get lesson(): Lesson | undefined {
    return lessonKey.valueEnum(this.values, Lesson.values);
  }

  get doneChapters(): ReadonlySet<string> {
    this.readDoneChapters ??= new Set(doneChaptersKey.value(this.values)?.split(',').filter(Boolean));
    return this.readDoneChapters;
  }

  get recapDone(): boolean {
    return recapDoneKey.value(this.values);
  }

  get theoryQuizScore(): number | undefined {
    return theoryKey.valuePositiveOrZero(this.values);
  }

  get visualQuizScore(): number | undefined {
    return visualKey.valuePositiveOrZero(this.values);
  }

  get audioQuizScore(): number | undefined {
    return audioKey.valuePositiveOrZero(this.values);
  }

  /**
   * Combines two copies of a lesson's progress. Chapters and recaps that are done in either copy stay done, and the
   * better score of each quiz is kept. Returns undefined if the copies belong to different lessons.
   */
  override merge(other: LessonStatus | undefined): LessonStatus | undefined {
    if (!other) return this.clone();
    const { lesson } = this;
    if (!lesson || lesson !== other.lesson) return undefined;
    const chaptersOf = (status: LessonStatus) =>
      doneChaptersKey.value(status.values) === null ? undefined : status.doneChapters;
    return new LessonStatus(lesson, {
      doneChapters: ModelValue.merge(chaptersOf(this), chaptersOf(other), (a, b) => new Set([...a, ...b])),
      recapDone: this.recapDone || other.recapDone,
      theoryQuizScore: ModelValue.merge(this.theoryQuizScore, other.theoryQuizScore, Math.max),
      visualQuizScore: ModelValue.merge(this.visualQuizScore, other.visualQuizScore, Math.max),
      audioQuizScore: ModelValue.merge(this.audioQuizScore, other.audioQuizScore, Math.max),
    });
  }

  /**
   * Merges the progress of two devices. `common` is the progress before both devices changed it. Progress in `common`
   * that one of the devices no longer has was deleted by an account reset, so it isn't restored.
   */
  override mergeSince(common: LessonStatus | undefined, other: LessonStatus): LessonStatus | undefined {
    const merged = this.merge(other);
    if (!common || !merged?.lesson) return merged;
    const chapters = [...merged.doneChapters].filter(
      id => !common.doneChapters.has(id) || (this.doneChapters.has(id) && other.doneChapters.has(id)),
    );
    const newer = <T>(pick: (status: LessonStatus) => T): T => {
      if (pick(this) === pick(common)) return pick(other);
      return pick(other) === pick(common) ? pick(this) : pick(merged);
    };
    return new LessonStatus(merged.lesson, {
      doneChapters: chapters.length > 0 ? new Set(chapters) : undefined,
      recapDone: newer(({ recapDone }) => recapDone),
      theoryQuizScore: newer(({ theoryQuizScore }) => theoryQuizScore),
      visualQuizScore: newer(({ visualQuizScore }) => visualQuizScore),
      audioQuizScore: newer(({ audioQuizScore }) => audioQuizScore),
    });
  }

  /** Returns the progress since an earlier copy: newly read chapters, a newly read recap and improved scores. */
  override changesSince(earlier: LessonStatus): LessonStatus | undefined {
    const { lesson } = this;
    if (!lesson) return this;
    const chapters = [...this.doneChapters].filter(id => !earlier.doneChapters.has(id));
    const recapDone = this.recapDone && !earlier.recapDone;
    const scores = QuizType.values.flatMap(type => {
      const score = this.quizScore(type);
      return score !== undefined && score > (earlier.quizScore(type) ?? -1)
        ? [[`${type.memberName}QuizScore`, score]]
        : [];
    });
    if (chapters.length + scores.length === 0 && !recapDone) return undefined;
    return new LessonStatus(lesson, {
      doneChapters: chapters.length > 0 ? new Set(chapters) : undefined,
      recapDone,
      ...Object.fromEntries(scores),
    });
  }

  /**
   * Progress from 0 to 1: the mean of the chapters, the recap and each quiz that the lesson has. The chapters don't
   * count for fast learners, who skip them.
   */
  progress(chapterIds: readonly string[]): number {
    const parts = [Number(this.recapDone)];
    if (!LocalSettings.learnActionMode.value) {
      const read = chapterIds.filter(id => this.doneChapters.has(id));
      parts.push(chapterIds.length === 0 ? 1 : read.length / chapterIds.length);
    }
    for (const type of this.lesson?.quizTypes ?? []) parts.push((this.quizScore(type) ?? 0) / 100);
    return parts.reduce((sum, part) => sum + part) / parts.length;
  }

  quizScore(type: QuizType): number | undefined {
    return this[`${type.memberName}QuizScore`];
  }
}
