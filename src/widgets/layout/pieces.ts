/** Returns true if an element must not be split: a diagram, a paragraph or an item of a list. */
export const isOnePiece = (element: Element): boolean =>
  element.childElementCount === 0 || element.matches('p, li, svg, [role=button]');

/** Returns all diagrams, paragraphs and list items in an element. */
export const piecesOf = (element: Element): Element[] =>
  isOnePiece(element) ? [element] : [...element.children].flatMap(piecesOf);
