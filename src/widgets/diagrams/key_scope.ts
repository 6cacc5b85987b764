import { createContext, use, useSyncExternalStore } from 'react';
import { MusicNote } from '../../theory/notes/music_note';

/** Observable key that several components share, such as a `ValueNotifier<MusicNote>`. */
export interface SharedKey {
  value: MusicNote;
  listen(onChange: () => void): () => void;
}

/**
 * React context that provides the shared key of a page or a lesson. Diagrams and formulas without their own key use the
 * shared key. Sliders and key menus change it.
 */
export const KeyScope = createContext<SharedKey | undefined>(undefined);

/** Returns the component's own key if it has one, otherwise the shared key. Defaults to A outside a `KeyScope`. */
export function useSharedKey(own?: MusicNote): MusicNote {
  const scope = use(KeyScope);
  const read = () => own ?? scope?.value ?? MusicNote.a;
  return useSyncExternalStore(scope?.listen ?? neverChanges, read, read);
}

const neverChanges = () => () => {};

/** Returns the observable shared key itself, to change it or to pass it to another page. */
export function useKeyScope(): SharedKey {
  const scope = use(KeyScope);
  if (!scope) throw new Error('There is no key to change outside a KeyScope');
  return scope;
}
