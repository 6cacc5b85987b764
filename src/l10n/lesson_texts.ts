// biome-ignore-all format: made by scripts/make_texts.ts from the English texts.

import type { AppLocalizations } from './app_localizations';

/**
 * All texts of one language, those included that only lessons and quizzes show: `useLessonTexts()` gives them.
 *
 * To add a text, write it into a file of messages/en/lessons/, one for each lesson or family of lessons, and run
 * `npm run texts`.
 */
export interface LessonTexts extends AppLocalizations {
  /**
   * Texts that need values are methods, and fixed texts are strings. A lesson block has to call a
   * method itself: t => t.lessonArpeggioCAGED('minor') gives a string, while t =>
   * t.lessonArpeggioCAGED gives a function, which the type Text rejects.
   */
  lessonArpeggioCAGED(type: string): string;
  lessonArpeggioCAGEDIntro(type: string): string;
  lessonArpeggioDecompositionIntro(type: string): string;
  lessonArpeggioOneOctave(type: string): string;
  lessonArpeggioOneOctaveIntro(type: string): string;
  lessonArpeggioTwoOctaves(type: string): string;
  lessonArpeggioTwoOctavesIntro(type: string): string;
  lessonArpeggioTwoOctavesIntroExt(type: string): string;
  /**
   * Takes no values, so t => t.lessonArpeggioVibeCheckButton already fits the type Text without a
   * call.
   */
  readonly lessonArpeggioVibeCheckButton: string;
  /**
   * Both arguments are strings, so the compiler accepts them in either order; the type goes first.
   */
  lessonChordsCAGEDIntro(type: string, ext: string): string;
  lessonChordsCAGEDTitleVoicings(type: string): string;
  lessonChordsDropTitle(type: string, drop: number): string;
  /**
   * The type comes before the inversion here, but after it in lessonDropVoicingsPosition. Both are
   * strings, so swapped arguments compile and only show up as a wrong title.
   */
  lessonChordsInversionChapterTitle(type: string, inversion: string): string;
  lessonChordsTriadTitle(type: string): string;
  /**
   * Expects the inversion first, then the type. Only the drop, being a number, is protected from a
   * mix-up by the compiler.
   */
  lessonDropVoicingsPosition(inversion: string, type: string, drop: number): string;
  readonly lessonMinorPentatonicApplyingPositions: string;
  /**
   * The paragraphs are sorted as strings, not by number: 10 to 19 follow 1, and 1Bis comes after
   * 19 because letters sort behind digits. Don't read the order of a lesson from this list.
   */
  readonly lessonMinorPentatonicParagraph1: string;
  readonly lessonMinorPentatonicParagraph10: string;
  readonly lessonMinorPentatonicParagraph11: string;
  readonly lessonMinorPentatonicParagraph12: string;
  readonly lessonMinorPentatonicParagraph12Bis: string;
  readonly lessonMinorPentatonicParagraph13: string;
  readonly lessonMinorPentatonicParagraph13Bis: string;
  readonly lessonMinorPentatonicParagraph14: string;
  readonly lessonMinorPentatonicParagraph15: string;
  readonly lessonMinorPentatonicParagraph16: string;
  readonly lessonMinorPentatonicParagraph17: string;
  readonly lessonMinorPentatonicParagraph18: string;
  readonly lessonMinorPentatonicParagraph19: string;
  readonly lessonMinorPentatonicParagraph1Bis: string;
  readonly lessonMinorPentatonicParagraph2: string;
  /**
   * The numbers have gaps: there is no paragraph 8, 20, 21 or 23, so the names can't be produced
   * by counting from 1 to 27.
   */
  readonly lessonMinorPentatonicParagraph22: string;
  readonly lessonMinorPentatonicParagraph24: string;
  readonly lessonMinorPentatonicParagraph25: string;
  readonly lessonMinorPentatonicParagraph26: string;
  readonly lessonMinorPentatonicParagraph27: string;
  readonly lessonMinorPentatonicParagraph3: string;
  readonly lessonMinorPentatonicParagraph4: string;
  readonly lessonMinorPentatonicParagraph5: string;
  readonly lessonMinorPentatonicParagraph6: string;
  readonly lessonMinorPentatonicParagraph7: string;
  readonly lessonMinorPentatonicParagraph9: string;
  readonly lessonScaleAdjacentStringsTitle: string;
  readonly lessonScaleFullFretboardTitle: string;
  readonly lessonScaleIntervalsTitle: string;
  /**
   * Despite its name, number is a string, so a caller that holds a numeric value has to convert it
   * first.
   */
  lessonScaleNextPosition(position: string, number: string): string;
  readonly lessonScaleReminderTitle: string;
  lessonScaleSideBySide(position: string): string;
  readonly lessonScaleSingleStringTitle: string;
  lessonShellVoicingsClosedTitle(type: string): string;
  lessonShellVoicingsNextClosed(type: string): string;
  lessonShellVoicingsNextSpread(type: string): string;
  lessonShellVoicingsSpreadTitle(type: string): string;
  readonly pageLessonQuizChallenge: string;
  readonly pageLessonQuizChallengeComplete: string;
  readonly pageLessonQuizCompoundInterval: string;
  pageLessonQuizCurrentBestTooltip(best: number): string;
  readonly pageLessonQuizExit: string;
  readonly pageLessonQuizHigher: string;
  readonly pageLessonQuizHowLongIsThisInterval: string;
  readonly pageLessonQuizHowLongIsThisIntervalInverted: string;
  readonly pageLessonQuizIntervalUnreachable: string;
  readonly pageLessonQuizLower: string;
  pageLessonQuizNSemitones(count: number): string;
  readonly pageLessonQuizOther: string;
  readonly pageLessonQuizPractice: string;
  readonly pageLessonQuizPracticeComplete: string;
  pageLessonQuizPreviousBestTooltip(best: number): string;
  readonly pageLessonQuizRightAnswer: string;
  readonly pageLessonQuizSame: string;
  readonly pageLessonQuizScoreNotSaved: string;
  readonly pageLessonQuizWhichArpeggio: string;
  readonly pageLessonQuizWhichArpeggioType: string;
  readonly pageLessonQuizWhichChord: string;
  readonly pageLessonQuizWhichChordAndInv: string;
  readonly pageLessonQuizWhichChordType: string;
  readonly pageLessonQuizWhichDegreeMode: string;
  /**
   * Needs the drop as a number after the chord, whereas pageLessonQuizWhichInversionOf takes the
   * chord alone.
   */
  pageLessonQuizWhichDropInversionOf(chord: string, drop: number): string;
  readonly pageLessonQuizWhichInterval: string;
  readonly pageLessonQuizWhichIntervalDrone: string;
  readonly pageLessonQuizWhichIntervalEquivalentInverted: string;
  /**
   * The number comes before the name. The Mode variant below has the same parameters, so a caller
   * can switch between the two without changing the arguments; the same holds for the Missing and
   * Next pairs.
   */
  pageLessonQuizWhichIntervalIn(included: number, name: string): string;
  pageLessonQuizWhichIntervalInMode(included: number, name: string): string;
  readonly pageLessonQuizWhichIntervalLong: string;
  readonly pageLessonQuizWhichIntervalLongInverted: string;
  pageLessonQuizWhichIntervalMissing(name: string): string;
  pageLessonQuizWhichIntervalMissingMode(name: string): string;
  pageLessonQuizWhichIntervalNext(next: number, name: string): string;
  pageLessonQuizWhichIntervalNextMode(next: number, name: string): string;
  readonly pageLessonQuizWhichIntervalVisual: string;
  pageLessonQuizWhichInversionOf(chord: string): string;
  readonly pageLessonQuizWhichInvertedInterval: string;
  readonly pageLessonQuizWhichMode: string;
  readonly pageLessonQuizWhichModeDegree: string;
  readonly pageLessonQuizWhichNote: string;
  readonly pageLessonQuizWhichScale: string;
  readonly pageLessonQuizWrongAnswer: string;
}
