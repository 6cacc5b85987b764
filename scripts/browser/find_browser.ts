/**
 * Finds Chromium: at the path in the environment variable TAVOLEN_BROWSER, in a folder on PATH, or in the folder into
 * which Playwright installs browsers.
 */
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

export function findBrowser(): string | undefined {
  const setting = process.env.TAVOLEN_BROWSER;
  if (setting) return setting;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = folders.flatMap(folder => names.map(name => join(folder, name))).find(existsSync);
  if (onPath) return onPath;
  const downloaded = chromium.executablePath();
  return existsSync(downloaded) ? downloaded : undefined;
}
