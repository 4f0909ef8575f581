/*
 * Defines two test projects: the client's tests run in headless Chromium through Playwright, those
 * of the service and the tools without a browser. Only the client project has plugins and
 * dependencies to bundle ahead, since Vite serves its modules to a real page.
 */
import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import type { Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import { findBrowser } from './tools/browser.js';
import { glyphs } from './tools/glyphs.js';

/**
 * Each name becomes an entry to bundle ahead, so 'lists' gives 'hugerte/plugins/lists'.
 */
const EDITOR_PLUGINS = [
  'advlist',
  'autolink',
  'autoresize',
  'code',
  'image',
  'link',
  'lists',
  'media',
  'table',
  'wordcount',
];

/** Without a watch nothing changes: browsers then ask for each module once, not for each test file. */
const cacheModules: Plugin = {
  name: 'worvio:cache-modules',
  // The handler is added directly in this hook, which puts it before Vite's own middlewares. The
  // header method is thus already replaced when they answer.
  configureServer({ middlewares }) {
    // In watch mode the headers stay as they are, or browsers could keep using modules that have
    // been edited since.
    if (!process.argv.includes('run')) return;
    middlewares.use((_request, response, next) => {
      // Keeps the original method, bound to its response, for the replacement to call.
      const setHeader = response.setHeader.bind(response);
      // Only a value of exactly 'no-cache' changes, to an hour of caching; other headers pass
      // through untouched.
      response.setHeader = (name, value) =>
        setHeader(name, value === 'no-cache' ? 'max-age=3600' : value);
      next();
    });
  },
};

/**
 * A dependency that Vite first discovers during a run can make it bundle again and reload the page
 * under a running test, so a new library of the client belongs in the include list.
 */
export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: [
      {
        plugins: [react(), glyphs(), cacheModules],
        optimizeDeps: {
          include: [
            'react/jsx-dev-runtime',
            'vitest-browser-react',
            'react-dom/client',
            'axe-core',
            'dompurify',
            'marked',
            'mermaid',
            'cropperjs',
            'signature_pad',
            '@dnd-kit/core',
            'qrcode.react',
            'modern-screenshot',
            'write-excel-file/browser',
            'fflate',
            'nanostores',
            '@nanostores/react',
            ...['core', 'charts', 'components', 'features', 'renderers'].map(
              (part) => `echarts/${part}`,
            ),
            'zrender/lib/core/LRU.js',
            'hugerte',
            ...['icons/default', 'models/dom', 'themes/silver'].map((part) => `hugerte/${part}`),
            ...EDITOR_PLUGINS.map((name) => `hugerte/plugins/${name}`),
            ...['de', 'fr_FR', 'ro'].map((name) => `tinymce-i18n/langs7/${name}.js`),
          ],
        },
        test: {
          name: 'client',
          include: ['ui/**/*.test.{ts,tsx}', 'sandbox/{phone,site,gallery}/**/*.test.{ts,tsx}'],
          setupFiles: ['tests/setup.ts'],
          // A busy machine takes its time. What a test does after its end, it does to the next one.
          testTimeout: 30_000,
          // It may also miss a moment; what fails twice is a fault.
          retry: 1,
          expect: { poll: { timeout: 5000 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath: findBrowser() } }),
            instances: [{ browser: 'chromium', viewport: { width: 1280, height: 800 } }],
          },
        },
      },
      {
        test: {
          name: 'service',
          include: ['sandbox/service/**/*.test.ts', 'tools/*.test.ts'],
          testTimeout: 30_000,
        },
      },
    ],
  },
});
