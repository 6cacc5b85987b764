/**
 * Pages that widgets open although pages lie above them. Each page registers itself here when the app starts;
 * the widget looks it up at the tap.
 */

import type { ReactElement } from 'react';
import type { RouteKind } from './navigator';
import { openPage } from './navigator';

/** What a linked page is made from. Whoever adds a link adds its name and arguments here. */
export interface PageLinks {
  settings: undefined;
}

type Builders = { [K in keyof PageLinks]?: (target: PageLinks[K]) => ReactElement | Promise<ReactElement> };

const builders: Builders = {};

export function registerPageLink<K extends keyof PageLinks>(
  name: K,
  builder: NonNullable<Builders[K]>,
): void {
  builders[name] = builder;
}

export function hasPageLink(name: keyof PageLinks): boolean {
  return builders[name] !== undefined;
}

/** Opens the linked page; does nothing while no page has registered for the name. */
export async function openPageLink<K extends keyof PageLinks, R = unknown>(
  name: K,
  target: PageLinks[K],
  kind: RouteKind = 'swipe',
): Promise<R | undefined> {
  const build = builders[name] as
    | ((target: PageLinks[K]) => ReactElement | Promise<ReactElement>)
    | undefined;
  return build ? openPage<R>(await build(target), kind) : undefined;
}
