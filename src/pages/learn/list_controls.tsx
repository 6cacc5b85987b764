import { type RefObject, useEffect, useState } from 'react';
import { lessonStatuses, settingsNotifier } from '../../backend/state/notifiers';
import { PullToRefresh } from '../../widgets/layout/pull_to_refresh';
import type { Sections } from './section_follower';
import { SectionNavigation } from './section_navigation';

/** Controls that appear during scrolling: a panel with links to the groups of lessons, and the pull-to-refresh icon. */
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

/** Space above a heading after a tap on the link to this heading, in pixels. */
const HEADING_MARGIN = 16;

/** Returns the title and the height of each group of lessons. */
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
      const starts = [
        0,
        ...headings.slice(1).map(heading => heading.offsetTop - HEADING_MARGIN),
        list.scrollHeight,
      ];
      // Updates the map in place: a new map would make React render the list in every frame while a card opens.
      for (const [index, title] of titles.entries())
        heights.set(title, (starts[index + 1] ?? 0) - (starts[index] ?? 0));
    });
    observer.observe(content);
    return () => observer.disconnect();
  }, [list]);
  return sections;
}
