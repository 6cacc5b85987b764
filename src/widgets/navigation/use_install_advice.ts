import { useStore } from '@nanostores/react';
import { useEffect } from 'react';
import { mayBeCleared, toldMayBeCleared } from '../../backend/storage/keep_storage';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import { installOffer } from '../../platform/installation';
import { isPlaceFree } from './free_place';
import { pageStack } from './page_handle';
import { showSnackBar } from './snack_bar';

const READING_TIME = 10_000;
/** How long the learner has touched nothing: whoever goes on at once wouldn't read it. */
const RESTING_TIME = 1500;

/**
 * Tells that the browser may clear what is saved, as soon as something helps against it. There is no hurry: it waits
 * for a page on which the message covers nothing.
 */
export function useInstallAdvice(): void {
  const texts = useTexts();
  const isDue = useStore(mayBeCleared);
  const entries = useStore(pageStack.entries);
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks again at every page that is opened or left
  useEffect(() => {
    if (!isDue) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => isPlaceFree() && advise(texts), RESTING_TIME);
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
    duration: READING_TIME,
  });
  toldMayBeCleared();
  // It would cover something on the next page.
  const stopListening = pageStack.entries.listen(() => {
    stopListening();
    close();
  });
  addEventListener('click', close, { once: true });
}
