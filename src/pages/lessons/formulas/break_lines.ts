/** Distributes boxes over lines and returns the indexes of the boxes on each line: [[0, 1, 2], [3, 4]]. */
export function breakLines(widths: readonly number[], spacing: number, maxWidth: number): number[][] {
  const lines: number[][] = [];
  let filled = Number.POSITIVE_INFINITY;
  for (const [index, width] of widths.entries()) {
    filled += spacing + width;
    if (filled <= maxWidth) lines.at(-1)?.push(index);
    else {
      lines.push([index]);
      filled = width;
    }
  }
  return lines;
}
