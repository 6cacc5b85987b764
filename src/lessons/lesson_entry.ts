import type { AppLocalizations } from '../l10n/app_localizations';
import type { QuizType } from '../quizzes/quiz_type';
import { Enumeration } from '../utils/enumeration';
import type { LessonContent } from './lesson_content';
import { LessonSort } from './lesson_sort';
import type { LessonTheme } from './lesson_theme';
import { LessonTier } from './lesson_tier';
import type { LessonTitle, Wording } from './lesson_titles';

/** From this score on, out of 100, a quiz counts as done. */
export const PASSING_SCORE = 30;

/** Verses to remember the strings by, which no other language has. */
const ENGLISH_ONLY = 'lessonStandardTuningMnemonics';

interface LessonDetails extends LessonTitle {
  /**
   * The chapters in the order of reading, separated by spaces, by the names under which records keep what was read.
   * So no name ever changes, not even a misspelt one. Chapters of one name are read together.
   */
  chapters: string;
  /** What the lesson says and asks, loaded when it is opened. */
  content: () => Promise<{ content: LessonContent }>;
}

/** What the app knows of a lesson without opening it. */
export abstract class LessonEntry extends Enumeration {
  readonly tier: LessonTier;

  protected constructor(
    readonly theme: LessonTheme,
    level: number,
    /** In the order in which they are offered. */
    readonly quizTypes: readonly QuizType[],
    private readonly details: LessonDetails,
  ) {
    super();
    this.tier = LessonTier.values[level] as LessonTier;
  }

  title(texts: AppLocalizations): string {
    return say(this.details.title, texts);
  }

  introduction(texts: AppLocalizations): string {
    return say(this.details.introduction, texts);
  }

  /** The chapters in order, by their stored names. */
  chapterIds({ localeName }: { localeName: string }): readonly string[] {
    const ids = this.details.chapters.trim().split(/\s+/);
    return localeName === 'en' ? ids : ids.filter(id => id !== ENGLISH_ONLY);
  }

  /** Loads the content each time anew: `loadLesson` keeps it. */
  async fetchContent(): Promise<LessonContent> {
    return (await this.details.content()).content;
  }

  get hasQuiz(): boolean {
    return this.quizTypes.length > 0;
  }

  /** Whether the learner has passed the quiz of this type, or the lesson has none. */
  quizDone(type: QuizType, status?: { quizScore(type: QuizType): number | undefined }): boolean {
    return !this.quizTypes.includes(type) || (status?.quizScore(type) ?? 0) >= PASSING_SCORE;
  }

  /** Where the lesson stands in a list of this order. No other lesson has the same number there. */
  scrollIndex(sort: LessonSort): number {
    return this.group(sort).index * 100 + this.index;
  }

  private group(sort: LessonSort): LessonTheme | LessonTier {
    return sort === LessonSort.tier ? this.tier : this.theme;
  }
}

const say = (wording: Wording, texts: AppLocalizations) =>
  typeof wording === 'string' ? texts[wording] : wording(texts);
