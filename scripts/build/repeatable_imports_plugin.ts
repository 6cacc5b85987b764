import type { Plugin } from 'vite';

/** Makes failed `import()`s of the built app repeatable in all browsers: see src/platform/download_code.ts. */
export const repeatableImports = (): Plugin => ({
  name: 'repeatable_imports',
  apply: 'build',
  // By default, Vite passes no file names to `__vitePreload` if the imported file has no dependencies.
  config: () => ({
    build: { modulePreload: { resolveDependencies: (file, files) => (files.length > 0 ? files : [file]) } },
  }),
  transform: {
    // Vite's module with the function `__vitePreload`, which the built app calls for each `import()`.
    filter: { id: /^\0vite\/preload-helper\.js$/ },
    handler(code) {
      const declaration = 'export const __vitePreload =';
      if (!code.includes(declaration)) this.error('This version of Vite loads code in another way');
      return `
        import { downloadCode } from '/src/platform/download_code.ts';
        ${code.replace(declaration, 'const preload =')}
        export const __vitePreload = (load, files = [], importer) =>
          downloadCode(files, importer).then(() => preload(load, files, importer));`;
    },
  },
});
