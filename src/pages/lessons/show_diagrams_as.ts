import { LocalSettings } from '../../backend/settings/local_settings';
import type { DiagramSettings } from '../../lessons/lesson_content';

/** Changes the learner's diagram settings to those that a lesson or chapter explains. */
export function showDiagramsAs({ hint, rootHighlight }: DiagramSettings = {}): void {
  if (hint) LocalSettings.diagramHints.value = hint;
  if (rootHighlight) LocalSettings.diagramRootHighlight.value = rootHighlight;
}
