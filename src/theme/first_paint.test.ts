import { expect, it, vi } from 'vitest';
import { applyLook } from './first_paint';

it('after two quick theme changes, the page shows the second theme', () => {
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
