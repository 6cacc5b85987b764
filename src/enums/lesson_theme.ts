/*
 * Defines a closed set of lesson themes. Each one keeps a text key instead of a finished name, so
 * str can answer in any language whose texts it receives.
 */
import type { AppLocalizations } from '../l10n/app_localizations';
import { Enumeration, enumerate } from '../utils/enumeration';
import type { TextKey } from './sortable_enum';

/** The subject family of a lesson. */
export class LessonTheme extends Enumeration {
  static readonly diagrams = new LessonTheme('enumLessonThemeDiagrams');
  static readonly notes = new LessonTheme('enumLessonThemeNotes');
  static readonly chords = new LessonTheme('enumLessonThemeChords');
  static readonly arpeggios = new LessonTheme('enumLessonThemeArpeggios');
  static readonly scales = new LessonTheme('enumLessonThemeScales');
  static readonly progressions = new LessonTheme('enumLessonThemeProgressions');
  static readonly intervals = new LessonTheme('enumLessonThemeIntervals');
  static readonly concepts = new LessonTheme('enumLessonThemeConcepts');
  /**
   * Has to come last, since static fields are set in source order and enumerate would run before
   * any theme declared below it was created.
   */
  static readonly values = enumerate('LessonTheme', LessonTheme);

  private constructor(private readonly textKey: TextKey) {
    super();
  }

  str(texts: AppLocalizations): string {
    return texts[this.textKey];
  }
}
