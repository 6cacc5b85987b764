/** Returns all vertically scrolling elements around an element, the innermost first. Can include the element itself. */
export function scrollersAround(element: Element): HTMLElement[] {
  const scrollers: HTMLElement[] = [];
  for (let around: Element | null = element; around; around = around.parentElement) {
    if (
      around instanceof HTMLElement &&
      around.scrollHeight > around.clientHeight &&
      /auto|scroll/.test(getComputedStyle(around).overflowY)
    )
      scrollers.push(around);
  }
  return scrollers;
}
