import { expect, it, vi } from 'vitest';
import { applyLook } from './first_paint';

it('the page shows the theme chosen last, even if the browser applies an earlier choice late', () => {
  const documentElement = { dataset: { theme: 'light' } };
  const updates: (() => void)[] = [];
  vi.stubGlobal('getComputedStyle', () => ({}));
  vi.stubGlobal('document', {
    documentElement,
    querySelectorAll: () => [],
    querySelector: () => null,
    startViewTransition(update: () => void) {
      updates.push(update);
      return { ready: Promise.reject(new Error('Skipped')) };
    },
  });
  for (const isDark of [true, false]) applyLook({ mode: 'system', isDark, language: 'en' });
  for (const update of updates) update();
  expect(documentElement.dataset.theme).toBe('light');
  vi.unstubAllGlobals();
});
