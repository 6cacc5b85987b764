import type { DiagramProps } from './diagram';

/**
 * Whether two descriptions show the same. Pages put their lists of frets and intervals together anew on every
 * render: comparing what is in them is far cheaper than drawing again.
 */
export function sameDiagram(a: DiagramProps, b: DiagramProps): boolean {
  const keys = new Set([...Object.keys(a), ...Object.keys(b)]) as Set<keyof DiagramProps>;
  for (const key of keys) if (!sameValue(a[key], b[key])) return false;
  return true;
}

/** Order counts in lists and sets alike: the first interval that fits names a dot. */
function sameValue(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (a instanceof Set && b instanceof Set) return sameValue([...a], [...b]);
  if (!Array.isArray(a) || !Array.isArray(b) || a.length !== b.length) return false;
  return a.every((item, index) => sameValue(item, b[index]));
}
