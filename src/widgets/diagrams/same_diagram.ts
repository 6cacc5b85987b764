import type { DiagramProps } from './diagram';

/**
 * True if two diagrams look the same, so that React can skip drawing. Compares the contents of lists, because pages
 * create new lists of frets on every render.
 */
export function sameDiagram(a: DiagramProps, b: DiagramProps): boolean {
  const keys = new Set([...Object.keys(a), ...Object.keys(b)]) as Set<keyof DiagramProps>;
  for (const key of keys) if (!sameValue(a[key], b[key])) return false;
  return true;
}

/** True if two values are equal. Compares arrays and sets by their members, which must have the same order. */
function sameValue(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (a instanceof Set && b instanceof Set) return sameValue([...a], [...b]);
  if (!Array.isArray(a) || !Array.isArray(b) || a.length !== b.length) return false;
  return a.every((item, index) => sameValue(item, b[index]));
}
