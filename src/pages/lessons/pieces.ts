/** Whether something in a chapter can't be taken apart: a diagram, a paragraph, a line of a list. */
export const isOnePiece = (element: Element): boolean =>
  element.childElementCount === 0 || element.matches('p, li, svg, [role=button]');

/** The diagrams and texts that an element holds. */
export const piecesOf = (element: Element): Element[] =>
  isOnePiece(element) ? [element] : [...element.children].flatMap(piecesOf);
