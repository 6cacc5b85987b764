/** Sets things of these widths in lines, each as full as it gets. Gives the indexes on every line. */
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
