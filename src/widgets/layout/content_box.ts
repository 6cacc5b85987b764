/** Measures the content of an element without its padding. Also works for elements with `display: contents`. */
export function contentBox(element: Element): DOMRect {
  const range = document.createRange();
  range.selectNodeContents(element);
  return range.getBoundingClientRect();
}
