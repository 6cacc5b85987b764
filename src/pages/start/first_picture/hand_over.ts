/** Takes away the picture of the welcome that index.html shows. What was pressed on it, the page itself now hears. */
export function endFirstPicture(): void {
  const picture = document.getElementById('first-picture');
  if (!picture) return;
  const buttons = (page: ParentNode | null) => [...(page?.querySelectorAll('button') ?? [])];
  const pressed = buttons(picture).findIndex(button => button.hasAttribute('aria-busy'));
  const button = buttons(document.querySelector('#root [data-page=popup]'))[pressed];
  picture.remove();
  if (button) setTimeout(() => button.click());
}
