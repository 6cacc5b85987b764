/*
 * Pairs a scrolling list with its SectionNavigation, both fed from one map so that the pixel
 * heights of the blocks match the numbers the navigation receives.
 */
import { useState } from 'react';
import { SectionNavigation } from '../../learn/section_navigation';

const sections = new Map([
  ['Basics', 700],
  ['Intervals', 400],
  ['Chords', 1200],
  ['Scales', 900],
]);

export default function SectionNavigationExhibit() {
  // State and not a plain ref: the list is null on the first render, and setting it renders again
  // so that the navigation receives the element.
  const [list, setList] = useState<HTMLElement | null>(null);
  return (
    <div style={{ position: 'relative', height: 600, overflow: 'hidden' }}>
      <div ref={setList} style={{ height: '100%', overflow: 'auto' }}>
        {[...sections].map(([title, height]) => (
          <div key={title} style={{ height, padding: 16 }}>
            {title}
          </div>
        ))}
      </div>
      <SectionNavigation sections={sections} list={list} />
    </div>
  );
}
