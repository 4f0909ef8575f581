import { defineConfig } from '@playwright/test';
import { findBrowser } from './tools/browser.js';

const port = 4100;

export default defineConfig({
  testDir: 'tests/journeys',
  outputDir: 'test-results/journeys',
  // All journeys share one service, whose data they change.
  workers: 1,
  use: {
    baseURL: `http://localhost:${port}`,
    launchOptions: { executablePath: findBrowser() },
  },
  webServer: {
    command: 'node --import tsx sandbox/server.ts',
    env: { PORT: String(port), NODE_ENV: 'production' },
    url: `http://localhost:${port}/ta/rest/v1/health`,
  },
});
