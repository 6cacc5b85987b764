import { isValidElement, type ReactNode } from 'react';

/** Whether React would update the one into the other: same kind of component, same key. */
export function isSameChild(a: ReactNode, b: ReactNode): boolean {
  if (!isValidElement(a) || !isValidElement(b))
    return isEmpty(a) === isEmpty(b) && isValidElement(a) === isValidElement(b);
  return a.type === b.type && a.key === b.key;
}

export const isEmpty = (child: ReactNode) =>
  child === undefined || child === null || typeof child === 'boolean';
