import { useEffect, useRef } from 'react';
import type { Lesson } from '../../lessons/lesson';
import type { LessonChapter } from '../../lessons/lesson_content';
import { whenIdle } from '../../platform/idle';
import { saveChapters } from './save_progress';
import { useLeaving } from './use_leaving';

/** Saves each chapter that is shown as read. */
export function useReadChapters(lesson: Lesson, chapter: LessonChapter | undefined): void {
  const read = useRef(new Set<string>());
  useEffect(() => {
    if (!chapter) return;
    read.current.add(chapter.id);
    // Saved while the page is open too, because a reload leaves no time for saving.
    return whenIdle(() => saveChapters(lesson, read.current));
  }, [chapter, lesson]);
  useLeaving(() => saveChapters(lesson, read.current));
}
