import type { AppLocalizations } from '../../l10n/app_localizations';
import { Lesson } from '../../lessons/lesson';
import { LessonSort } from '../../lessons/lesson_sort';
import { LessonTheme } from '../../lessons/lesson_theme';
import { LessonTier } from '../../lessons/lesson_tier';

/** Groups the lessons for the learn page. The keys are the headings, such as "Level IV" or "Chords". */
export function groupedLessons(texts: AppLocalizations, sort: LessonSort): ReadonlyMap<string, Lesson[]> {
  const groups = sort === LessonSort.tier ? LessonTier.values : LessonTheme.values;
  const lessonsOf = (group: LessonTier | LessonTheme) =>
    Lesson.values.filter(lesson => lesson.tier === group || lesson.theme === group);
  return new Map(
    groups
      .map((group): [string, Lesson[]] => [group.str(texts), lessonsOf(group)])
      .filter(([, lessons]) => lessons.length > 0),
  );
}
