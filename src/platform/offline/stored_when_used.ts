/**
 * Returns true for files that the service worker stores when they are first used: guitar sounds, fonts, texts in other
 * languages, and the icon of notifications.
 */
export const isStoredWhenUsed = (path: string): boolean => /\.(sf2|woff2|png)$|\/texts_[^/]*\.js$/.test(path);
