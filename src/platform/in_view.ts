/** Reports whether an element is in view, now and after each change. Returns a function that stops the reports. */
export function watchInView(
  element: Element,
  onChange: (isInView: boolean) => void,
  options?: IntersectionObserverInit,
): () => void {
  // The browser may report several changes together. The last change contains the current state.
  const observer = new IntersectionObserver(
    changes => onChange(changes.at(-1)?.isIntersecting ?? false),
    options,
  );
  observer.observe(element);
  return () => observer.disconnect();
}
