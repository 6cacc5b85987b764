/**
 * Removes the welcome that index.html shows until the app is running. The app's own page takes over the button that was
 * pressed on it, and the keyboard focus.
 */
export function endFirstPicture(): void {
  const picture = document.getElementById('first-picture');
  if (!picture) return;
  const pictureButtons = [...picture.querySelectorAll('button')];
  const pageButtons = document.querySelectorAll<HTMLButtonElement>('#root [data-page=popup] button');
  const pressed = pageButtons[pictureButtons.findIndex(button => button.hasAttribute('aria-busy'))];
  const focused = pageButtons[pictureButtons.indexOf(document.activeElement as HTMLButtonElement)];
  picture.remove();
  // Waits until the app's page has opened, because an opening page takes the keyboard focus.
  setTimeout(() => {
    focused?.focus({ preventScroll: true });
    pressed?.click();
  });
}
