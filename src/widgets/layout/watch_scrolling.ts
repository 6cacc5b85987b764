/**
 * Tells whenever an element is scrolled, and when it or what it holds changes its size, at first too, until the returned
 * function is called.
 */
export function watchScrolling(element: Element, onChange: () => void): () => void {
  const observer = new ResizeObserver(onChange);
  observer.observe(element);
  for (const child of element.children) observer.observe(child);
  element.addEventListener('scroll', onChange, { passive: true });
  return () => {
    observer.disconnect();
    element.removeEventListener('scroll', onChange);
  };
}
