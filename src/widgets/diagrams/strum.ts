import { LocalSettings } from '../../backend/settings/local_settings';

/**
 * True if a drag plays a diagram from the highest note to the lowest: a drag to the left, or to the right on
 * left-handed diagrams.
 */
export const strumsBackwards = (delta: number): boolean => delta < 0 !== LocalSettings.diagramLefty.value;
