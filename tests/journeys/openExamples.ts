import type { Page, Request } from '@playwright/test';

/** The longest wait for the gallery's examples, in ms. Some of them never come to rest. */
const PATIENCE = 5000;

/**
 * Opens a page of the gallery and waits until its examples are complete: no request is pending, and no
 * element is added any more. Only long tables may still render rows.
 */
export async function openExamples(page: Page, query: string) {
  const awaited = new Set<Request>();
  const begin = (request: Request) => void awaited.add(request);
  const end = (request: Request) => void awaited.delete(request);
  page.on('request', begin).on('requestfinished', end).on('requestfailed', end);
  await page.goto(`/gallery/${query}&bare=1`);
  await page.locator('.gallery__example').first().waitFor();
  const deadline = Date.now() + PATIENCE;
  do await waitForStillFrames(page);
  while (awaited.size > 0 && Date.now() < deadline);
  page.off('request', begin).off('requestfinished', end).off('requestfailed', end);
}

const waitForStillFrames = (page: Page) =>
  page.evaluate(async (patience) => {
    let stillFrames = 0;
    const isNewRow = ({ target }: MutationRecord) =>
      target instanceof Element && target.closest('[data-arriving]');
    const additions = new MutationObserver((records) => {
      if (!records.every(isNewRow)) stillFrames = 0;
    });
    additions.observe(document, { childList: true, subtree: true });
    const end = performance.now() + patience;
    while (stillFrames < 4 && performance.now() < end) {
      await new Promise(requestAnimationFrame);
      stillFrames += 1;
    }
    additions.disconnect();
  }, PATIENCE);
