/** Installs the app from the browser, if the browser supports that. */

interface InstallPromptEvent extends Event {
  prompt(): Promise<unknown>;
}

let offer: InstallPromptEvent | undefined;

/** Stores the browser's install event, which is sent only once, soon after the page loads. */
export function listenForInstallOffer(): void {
  addEventListener('beforeinstallprompt', event => {
    event.preventDefault();
    offer = event as InstallPromptEvent;
  });
  addEventListener('appinstalled', () => {
    offer = undefined;
  });
}

/** Returns a function that opens the browser's install dialog; undefined if the app is installed or can't be. */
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
