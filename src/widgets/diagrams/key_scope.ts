import { createContext, use, useSyncExternalStore } from 'react';
import { MusicNote } from '../../theory/notes/music_note';

/** Observable musical key that several components share, such as a `ValueNotifier<MusicNote>`. */
export interface SharedKey {
  value: MusicNote;
  listen(onChange: () => void): () => void;
}

/**
 * React context with the musical key that a page or a lesson shares. Diagrams and formulas without their own key use
 * the shared key. Sliders and key menus change the shared key.
 */
export const KeyScope = createContext<SharedKey | undefined>(undefined);

/** Returns the musical key `own` if it is defined, otherwise the shared key of the `KeyScope`, otherwise A. */
export function useSharedKey(own?: MusicNote): MusicNote {
  const scope = use(KeyScope);
  const read = () => own ?? scope?.value ?? MusicNote.a;
  return useSyncExternalStore(scope?.listen ?? neverChanges, read, read);
}

const neverChanges = () => () => {};

/** Returns the musical key of the page as an observable value, for components that can change the key. */
export function useKeyScope(): SharedKey {
  const scope = use(KeyScope);
  if (!scope) throw new Error('There is no key to change outside a KeyScope');
  return scope;
}
