import { LocalSettings } from '../../backend/settings/local_settings';

/**
 * Whether a drag across a diagram plays it from the top down, as one to the left does, and on the neck of the
 * left-handed one to the right. Only drags have a direction: whatever is pressed or tapped begins at the bass.
 */
export const strumsBackwards = (delta: number): boolean => delta < 0 !== LocalSettings.diagramLefty.value;
