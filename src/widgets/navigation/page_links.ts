/**
 * Pages that widgets open although pages lie above them. Each page registers itself here when the app starts;
 * the widget looks it up at the tap.
 */

import type { ReactElement } from 'react';
import type { Lesson } from '../../lessons/lesson';
import type { QuizType } from '../../quizzes/quiz_type';
import type { RouteKind } from './navigator';
import { openPage, replacePage } from './navigator';

/** What a linked page is made from. Whoever adds a link adds its name and arguments here. */
export interface PageLinks {
  settings: undefined;
  lessonIntroduction: { lesson: Lesson };
  /** The lesson's pages, opened at a chapter counted from 0. */
  lesson: { lesson: Lesson; chapter: number };
  lessonRecap: { lesson: Lesson; fromQuiz: boolean };
  lessonQuizIntroduction: { lesson: Lesson; quizType: QuizType };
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
  const page = await build(name, target);
  return page && openPage<R>(page, kind);
}

/** Opens the linked page in the place of the topmost one. */
export async function replacePageLink<K extends keyof PageLinks, R = unknown>(
  name: K,
  target: PageLinks[K],
  kind: RouteKind = 'swipe',
): Promise<R | undefined> {
  const page = await build(name, target);
  return page && replacePage<R>(page, kind);
}

function build<K extends keyof PageLinks>(name: K, target: PageLinks[K]) {
  const builder = builders[name] as
    | ((target: PageLinks[K]) => ReactElement | Promise<ReactElement>)
    | undefined;
  return builder?.(target);
}
