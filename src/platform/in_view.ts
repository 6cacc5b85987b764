/** Calls `onChange` now and whenever the element enters or leaves the view. Returns a function that stops this. */
export function watchInView(
  element: Element,
  onChange: (isInView: boolean) => void,
  options?: IntersectionObserverInit,
): () => void {
  // The browser may report several changes together. Only the last one is current.
  const observer = new IntersectionObserver(
    changes => onChange(changes.at(-1)?.isIntersecting ?? false),
    options,
  );
  observer.observe(element);
  return () => observer.disconnect();
}
