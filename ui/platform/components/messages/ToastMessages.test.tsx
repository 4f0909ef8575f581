/*
 * Tests the toasts in a browser, through the public `ToastMessages` functions and what the portal
 * then shows. The container is rendered once and its queue lives on from test to test, so the
 * tests share one portal, start by emptying the queue, and compare ids only with one another.
 * `add` raises a generic toast, and `expectToast` waits until the title, buttons and page number
 * match.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { getToastMessagesApi, ToastMessages } from './ToastMessages';

const { GENERIC, AUTOMATED_ROLE_CHANGE } = ToastMessages.TYPE;
/**
 * One element for all tests: the toasts are rendered into the first portal found, and that
 * rendering is reused. A new portal for each test would stay empty.
 */
const portal = document.createElement('div');
portal.id = '_toast_portal';

// Puts the portal back first, since a test may have taken it out, and without it the removal would
// only log an error. Appending an element that is already in the page does no harm.
beforeEach(async () => {
  document.body.append(portal);
  await ToastMessages.removeAllToastMessages();
});
afterAll(() => {
  vi.useRealTimers();
  portal.remove();
});

const add = (title: string, callbacks = {}) =>
  ToastMessages.addToastMessage({
    type: GENERIC,
    params: { getter: () => ({ icon: 'icon-note', title, description: 'More about it' }) },
    ...callbacks,
  });

/** Expects the visible toast to have the given title, buttons and page number. */
async function expectToast(...parts: string[]) {
  await vi.waitFor(() => {
    // The matches come in document order, whatever the order in the selector: title, "Close",
    // action, "Previous", "Next", page number. The close button has no text, so its label counts.
    const elements = portal.querySelectorAll('.c-toast__title, button, .c-toast__footer-carousel');
    const texts = [...elements].map((element) => element.textContent || element.ariaLabel);
    // Drops the empty page number of a single toast.
    expect(texts.filter(Boolean)).toEqual(parts);
  });
}

test('a page without a place for toasts shows none and says so', async () => {
  portal.remove();
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(await add('x')).toBeUndefined();
  await ToastMessages.removeToastMessageById(1);
  // One entry for each call: removing also needs the portal, even for an id that doesn't exist.
  expect(log.mock.calls).toEqual([
    ['Toast portal has not been found!'],
    ['Toast portal has not been found!'],
  ]);
  log.mockRestore();
});

test('the newest shows, and the others wait behind it', async () => {
  // The three calls wait for the same rendering and continue in the order of the calls, so "c" is
  // the newest.
  await Promise.all([add('a'), add('b'), add('c')]);
  await expectToast('c', 'Close', 'Previous', '3 of 3');
  await page.getByRole('button', { name: 'Previous' }).click();
  await expectToast('b', 'Close', 'Previous', 'Next', '2 of 3');
  // Enter works without another click because the view focuses a button of the toast it turns to.
  // On "b" that is "Previous"; on "a" only "Next" is left, so the next Enter leads back to "b".
  await userEvent.keyboard('{Enter}');
  await expectToast('a', 'Close', 'Next', '1 of 3');
  await userEvent.keyboard('{Enter}');
  await expectToast('b', 'Close', 'Previous', 'Next', '2 of 3');
});

test('a removed toast makes room for its neighbour, and ids rise on', async () => {
  const removed = vi.fn();
  const ids = [];
  for (const title of ['a', 'b', 'c', 'd']) {
    ids.push(await add(title, { onRemove: () => removed(title) }));
  }
  const [a = 0, b = 0, c = 0, d = 0] = ids as number[];
  // Compares differences, since earlier tests have already used up some ids.
  expect([b - a, c - b, d - c]).toEqual([1, 1, 1]);
  await expectToast('d', 'Close', 'Previous', '4 of 4');
  // Removing a toast that isn't shown keeps "d" in view; only its number falls.
  await ToastMessages.removeToastMessageById(a);
  await expectToast('d', 'Close', 'Previous', '3 of 3');
  await page.getByRole('button', { name: 'Previous' }).click();
  // "c" is shown and second of b, c, d. The toast that moves up into its position is "d", so that
  // one shows next.
  await ToastMessages.removeToastMessageById(c);
  await expectToast('d', 'Close', 'Previous', '2 of 2');
  // "d" is the last, so nothing moves up and the new last toast, "b", shows. The second removal
  // finds no such id and must not call `onRemove` again.
  await ToastMessages.removeToastMessageById(d);
  await ToastMessages.removeToastMessageById(d);
  await expectToast('b', 'Close');
  expect(removed.mock.calls.flat()).toEqual(['a', 'c', 'd']);
  expect(await add('e')).toBe(d + 1);
});

test('closing takes all away, in their order, but not what a callback adds', async () => {
  const removed: string[] = [];
  await add('a', { onRemove: () => removed.push('a') });
  await add('b', {
    onRemove: () => {
      removed.push('b');
      // Not awaited: the new toast joins the queue a little later, so the check at the end has to
      // wait for it.
      add('late');
    },
  });
  await add('c', { onRemove: () => removed.push('c') });
  await page.getByRole('button', { name: 'Close' }).click();
  expect(removed).toEqual(['a', 'b', 'c']);
  await expectToast('late', 'Close');
});

