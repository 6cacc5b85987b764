/**
 * On Android the app runs in a shell of its own: this same page in a web view, with plugins for what a page can't do.
 * Their code is loaded only there.
 */
import type * as plugins from './shell_plugins';

export const isInShell = (): boolean => 'androidBridge' in globalThis;

/** The plugins named in `K`. Tests hand in their own. */
export type Shell<K extends keyof typeof plugins> = () => Promise<Pick<typeof plugins, K>>;

/** Never pass on a plugin alone through a promise: to `await` every plugin looks like one more promise. */
export const shell = (): Promise<typeof plugins> => import('./shell_plugins');
