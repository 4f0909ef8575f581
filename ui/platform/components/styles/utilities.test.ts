import { PageLayoutState } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { cdp, page } from 'vitest/browser';
import { printElement } from '../../core/dom/printUtils';

declare module 'vitest/browser' {
  interface CDPSession {
    send(method: string, params: object): Promise<unknown>;
  }
}
const emulate = (media: string) => cdp().send('Emulation.setEmulatedMedia', { media });
afterEach(async () => {
  await emulate('');
  document.body.innerHTML = '';
  document.body.className = '';
});

test('paper shows the printed element only, and the screen never does', async () => {
  vi.spyOn(window, 'print').mockReturnValue();
  document.body.innerHTML = '<main>Page</main>';
  const printingArea = document.createElement('section');
  printingArea.textContent = 'Report';
  printElement({ printingArea });
  await expect.element(page.getByText('Page')).toBeVisible();
  await expect.element(page.getByText('Report')).not.toBeVisible();
  await emulate('print');
  await expect.element(page.getByText('Page')).not.toBeVisible();
  await expect.element(page.getByText('Report')).toBeVisible();
});

test('a page can have the window without its header', async () => {
  document.body.innerHTML = '<header id="_header">Company</header>';
  PageLayoutState.setGlobalHeaderHidden(true);
  await expect.element(page.getByText('Company')).not.toBeVisible();
  PageLayoutState.resetGlobalHeaderHidden();
  await expect.element(page.getByText('Company')).toBeVisible();
});
