/** Draws the welcome as it stands first, for index.html. Only the build runs this. */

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
  await loadTexts(language);
  return renderToStaticMarkup(
    <ThemeProvider theme={createAppTheme({ smallScreen: false, language })}>
      <TextsProvider language={language}>
        <PageLayer entry={welcome} hidden={false} blocked={false} />
      </TextsProvider>
    </ThemeProvider>,
  );
}
