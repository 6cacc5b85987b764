/** Renders the welcome pages as HTML during the build. index.html shows this HTML until the app is running. */

import { ThemeProvider } from '@mui/material/styles';
import { renderToStaticMarkup } from 'react-dom/server';
import { loadTexts, TextsProvider } from '../../../l10n/use_texts';
import { createAppTheme } from '../../../theme/theme';
import { PageLayer } from '../../../widgets/navigation/page_layer';
import type { StackEntry } from '../../../widgets/navigation/page_stack';
import { Onboarding } from '../onboarding';

const welcome: StackEntry = {
  id: 0,
  kind: 'popup',
  element: <Onboarding />,
  status: 'open',
  instantly: true,
  settled: true,
};

export async function drawWelcome(language: string): Promise<string> {
  const texts = await loadTexts(language);
  return renderToStaticMarkup(
    <ThemeProvider theme={createAppTheme({ smallScreen: false, language })}>
      <TextsProvider language={language}>
        <PageLayer entry={welcome} hidden={false} blocked={false} />
        {/* Message that appears when the learner presses a button before the app is running: see show.ts. */}
        <p role="status">
          <span hidden>{texts.stillLoading}</span>
        </p>
      </TextsProvider>
    </ThemeProvider>,
  );
}
