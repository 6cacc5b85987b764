/**
 * Calls `onChange` once at the start, and whenever the element is scrolled or its size or content size changes. Returns a
 * function that stops this.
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
