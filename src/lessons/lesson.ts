import type { AppLocalizations } from '../l10n/app_localizations';
import { QuizType } from '../quizzes/quiz_type';
import { Enumeration, enumerate } from '../utils/enumeration';
import { chapterIds } from './chapter_ids';
import { LessonSort } from './lesson_sort';
import { LessonTheme } from './lesson_theme';
import { LessonTier } from './lesson_tier';
import { lessonWordings } from './lesson_titles';

const { diagrams, notes, chords, arpeggios, scales, intervals } = LessonTheme;
const { theory, visual, audio } = QuizType;
const all = QuizType.values;

/** From this score on, out of 100, a quiz counts as done. */
export const PASSING_SCORE = 30;

/**
 * The lessons in the order of the curriculum: theme, level and quizzes of each. What a lesson says and asks is loaded
 * when it is opened. Records and settings store the names, which never change.
 */
export class Lesson extends Enumeration {
  static readonly diagramBasics = new Lesson(diagrams, 0, []);
  static readonly noteNames = new Lesson(notes, 0, all);
  static readonly diagramAnnotations = new Lesson(diagrams, 1, []);
  static readonly standardTuning = new Lesson(notes, 1, all);
  static readonly basicOpenChords = new Lesson(chords, 1, all);
  static readonly scaleBasics = new Lesson(scales, 1, all);
  static readonly intervalBasics = new Lesson(intervals, 1, [theory]);
  static readonly fretboardNotes = new Lesson(notes, 2, [visual]);
  static readonly basicBarreChords = new Lesson(chords, 2, all);
  static readonly basicArpeggios = new Lesson(arpeggios, 2, [visual, audio]);
  static readonly commonIntervals = new Lesson(intervals, 2, [visual, audio]);
  static readonly minorPentatonic = new Lesson(scales, 2, all);
  static readonly suspendedChords = new Lesson(chords, 3, all);
  static readonly suspendedArpeggios = new Lesson(arpeggios, 3, [visual, audio]);
  static readonly perfectIntervals = new Lesson(intervals, 3, [visual, audio]);
  static readonly majorPentatonic = new Lesson(scales, 3, all);
  static readonly sixthChords = new Lesson(chords, 4, all);
  static readonly sixthArpeggios = new Lesson(arpeggios, 4, [visual, audio]);
  static readonly majorIntervals = new Lesson(intervals, 4, [visual, audio]);
  static readonly majorScale = new Lesson(scales, 4, all);
  static readonly basicSeventhChords = new Lesson(chords, 5, all);
  static readonly seventhArpeggios = new Lesson(arpeggios, 5, all);
  static readonly minorIntervals = new Lesson(intervals, 5, [visual, audio]);
  static readonly minorScale = new Lesson(scales, 5, all);
  static readonly shellVoicings = new Lesson(chords, 5, [visual, audio]);
  static readonly chordInversions = new Lesson(chords, 6, all);
  static readonly commonIntervalsInversions = new Lesson(intervals, 6, all);
  static readonly basicTriads = new Lesson(chords, 6, [visual, audio]);
  static readonly bluesScale = new Lesson(scales, 6, all);
  static readonly diminishedAugmentedTriads = new Lesson(chords, 7, all);
  static readonly diminishedAugmentedArpeggios = new Lesson(arpeggios, 7, [visual, audio]);
  static readonly perfectIntervalsInversions = new Lesson(intervals, 7, [visual, audio]);
  static readonly modes = new Lesson(scales, 7, [theory, audio]);
  static readonly drop2Voicings = new Lesson(chords, 8, all);
  static readonly lydianMode = new Lesson(scales, 8, all);
  static readonly majorIntervalsInversions = new Lesson(intervals, 8, [visual, audio]);
  static readonly drop3Voicings = new Lesson(chords, 8, all);
  static readonly mixolydianMode = new Lesson(scales, 8, all);
  static readonly drop2VoicingsBis = new Lesson(chords, 9, all);
  static readonly dorianMode = new Lesson(scales, 9, all);
  static readonly minorIntervalsInversions = new Lesson(intervals, 9, [visual, audio]);
  static readonly drop3VoicingsBis = new Lesson(chords, 9, all);
  static readonly phrygianMode = new Lesson(scales, 9, all);
  static readonly compoundIntervals = new Lesson(intervals, 10, all);
  static readonly ninthChords = new Lesson(chords, 10, all);
  static readonly ninthArpeggios = new Lesson(arpeggios, 10, all);
  static readonly locrianMode = new Lesson(scales, 10, all);
  static readonly ninthChordsVariants = new Lesson(chords, 10, all);
  static readonly ninthArpeggiosVariants = new Lesson(arpeggios, 10, all);
  static readonly eleventhChords = new Lesson(chords, 11, all);
  static readonly eleventhArpeggios = new Lesson(arpeggios, 11, all);
  static readonly harmonicMinorScale = new Lesson(scales, 11, all);
  static readonly thirteenthChords = new Lesson(chords, 11, all);
  static readonly thirteenthArpeggios = new Lesson(arpeggios, 11, all);
  static readonly phrygianDominantMode = new Lesson(scales, 11, all);
  static readonly diminishedAugmentedIntervals = new Lesson(intervals, 11, all);
  static readonly diminishedChords = new Lesson(chords, 12, all);
  static readonly diminishedSeventhArpeggios = new Lesson(arpeggios, 12, all);
  static readonly melodicMinorScale = new Lesson(scales, 12, all);
  static readonly suspendedDominantChords = new Lesson(chords, 12, all);
  static readonly suspendedDominantArpeggios = new Lesson(arpeggios, 12, all);
  static readonly alteredScale = new Lesson(scales, 12, all);
  static readonly minorMajor7Chords = new Lesson(chords, 13, all);
  static readonly minorMajor7Arpeggios = new Lesson(arpeggios, 13, all);
  static readonly wholeToneScale = new Lesson(scales, 13, all);
  static readonly alteredDominantChords = new Lesson(chords, 13, all);
  static readonly alteredDominantArpeggios = new Lesson(arpeggios, 13, [visual, audio]);
  static readonly diminishedScale = new Lesson(scales, 13, all);
  static readonly values = enumerate('Lesson', Lesson);

