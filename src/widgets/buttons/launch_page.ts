import { openRoute, replaceRoute } from '../navigation/navigator';
import type { RouteName, RouteProps } from '../navigation/routes';

export interface LaunchOptions {
  /** Puts the page in the place of the current one instead of on top of it. */
  replace?: boolean;
}

/** Opens one of the pages of a lesson. */
export function launchPage<K extends RouteName>(
  name: K,
  props: RouteProps[K],
  { replace = false }: LaunchOptions = {},
): void {
  if (replace) replaceRoute(name, props);
  else openRoute(name, props);
}
