/**
 * The Android app is a native shell that shows the same page as the browser. Plugins give the page access to Android
 * features. Their code is loaded only in the shell.
 */
import type * as plugins from './shell_plugins';

export const isInShell = (): boolean => 'androidBridge' in globalThis;

/** Loads the plugins named in `K`. Tests pass fake plugins. */
export type Shell<K extends keyof typeof plugins> = () => Promise<Pick<typeof plugins, K>>;

/**
 * Loads all plugins. Don't return a single plugin from an async function: plugins answer to every method name, so
 * `await` would take the plugin for a promise and call its `then`.
 */
export const shell = (): Promise<typeof plugins> => import('./shell_plugins');
