import { useEffect, useRef } from 'react';
import type { Lesson } from '../../lessons/lesson';
import type { LessonChapter } from '../../lessons/lesson_content';
import { whenIdle } from '../../platform/idle';
import { saveChapters } from './save_progress';
import { useLeaving } from './use_leaving';

/** Records which chapters the learner has read. A chapter counts as read when it is shown. */
export function useReadChapters(lesson: Lesson, chapter: LessonChapter | undefined): void {
  const read = useRef(new Set<string>());
  useEffect(() => {
    if (!chapter) return;
    read.current.add(chapter.id);
    // Saves now instead of waiting until the learner leaves the page, because reloading the app leaves no time to save.
    return whenIdle(() => saveChapters(lesson, read.current));
  }, [chapter, lesson]);
  useLeaving(() => saveChapters(lesson, read.current));
}
