import type { ReactElement } from 'react';
import { createRoot } from 'react-dom/client';
import { TextsProvider } from '../../src/l10n/use_texts';
import { routes } from '../../src/pages/routes';
import { AppTheme } from '../../src/theme/app_theme';
import { Navigator } from '../../src/widgets/navigation/navigator';

/** Shows a component as the app's first page, without the rest of the app. */
export function show(page: ReactElement): void {
  const root = document.body.appendChild(document.createElement('div'));
  root.id = 'root';
  createRoot(root).render(
    <AppTheme mode="light" language="en">
      <TextsProvider language="en">
        <Navigator home={page} routes={routes} />
      </TextsProvider>
    </AppTheme>,
  );
}
