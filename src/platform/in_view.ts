/** Tells whether an element is in view, at first and whenever that changes, until the returned function is called. */
export function watchInView(
  element: Element,
  onChange: (isInView: boolean) => void,
  options?: IntersectionObserverInit,
): () => void {
  // One call may bring several changes, and the last is how the element stands now.
  const observer = new IntersectionObserver(
    changes => onChange(changes.at(-1)?.isIntersecting ?? false),
    options,
  );
  observer.observe(element);
  return () => observer.disconnect();
}
