import { isInShell } from './shell';

/** Makes the device's bars over and under the app go with the colours of its header and of the page. */
export function matchSystemBars(header: string, page: string): void {
  // A browser colours its own bar. In the shell the page lies under both, and their signs have to be seen on it.
  if (isInShell()) void import('./system_bars_shell').then(({ chooseSigns }) => chooseSigns(header, page));
  else document.querySelector('meta[name="theme-color"]')?.setAttribute('content', header);
}
