import { useCallback } from 'react';
import { usePage } from './page_handle';

/**
 * Returns a function that moves the focus to the heading (`h2`) of new content, such as the next chapter of a lesson.
 * Screen readers then read the heading, and the Tab key continues with the first control below the heading.
 */
export function useHeadingFocus(): (content: Element | null | undefined) => void {
  const page = usePage();
  return useCallback(
    content => {
      const heading = content?.querySelector('h2');
      // Leaves the focus alone if the learner has already opened another page or a dialog.
      if (!heading || !page.isOnTop) return;
      focusHeading(heading);
    },
    [page],
  );
}

export function focusHeading(heading: HTMLElement): void {
  heading.tabIndex = -1;
  heading.focus({ preventScroll: true });
}
