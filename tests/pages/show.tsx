import type { ReactElement } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { TextsProvider } from '../../src/l10n/use_texts';
import { routes } from '../../src/pages/routes';
import { AppTheme } from '../../src/theme/app_theme';
import { Navigator } from '../../src/widgets/navigation/navigator';

let root: Root | undefined;

/** Shows a component as the only page of the app. */
export function show(page: ReactElement, language = 'en'): void {
  if (!root) {
    const element = document.body.appendChild(document.createElement('div'));
    element.id = 'root';
    root = createRoot(element);
  }
  root.render(
    <AppTheme key={language} mode="light" language={language}>
      <TextsProvider language={language}>
        <Navigator home={page} routes={routes} />
      </TextsProvider>
    </AppTheme>,
  );
}