test('an action is reported, then the toast goes', async () => {
  const calls: unknown[] = [];
  await ToastMessages.addToastMessage({
    type: AUTOMATED_ROLE_CHANGE,
    onAction: (action) => calls.push(action),
    onRemove: () => calls.push('removed'),
  });
  await page.getByRole('button', { name: 'Learn more' }).click();
  // `toEqual` ignores the payload's `params`, which is present but undefined for this type.
  expect(calls).toEqual([
    { actionId: 'learnMore', payload: { type: 'AUTOMATED_ROLE_CHANGE' } },
    'removed',
  ]);
  await expectToast();
});

test('only a toast that stays in view for two seconds counts as seen', async () => {
  // Renders the container while timers are still real. After that only intervals are faked, as the
  // check for visibility uses one.
  await getToastMessagesApi();
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const seen: string[] = [];
  await add('a', { onView: () => seen.push('a') });
  await expectToast('a', 'Close');
  await vi.advanceTimersByTimeAsync(1500);
  // "a" has been in view for 1500 ms, which is three checks. The new toast changes the queue,
  // which stops the timer of "a" short of the fourth.
  await add('b', { onView: () => seen.push('b') });
  await expectToast('b', 'Close', 'Previous', '2 of 2');
  await vi.advanceTimersByTimeAsync(1500);
  expect(seen).toEqual([]);
  // Completes the 2000 ms for "b": 1500 before and 500 now.
  await vi.advanceTimersByTimeAsync(500);
  expect(seen).toEqual(['b']);

  // Covers the whole window, so the element found at the toast's centre is the popup, and each
  // check sets the time in view back to 0.
  const popup = document.createElement('div');
  popup.style.cssText = 'position: fixed; inset: 0; z-index: 10009';
  document.body.append(popup);
  await add('c', { onView: () => seen.push('c') });
  await expectToast('c', 'Close', 'Previous', '3 of 3');
  await vi.advanceTimersByTimeAsync(5000);
  expect(seen).toEqual(['b']);
  popup.remove();
  // Counting starts from 0 once the popup is gone, so the 5000 ms behind it don't help: "c" needs
  // four more checks.
  await vi.advanceTimersByTimeAsync(2000);
  expect(seen).toEqual(['b', 'c']);
  vi.useRealTimers();
});

test('beside an open side panel it can be read', async () => {
  const panel = document.createElement('div');
  panel.id = '_sidePanel';
  panel.innerHTML = '<div class="visible"></div>';
  document.body.append(panel);
  await add('a');
  await expectToast('a', 'Close');
  const getRight = () => portal.firstElementChild?.getBoundingClientRect().right;
  // In a window 1280 wide, the right edge is at 820 beside the panel and at 1240 without it.
  await vi.waitFor(() => expect(getRight()).toBe(innerWidth - 420 - 40));
  panel.remove();
  await vi.waitFor(() => expect(getRight()).toBe(innerWidth - 40));
});

test('it stands above the footer of each page, which gets room for it at its end', async () => {
  const footer = document.createElement('div');
  footer.id = '_page-footer';
  footer.style.cssText = 'position: fixed; inset: auto 0 0; height: 0';
  const content = document.createElement('div');
  // The block has no content, so its height is its padding and shows the current value of
  // `--page-end`.
  content.style.paddingBottom = 'var(--page-end)';
  document.body.append(content, footer);
  await add('a');
  await expectToast('a', 'Close');
  const toast = () => portal.firstElementChild?.getBoundingClientRect() ?? new DOMRect();
  await vi.waitFor(() => expect(toast().bottom).toBe(innerHeight - 24));
  // Both are measured while the toast is shown. Closing it must shrink the block by exactly the
  // toast's height.
  const [room, { height }] = [content.offsetHeight, toast()];
  // The next page has a footer with buttons, so the toast moves up.
  footer.style.height = '64px';
  await vi.waitFor(() => expect(toast().bottom).toBe(innerHeight - 64 - 24));
  await page.getByRole('button', { name: 'Close' }).click();
  await vi.waitFor(() => expect(content.offsetHeight).toBe(room - height));
  content.remove();
  footer.remove();
});

test('it steps aside for what has the focus, and comes back', async () => {
  const field = document.createElement('input');
  // Lies behind the toast: its right edge is 20px inside the toast's, and its bottom edge 36px
  // above the toast's.
  field.style.cssText = 'position: fixed; right: 60px; bottom: 60px';
  document.body.append(field);
  await add('a');
  await expectToast('a', 'Close');
  const getBottom = () => portal.firstElementChild?.getBoundingClientRect().bottom;
  await vi.waitFor(() => expect(getBottom()).toBe(innerHeight - 24));
  field.focus();
  await vi.waitFor(() => expect(getBottom()).toBeLessThan(innerHeight / 2));
  field.blur();
  await vi.waitFor(() => expect(getBottom()).toBe(innerHeight - 24));
  field.remove();
});
