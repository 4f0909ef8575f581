import { defineConfig } from '@playwright/test';
import { findBrowser } from './tools/browser.js';

export default defineConfig({
  testDir: 'tests/journeys',
  outputDir: 'test-results/journeys',
  // Each worker has a sandbox of its own.
  fullyParallel: true,
  // The browsers of the tests wait more than they work.
  workers: '75%',
  // On a busy machine, a test can take long.
  timeout: 60_000,
  // On a busy machine, a test may miss a short state of the page. A test that fails twice has found a fault.
  retries: 1,
  expect: { timeout: 20_000 },
  use: {
    launchOptions: { executablePath: findBrowser() },
    // Shorter than a test's own timeout, so that the error says what the test waited for.
    actionTimeout: 30_000,
  },
});
