/** Installing the app from the browser, where the browser offers it. */

interface InstallPromptEvent extends Event {
  prompt(): Promise<unknown>;
}

let offer: InstallPromptEvent | undefined;

/** The browser makes its offer once, soon after the start. */
export function listenForInstallOffer(): void {
  addEventListener('beforeinstallprompt', event => {
    event.preventDefault();
    offer = event as InstallPromptEvent;
  });
  addEventListener('appinstalled', () => {
    offer = undefined;
  });
}

/** Asks the learner whether to install the app; none where that isn't possible, or is done. */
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