  /** The lessons of each level. */
  static readonly byTier: ReadonlyMap<LessonTier, readonly Lesson[]> = new Map(
    LessonTier.values.map(tier => [tier, Lesson.values.filter(lesson => lesson.tier === tier)]),
  );

  readonly tier: LessonTier;

  private constructor(
    readonly theme: LessonTheme,
    level: number,
    /** In the order in which they are offered. */
    readonly quizTypes: readonly QuizType[],
  ) {
    super();
    this.tier = LessonTier.values[level] as LessonTier;
  }

  title(texts: AppLocalizations): string {
    return lessonWordings[this.memberName as LessonName].title(texts);
  }

  introduction(texts: AppLocalizations): string {
    return lessonWordings[this.memberName as LessonName].introduction(texts);
  }

  /** The chapters in order, by the names under which records keep that they were read. */
  chapterIds(texts: AppLocalizations): readonly string[] {
    return chapterIds(this.memberName as LessonName, texts.localeName);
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

  isBefore(other: Lesson, sort: LessonSort): boolean {
    return this.scrollIndex(sort) < other.scrollIndex(sort);
  }

  private group(sort: LessonSort): LessonTheme | LessonTier {
    return sort === LessonSort.tier ? this.tier : this.theme;
  }
}

/** The lessons by name, for tables that have a row for each. */
export type LessonName = Exclude<
  { [K in keyof typeof Lesson]: (typeof Lesson)[K] extends Lesson ? K : never }[keyof typeof Lesson],
  'prototype'
>;
