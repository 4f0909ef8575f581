import { test as base, expect } from '@playwright/test';
import { startSandbox } from '../../tools/sandbox.js';

export { expect };

/** A test of the running app. Parallel tests have a simulated service each, since they change its data. */
export const test = base.extend<{ start: undefined; texts: undefined }, { sandbox: string }>({
  sandbox: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from it what the fixture needs.
    async ({}, use) => {
      const { address, stop } = await startSandbox();
      await use(address);
      stop();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ sandbox }, use) => use(sandbox),

  /** Resets the simulated service, in which the previous test may have changed the user, language or day. */
  start: [
    async ({ request }, use) => {
      await request.post('/sandbox/reset');
      await use(undefined);
    },
    { auto: true },
  ],

  /** Fails if a page looks up a text that doesn't exist, which the client reports in the console. */
  texts: [
    async ({ context }, use) => {
      const missing = new Set<string>();
      context.on('console', (message) => {
        if (message.text().startsWith('There is no translation')) missing.add(message.text());
      });
      await use(undefined);
      expect([...missing]).toEqual([]);
    },
    { auto: true },
  ],
});
