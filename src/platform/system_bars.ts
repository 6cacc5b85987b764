import { isInShell } from './shell';

/** Adapts the device's status and navigation bars to the colours of the app's header and page. */
export function matchSystemBars(header: string, page: string): void {
  // The page is visible behind Android's bars, so only their icons need another colour. Browsers colour their own bar.
  if (isInShell()) void import('./system_bars_shell').then(({ setBarIcons }) => setBarIcons(header, page));
  else document.querySelector('meta[name="theme-color"]')?.setAttribute('content', header);
}
