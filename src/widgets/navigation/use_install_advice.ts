import { useStore } from '@nanostores/react';
import { useEffect } from 'react';
import { mayBeCleared, toldMayBeCleared } from '../../backend/storage/keep_storage';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import { installOffer } from '../../platform/installation';
import { isPlaceFree } from './free_place';
import { pageStack } from './page_handle';
import { showSnackBar } from './snack_bar';

const READING_TIME_MS = 10_000;
/** Time without a touch after which the advice to install the app appears. */
const IDLE_TIME_MS = 1500;

/**
 * Shows the message that the browser may delete saved data, and offers to install the app to prevent this. The message
 * waits until the page has empty space for it.
 */
export function useInstallAdvice(): void {
  const texts = useTexts();
  const isDue = useStore(mayBeCleared);
  const entries = useStore(pageStack.entries);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `entries` starts a new check whenever a page opens or closes
  useEffect(() => {
    if (!isDue) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => isPlaceFree() && advise(texts), IDLE_TIME_MS);
    };
    wait();
    addEventListener('pointerup', wait);
    return () => {
      clearTimeout(timer);
      removeEventListener('pointerup', wait);
    };
  }, [isDue, texts, entries]);
}

function advise(texts: AppLocalizations): void {
  const install = installOffer();
  if (!install) return;
  const close = showSnackBar({
    text: texts.storageMayBeCleared,
    action: { label: texts.storageInstall, run: () => void install() },
    duration: READING_TIME_MS,
  });
  toldMayBeCleared();
  // Removes the message when a page opens or closes, because the message might cover something on the other page.
  const stopListening = pageStack.entries.listen(() => {
    stopListening();
    close();
  });
  addEventListener('click', close, { once: true });
}
