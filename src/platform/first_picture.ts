/**
 * The app's code runs when a newcomer sees the welcome that index.html holds. Imported before everything else: what
 * follows waits for it.
 */
if (document.getElementById('first-picture') && !document.hidden)
  await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)));

export {};
