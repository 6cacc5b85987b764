/**
 * Sets the attribute `data-zoomed` of the document while the page is zoomed. Diagrams usually ignore two fingers, but
 * learners must be able to zoom out again if a diagram fills the screen.
 */
export function markZoom(): () => void {
  // Ignores a zoom that is too small to notice.
  const mark = () =>
    document.documentElement.toggleAttribute('data-zoomed', (visualViewport?.scale ?? 1) > 1.05);
  mark();
  visualViewport?.addEventListener('resize', mark);
  return () => visualViewport?.removeEventListener('resize', mark);
}
