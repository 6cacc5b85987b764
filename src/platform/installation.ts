/** Installs the app from the browser, if the browser supports that. */

interface InstallPromptEvent extends Event {
  prompt(): Promise<unknown>;
}

let offer: InstallPromptEvent | undefined;

/** Waits for the browser's offer to install the app, which is sent only once, soon after the page loads. */
export function listenForInstallOffer(): void {
  addEventListener('beforeinstallprompt', event => {
    event.preventDefault();
    offer = event as InstallPromptEvent;
  });
  addEventListener('appinstalled', () => {
    offer = undefined;
  });
}

/**
 * Returns a function that opens the browser's dialog for installing the app. Returns undefined if the app is already
 * installed or the browser can't install apps.
 */
export function installOffer(): (() => Promise<void>) | undefined {
  const current = offer;
  return (
    current &&
    (async () => {
      offer = undefined;
      await current.prompt();
    })
  );
}
