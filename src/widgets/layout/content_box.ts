/** The box of what an element holds, without its padding; also of an element that takes no part in the layout. */
export function contentBox(element: Element): DOMRect {
  const range = document.createRange();
  range.selectNodeContents(element);
  return range.getBoundingClientRect();
}
