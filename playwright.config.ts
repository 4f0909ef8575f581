import { defineConfig } from '@playwright/test';
import { findBrowser } from './tools/browser.js';

export default defineConfig({
  testDir: 'tests/journeys',
  outputDir: 'test-results/journeys',
  // Each worker has a sandbox of its own.
  fullyParallel: true,
  // They wait more than they work.
  workers: '75%',
  // A busy machine takes its time.
  timeout: 60_000,
  // It may also miss a moment; what fails twice is a fault.
  retries: 1,
  expect: { timeout: 20_000 },
  use: {
    launchOptions: { executablePath: findBrowser() },
    // Before the time of the whole journey is over, so that the report tells what it waited for.
    actionTimeout: 30_000,
  },
});
