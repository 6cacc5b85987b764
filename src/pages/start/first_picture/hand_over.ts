/** Maximum time between lifting a finger and the browser's click event, in milliseconds. */
const CLICK_DELAY_MS = 100;

/**
 * Removes the welcome page of index.html, which is visible until the app is running. If the learner has pressed or
 * focused a button there, presses or focuses the same button on the app's own page.
 */
export function removeFirstPicture(): void {
  const picture = document.getElementById('first-picture');
  if (!picture) return;
  // Doesn't remove the welcome page while a finger touches it, because the browser would then ignore the tap.
  if ('touched' in picture.dataset) {
    const wait = () => setTimeout(removeFirstPicture, CLICK_DELAY_MS);
    for (const type of ['pointerup', 'pointercancel']) picture.addEventListener(type, wait, { once: true });
    return;
  }
  const pictureButtons = [...picture.querySelectorAll('button')];
  const pageButtons = document.querySelectorAll<HTMLButtonElement>('#root [data-page=popup] button');
  const pressed = pageButtons[pictureButtons.findIndex(button => button.hasAttribute('aria-busy'))];
  const focused = pageButtons[pictureButtons.indexOf(document.activeElement as HTMLButtonElement)];
  picture.remove();
  // Waits until the app's page has opened, because pages take the keyboard focus when they open.
  setTimeout(() => {
    focused?.focus({ preventScroll: true });
    pressed?.click();
  });
}
