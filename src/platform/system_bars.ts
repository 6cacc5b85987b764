import { isInShell } from './shell';

/** Adapts the device's status and navigation bars to the colours of the app's header and page. */
export function matchSystemBars(header: string, page: string): void {
  // Android's bars are transparent and show the page's colours, so only their icons need another colour.
  if (isInShell()) void import('./system_bars_shell').then(({ setBarIcons }) => setBarIcons(header, page));
  else document.querySelector('meta[name="theme-color"]')?.setAttribute('content', header);
}
