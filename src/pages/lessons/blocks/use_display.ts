/*
 * Combines four stored settings with the direction of the current language. The component that
 * calls the hook is drawn again when one of these settings changes.
 */
import { useStore } from '@nanostores/react';
import { useMemo } from 'react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import type { Display } from '../../../blocks/block';
import { useTexts } from '../../../l10n/use_texts';
import { directionOf } from '../../../theme/saved_look';

/** Returns the learner's diagram settings and text direction, for blocks that depend on them. */
export function useDisplay(): Display {
  const hint = useStore(LocalSettings.diagramHints);
  const rootHighlight = useStore(LocalSettings.diagramRootHighlight);
  const vertical = useStore(LocalSettings.diagramOrientation);
  const lefty = useStore(LocalSettings.diagramLefty);
  const rightToLeft = directionOf(useTexts().localeName) === 'rtl';
  // Keeps the same object until a value changes, so that the result can serve as a dependency of
  // other hooks.
  return useMemo(
    () => ({ hint, rootHighlight, vertical, lefty, rightToLeft }),
    [hint, rootHighlight, vertical, lefty, rightToLeft],
  );
}
