/**
 * The Android app is a native shell that shows the same page as the browser. Plugins give the page access to Android
 * features. Their code is loaded only in the shell.
 */
import type * as plugins from './shell_plugins';

export const isInShell = (): boolean => 'androidBridge' in globalThis;

/** Function that loads the plugins named in `K`. Tests pass a function that returns fake plugins. */
export type Shell<K extends keyof typeof plugins> = () => Promise<Pick<typeof plugins, K>>;

/**
 * Loads all plugins. Never return a single plugin from an async function: plugins have a method for every name, even
 * `then`, so `await` would treat the plugin as a promise and wait forever.
 */
export const shell = (): Promise<typeof plugins> => import('./shell_plugins');
