import { createContext, use, useSyncExternalStore } from 'react';
import { MusicNote } from '../../theory/notes/music_note';

/** Holds a key for all that share it: a value notifier does. */
export interface SharedKey {
  value: MusicNote;
  listen(onChange: () => void): () => void;
}

/**
 * Everything in it shares one key: diagrams and formulas without a key of their own show it, sliders and key menus
 * change it. Whoever holds the key decides how far it reaches: a page, or all chapters of a lesson.
 */
export const KeyScope = createContext<SharedKey | undefined>(undefined);

/** The caller's own key, else the shared one. Where nothing is shared, that is A. */
export function useSharedKey(own?: MusicNote): MusicNote {
  const scope = use(KeyScope);
  const read = () => own ?? scope?.value ?? MusicNote.a;
  return useSyncExternalStore(scope?.listen ?? neverChanges, read, read);
}

const neverChanges = () => () => {};

/** The shared key for those who change it or take it along to another page. */
export function useKeyScope(): SharedKey {
  const scope = use(KeyScope);
  if (!scope) throw new Error('There is no key to change outside a KeyScope');
  return scope;
}
