import { isValidElement, type ReactNode } from 'react';

/** True if two children have the same component type and key. React then updates the child instead of replacing it. */
export function isSameChild(a: ReactNode, b: ReactNode): boolean {
  if (!isValidElement(a) || !isValidElement(b))
    return isEmpty(a) === isEmpty(b) && isValidElement(a) === isValidElement(b);
  return a.type === b.type && a.key === b.key;
}

export const isEmpty = (child: ReactNode) =>
  child === undefined || child === null || typeof child === 'boolean';
