/*
 * Checks in a real browser that a click or Enter on an outside link in inserted markup reaches
 * `SystemBrowser`, and that a link within the page doesn't.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { safehtml } from '../dom/sanitizeHtml';
import { followOutsideLinks } from './outsideLinks';
import { SystemBrowser } from './SystemBrowser';

test('links in outside markup open outside the client, by click and by key', async () => {
  followOutsideLinks();
  const open = vi.spyOn(SystemBrowser, 'open').mockResolvedValue(true);
  safehtml(document.body, '<a href="https://example.com"><b>Read more</b></a><a href="#">Up</a>');
  // The click lands on the nested element, so the link must be found among its ancestors.
  await userEvent.click(document.querySelector('b') as Element);
  (document.querySelector('a') as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  // Only the "#" link still has an `href`, and clicking it must add no third call.
  await userEvent.click(document.querySelector('a[href]') as Element);
  expect(open.mock.calls).toEqual([['https://example.com'], ['https://example.com']]);
});
