/**
 * Calls `onChange` once at the start, and again whenever an element is scrolled or its content changes its size.
 * Returns a function that stops these calls.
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
