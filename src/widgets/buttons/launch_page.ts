import { openPageLink, type PageLinks, replacePageLink } from '../navigation/page_links';

export interface LaunchOptions {
  /** Puts the page in the place of the current one instead of on top of it. */
  replace?: boolean;
  /** Runs before the current page is replaced, so that it can save what it holds. */
  onOpen?: () => void;
}

/** Opens one of the pages of a lesson. */
export function launchPage<K extends keyof PageLinks>(
  name: K,
  target: PageLinks[K],
  { replace = false, onOpen }: LaunchOptions = {},
): void {
  if (!replace) {
    openPageLink(name, target);
    return;
  }
  onOpen?.();
  replacePageLink(name, target);
}
