import { useEffect, useRef } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import type { DiagramSettings, LessonChapter, LessonContent } from '../../lessons/lesson_content';

/** Applies the diagram settings of a lesson when it opens, and the settings of each chapter when it is first shown. */
export function useLessonSettings(content: LessonContent, chapter: LessonChapter | undefined): void {
  const shown = useRef(new Set<string>());
  useEffect(() => applySettings(content.diagramSettings), [content]);
  useEffect(() => {
    // Applies the settings only once for each chapter, so that they don't replace later changes by the learner.
    if (!chapter || shown.current.has(chapter.id)) return;
    shown.current.add(chapter.id);
    applySettings(chapter.diagramSettings);
  }, [chapter]);
}

function applySettings({ hint, rootHighlight }: DiagramSettings = {}): void {
  if (hint) LocalSettings.diagramHints.change(hint);
  if (rootHighlight) LocalSettings.diagramRootHighlight.change(rootHighlight);
}
