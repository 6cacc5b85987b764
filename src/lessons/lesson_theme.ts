/*
 * Defines the lesson subjects, each tied to the key of its translated heading; a theme's index
 * leads the sort key in `LessonEntry.scrollIndex` when lessons are sorted by theme.
 */
import { NamedEnumeration } from '../l10n/named_enumeration';
import { enumerate } from '../utils/enumeration';

/** Subject of a lesson, such as chords or scales. */
export class LessonTheme extends NamedEnumeration {
  static readonly diagrams = new LessonTheme('enumLessonThemeDiagrams');
  static readonly notes = new LessonTheme('enumLessonThemeNotes');
  static readonly chords = new LessonTheme('enumLessonThemeChords');
  static readonly arpeggios = new LessonTheme('enumLessonThemeArpeggios');
  static readonly scales = new LessonTheme('enumLessonThemeScales');
  static readonly progressions = new LessonTheme('enumLessonThemeProgressions');
  static readonly intervals = new LessonTheme('enumLessonThemeIntervals');
  static readonly concepts = new LessonTheme('enumLessonThemeConcepts');
  /**
   * Has to stay below the constants: static fields are initialised from top to bottom, so a theme
   * declared further down would not exist yet.
   */
  static readonly values = enumerate('LessonTheme', LessonTheme);
}
