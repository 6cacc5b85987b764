import { type Shell, shell } from './shell';

/**
 * Calls `goBack`, which closes the top page or dialog, when the learner presses Android's back button. If `goBack`
 * returns false because nothing is left to close, minimizes the app. Returns a function that stops listening.
 */
export function followBackButton(goBack: () => boolean, plugins: Shell<'App'> = shell): () => void {
  const listener = plugins().then(({ App }) =>
    App.addListener('backButton', () => {
      if (!goBack()) void App.minimizeApp();
    }),
  );
  return () => void listener.then(({ remove }) => remove());
}
