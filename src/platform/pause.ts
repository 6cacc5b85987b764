/**
 * Imported between the app's own tables and its pages: who already sees the welcome that index.html holds can scroll and
 * press between the two.
 */
if (document.getElementById('first-picture')) await new Promise(resolve => setTimeout(resolve));

export {};
