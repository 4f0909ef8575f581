import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findBrowser } from './tools/browser.js';
import { glyphs } from './tools/glyphs.js';

export default defineConfig({
  test: {
    projects: [
      {
        plugins: [react(), glyphs()],
        optimizeDeps: {
          include: [
            'react/jsx-dev-runtime',
            'vitest-browser-react',
            'react-dom/client',
            'axe-core',
            'dompurify',
            'nanostores',
            '@nanostores/react',
            ...['core', 'charts', 'components', 'features', 'renderers'].map(
              (part) => `echarts/${part}`,
            ),
          ],
        },
        test: {
          name: 'client',
          include: ['ui/**/*.test.{ts,tsx}', 'sandbox/{phone,site,gallery}/**/*.test.{ts,tsx}'],
          setupFiles: ['tests/setup.ts'],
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
        test: { name: 'service', include: ['sandbox/service/**/*.test.ts'] },
      },
    ],
  },
});
