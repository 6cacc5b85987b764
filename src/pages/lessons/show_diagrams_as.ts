import { LocalSettings } from '../../backend/settings/local_settings';
import type { DiagramSettings } from '../../lessons/lesson_content';

/** Writes the diagram settings that a lesson or chapter needs to make its point. */
export function showDiagramsAs({ hint, rootHighlight }: DiagramSettings = {}): void {
  if (hint) LocalSettings.diagramHints.value = hint;
  if (rootHighlight) LocalSettings.diagramRootHighlight.value = rootHighlight;
}
