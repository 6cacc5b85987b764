import { type Shell, shell } from './shell';

/**
 * Hears the back button of the device, or the gesture in its place. `goBack` closes what lies on top; when it says
 * that there was nothing, the learner leaves the app.
 */
export function followBackButton(goBack: () => boolean, plugins: Shell<'App'> = shell): () => void {
  const listener = plugins().then(({ App }) =>
    App.addListener('backButton', () => {
      if (!goBack()) void App.minimizeApp();
    }),
  );
  return () => void listener.then(({ remove }) => remove());
}
