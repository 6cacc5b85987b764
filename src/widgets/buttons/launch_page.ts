import { openRoute, replaceRoute } from '../navigation/navigator';
import type { RouteName, RouteProps } from '../navigation/routes';

export interface LaunchOptions {
  /** Puts the page in the place of the current one instead of on top of it. */
  replace?: boolean;
  /** Runs before the current page is replaced, so that it can save what it holds. */
  onOpen?: () => void;
}

/** Opens one of the pages of a lesson. */
export function launchPage<K extends RouteName>(
  name: K,
  props: RouteProps[K],
  { replace = false, onOpen }: LaunchOptions = {},
): void {
  if (!replace) {
    openRoute(name, props);
    return;
  }
  onOpen?.();
  replaceRoute(name, props);
}
