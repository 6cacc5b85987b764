import { expect, test, vi } from 'vitest';

// The enumerations refer to each other in a circle, so each must also load as the first of them.
const modules = import.meta.glob(['./**/*.ts', '!**/*.test.ts']);

test.each(Object.keys(modules))('%s can be loaded first', async path => {
  vi.resetModules();
  await expect(modules[path]?.()).resolves.toBeDefined();
});
