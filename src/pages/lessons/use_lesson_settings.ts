import { useEffect, useRef } from 'react';
import type { LessonChapter, LessonContent } from '../../lessons/lesson_content';
import { showDiagramsAs } from './show_diagrams_as';

/** Applies the diagram settings of a lesson when it opens, and those of each chapter when it is first shown. */
export function useLessonSettings(content: LessonContent, chapter: LessonChapter | undefined): void {
  const shown = useRef(new Set<string>());
  useEffect(() => showDiagramsAs(content.shows), [content]);
  useEffect(() => {
    // A learner who returns to a chapter keeps the settings chosen since then.
    if (!chapter || shown.current.has(chapter.id)) return;
    shown.current.add(chapter.id);
    showDiagramsAs(chapter.shows);
  }, [chapter]);
}
