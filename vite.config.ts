import { VitePWA } from 'vite-plugin-pwa';
import { defineConfig } from 'vitest/config';
import project from './package.json' with { type: 'json' };
import { firstPicture } from './scripts/assets/first_picture_plugin.ts';
import { licences } from './scripts/assets/licences_plugin.ts';
import { sourcePlugins } from './scripts/build/source_plugins.ts';

/**
 * What the first visit keeps for offline use. Sound banks, typefaces and other languages' texts are kept when they are
 * first used, since every learner needs others; src/platform/service_worker.ts knows the same files.
 */
const offline = VitePWA({
  injectRegister: false,
  includeManifestIcons: false,
  manifest: {
    name: 'Tavolen',
    short_name: 'Tavolen',
    description: 'Guitar music theory: lessons, chords, scales, arpeggios, progressions and quizzes.',
    display: 'standalone',
    orientation: 'any',
    background_color: '#D8D2C2',
    theme_color: '#B17457',
    icons: [
      { src: 'assets/icons/icon.svg', sizes: 'any', type: 'image/svg+xml', purpose: 'any' },
      { src: 'assets/icons/icon-192.png', sizes: '192x192', type: 'image/png' },
      { src: 'assets/icons/icon-512.png', sizes: '512x512', type: 'image/png' },
      { src: 'assets/icons/icon-maskable-512.png', sizes: '512x512', type: 'image/png', purpose: 'maskable' },
    ],
  },
  workbox: {
    // The first visit is served from the cache at once; a new version waits until the old one is closed.
    clientsClaim: true,
    importScripts: ['notification_click.js'],
    // The account server's, when it shares the app's address: the way back from Google and Apple leads there.
    navigateFallbackDenylist: [/\/(api|_)\//],
    globPatterns: ['**/*.{html,js,css,wasm,svg,png,mp3,txt}'],
    globIgnores: ['**/texts_*.js'],
    // Only the bundler's own files carry a hash of their content in their names.
    dontCacheBustURLsMatching: /^assets\/[^/]+-[\w-]{8}\.\w+$/,
    maximumFileSizeToCacheInBytes: 4_000_000,
    runtimeCaching: [
      {
        // Its source is copied into the worker, so it can't use what stands outside.
        urlPattern: ({ url }) =>
          /\.(sf2|woff2)$|\/texts_[^/]*\.js$/.test(url.pathname) && !/\/(api|_)\//.test(url.pathname),
        handler: async ({ event, request }) => {
          const cache = await caches.open('heard-and-read');
          // Modules are asked for with an origin, and some servers say that their answers vary with it.
          const kept = await cache.match(request, { ignoreVary: true });
          if (kept) return kept;
          const fetched = fetch(request).then(answer => {
            if (answer.ok) event.waitUntil(cache.put(request, answer.clone()).catch(() => {}));
            return answer;
          });
          // A new version that starts on a bad line shows the former one's texts.
          const nameOf = (url: string) => url.replace(/-[\w-]{8}\.js$/, '');
          const former = (await cache.keys()).filter(({ url }) => nameOf(url) === nameOf(request.url)).pop();
          const stored = former && (await cache.match(former));
          if (!stored) return fetched;
          const late = new Promise<Response>(resolve => setTimeout(() => resolve(stored), 3000));
          return Promise.race([fetched.catch(() => stored), late]);
        },
      },
    ],
  },
});

export default defineConfig({
  // Every path is relative, so the built folder can lie anywhere on a web server.
  base: './',
  define: { 'import.meta.env.VITE_APP_VERSION': JSON.stringify(project.version) },
  plugins: [sourcePlugins(), firstPicture(), licences(), offline],
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1000,
    // Typefaces in the old format, which only old browsers fetch, would come to everybody within the styles.
    assetsInlineLimit: file => (file.endsWith('.woff') ? false : undefined),
    // All that the start needs is smaller as few files than as many: the libraries, which a new version seldom changes,
    // and the app's own code. So is what lessons share, and the controls that several pages have.
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            { name: 'libraries', tags: ['$initial'], test: /node_modules/, priority: 2 },
            { name: 'start', tags: ['$initial'], priority: 1 },
            { name: 'home', test: /home_page\.tsx$/ },
            { name: 'controls', test: /node_modules\/@mui\//, minShareCount: 2 },
            {
              name: 'lesson_parts',
              test: /src\/(blocks|quizzes|lessons)\//,
              minShareCount: 2,
              includeDependenciesRecursively: false,
            },
          ],
        },
      },
    },
  },
  worker: { format: 'es' },
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  test: {
    // For a machine that has much else to do.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    expect: { poll: { timeout: 10_000 } },
    // Reveals tests that depend on each other. Vitest prints the seed: `--sequence.seed=SEED` repeats the order.
    sequence: { shuffle: { tests: true } },
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['src/**/*.test.{ts,tsx}', 'scripts/**/*.test.ts', 'server/**/*.test.ts'],
          environment: 'node',
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/**/*.test.ts'],
          globalSetup: 'tests/serve.ts',
          maxWorkers: '75%',
        },
      },
    ],
  },
});
