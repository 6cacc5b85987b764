import { type Shell, shell } from './shell';

/**
 * Calls `goBack` when the learner presses Android's back button or makes the back gesture. `goBack` closes the top page
 * or dialog and returns false when there is none: then the app is minimized. Returns a function that stops listening.
 */
export function followBackButton(goBack: () => boolean, plugins: Shell<'App'> = shell): () => void {
  const listener = plugins().then(({ App }) =>
    App.addListener('backButton', () => {
      if (!goBack()) void App.minimizeApp();
    }),
  );
  return () => void listener.then(({ remove }) => remove());
}
