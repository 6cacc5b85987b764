import { useEffect, useRef } from 'react';
import type { Lesson } from '../../lessons/lesson';
import type { LessonChapter } from '../../lessons/lesson_content';
import { whenIdle } from '../../platform/idle';
import { saveChapters } from './save_progress';
import { useLeaving } from './use_leaving';

/** Saves in the learner's record which chapters have been read. A chapter counts as read when it is shown. */
export function useReadChapters(lesson: Lesson, chapter: LessonChapter | undefined): void {
  const read = useRef(new Set<string>());
  useEffect(() => {
    if (!chapter) return;
    read.current.add(chapter.id);
    // Saves now, not only when the learner leaves the page, because a reload of the app leaves no time for saving.
    return whenIdle(() => saveChapters(lesson, read.current));
  }, [chapter, lesson]);
  useLeaving(() => saveChapters(lesson, read.current));
}
