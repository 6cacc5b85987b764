import { type RefObject, useEffect, useState } from 'react';
import { lessonStatuses, settingsNotifier } from '../../backend/state/notifiers';
import { PullToRefresh } from '../../widgets/layout/pull_to_refresh';
import type { Sections } from './section_follower';
import { SectionNavigation } from './section_navigation';

/** What comes in while the learner scrolls: the panel that leads to each group, and the sign of loading anew. */
export function ListControls({ scroller }: { scroller: RefObject<HTMLElement | null> }) {
  const [list] = useState(() => scroller.current);
  return (
    <>
      <SectionNavigation sections={useSections(list)} list={list} />
      <PullToRefresh
        scroller={list}
        onRefresh={() => Promise.all([lessonStatuses.reload(), settingsNotifier.reload()])}
      />
    </>
  );
}

/** How far under the bar a heading comes to stand. */
const MARGIN = 16;

/**
 * The groups of the list and how high each is, read off their headings. The heights change in place: while a card opens
 * they do so with every frame, which nothing needs to be drawn for.
 */
function useSections(list: HTMLElement | null): Sections {
  const [sections, setSections] = useState<Sections>(new Map());
  useEffect(() => {
    const content = list?.firstElementChild;
    if (!list || !content) return;
    let heights = new Map<string, number>();
    const observer = new ResizeObserver(() => {
      const headings = [...content.querySelectorAll('h2')];
      const titles = headings.map(heading => heading.textContent);
      if (titles.join() !== [...heights.keys()].join()) {
        heights = new Map();
        setSections(heights);
      }
      const starts = [0, ...headings.slice(1).map(heading => heading.offsetTop - MARGIN), list.scrollHeight];
      for (const [index, title] of titles.entries())
        heights.set(title, (starts[index + 1] ?? 0) - (starts[index] ?? 0));
    });
    observer.observe(content);
    return () => observer.disconnect();
  }, [list]);
  return sections;
}
