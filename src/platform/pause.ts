/**
 * Pauses the loading of the app for a moment, so that the browser can handle touches on the welcome page in index.html.
 * Import this module between two groups of large modules.
 */
if (document.getElementById('first-picture')) await new Promise(resolve => setTimeout(resolve));

export {};
