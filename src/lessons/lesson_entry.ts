import type { AppLocalizations } from '../l10n/app_localizations';
import type { QuizType } from '../quizzes/quiz_type';
import { Enumeration } from '../utils/enumeration';
import type { LessonContent } from './lesson_content';
import { LessonSort } from './lesson_sort';
import type { LessonTheme } from './lesson_theme';
import { LessonTier } from './lesson_tier';
import type { LessonTitle, Wording } from './lesson_titles';

/** Lowest score, out of 100, with which a quiz counts as passed. */
export const PASSING_SCORE = 30;

/** Id of the chapter with mnemonics for the string names. The mnemonics exist only in English. */
const ENGLISH_ONLY_CHAPTER = 'lessonStandardTuningMnemonics';

interface LessonDetails extends LessonTitle {
  /**
   * Ids of the chapters in reading order, separated by spaces. Learners' records store these ids, so an id never
   * changes, not even a misspelt one. Chapters with the same id are marked as read together.
   */
  chapters: string;
  /** Imports the module with the lesson's chapters, recap and quizzes. */
  content: () => Promise<{ content: LessonContent }>;
}

/** Data about a lesson that is available before its chapters, recap and quizzes are loaded. */
export abstract class LessonEntry extends Enumeration {
  readonly tier: LessonTier;

  protected constructor(
    readonly theme: LessonTheme,
    level: number,
    /** Types of the lesson's quizzes, in the order in which the learn page shows them. */
    readonly quizTypes: readonly QuizType[],
    private readonly details: LessonDetails,
  ) {
    super();
    this.tier = LessonTier.values[level] as LessonTier;
  }

  title(texts: AppLocalizations): string {
    return textOf(this.details.title, texts);
  }

  introduction(texts: AppLocalizations): string {
    return textOf(this.details.introduction, texts);
  }

  /** Returns the ids of the lesson's chapters in the given language. Some chapters exist only in English. */
  chapterIds({ localeName }: { localeName: string }): readonly string[] {
    const ids = this.details.chapters.trim().split(/\s+/);
    return localeName === 'en' ? ids : ids.filter(id => id !== ENGLISH_ONLY_CHAPTER);
  }

  /** Loads the lesson's content. Prefer `loadLesson`, which caches the result. */
  async fetchContent(): Promise<LessonContent> {
    return (await this.details.content()).content;
  }

  get hasQuiz(): boolean {
    return this.quizTypes.length > 0;
  }

  /** Returns true if the learner has passed the quiz of this type, or if the lesson has no such quiz. */
  quizDone(type: QuizType, status?: { quizScore(type: QuizType): number | undefined }): boolean {
    return !this.quizTypes.includes(type) || (status?.quizScore(type) ?? 0) >= PASSING_SCORE;
  }

  /** Returns the lesson's sort key for a list of lessons that is sorted by theme or by level. */
  scrollIndex(sort: LessonSort): number {
    return this.group(sort).index * 100 + this.index;
  }

  private group(sort: LessonSort): LessonTheme | LessonTier {
    return sort === LessonSort.tier ? this.tier : this.theme;
  }
}

const textOf = (wording: Wording, texts: AppLocalizations) =>
  typeof wording === 'string' ? texts[wording] : wording(texts);
