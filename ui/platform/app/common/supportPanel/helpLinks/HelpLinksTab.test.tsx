/*
 * Runs the help search in a real browser against a fake service with a fixed number of results.
 * One test pages through all of them by keyboard in both looks, and the other checks that a failed
 * search can be repeated. HelpLinksService is shared by the tests and keeps its state between
 * them, so each one starts a search of its own after mounting.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../core/http/fakeService';
import { HelpLinks } from './HelpLinks';
import { HelpLinksService } from './HelpLinksService';

const TOTAL = 57;
/**
 * Read anew for each request, so a test can let the service recover while the tab stays mounted.
 */
let isFailing = false;

beforeEach(() => {
  // The search logs each failure, which would clutter the output of the failing test.
  vi.spyOn(console, 'error').mockReturnValue();
  fakeService(async (request) => {
    // The search service repeats a search by itself only for a status of 0, so after this one the
    // retry is left to the user.
    if (isFailing) return new Response('', { status: 500 });
    const { size, offset } = await request.json();
    // A request for 10 results at offset 50 gets min(10, 57 - 50) = 7 of them, numbered 51 to 57.
    const start = Number(offset);
    return Response.json({
      _total_count: TOTAL,
      items: Array.from({ length: Math.min(Number(size), TOTAL - start) }, (_, index) => ({
        href: `/ta/documentation/${start + index + 1}`,
        title: [`Result <em>${start + index + 1}</em><img src="x" onerror="harm = 1">`],
        content: ['About it'],
        obj_name: 'feeditem',
      })),
    });
  });
});
afterEach(() => {
  isFailing = false;
  User.set({ company: undefined });
  vi.restoreAllMocks();
});

const mount = (height: number) =>
  render(
    <div style={{ width: 400, height }}>
      <HelpLinks
        searchSettings={{ searchEnabled: true }}
        directLinks={[{ groupType: 'COMMUNITY', groupTitle: 'Ask others', groupURL: '/ask' }]}
      />
    </div>,
  );

test.each([
  { look: 'today’s', toggles: ['DOZURURERURER_VISUAL_REFRESH'], name: 'Load more', height: 3000 },
  { look: 'the older', toggles: [], name: 'Show more', height: 900 },
])('in $look look the keyboard gets to every result', async ({ toggles, name, height }) => {
  // The look is read during rendering, so the toggles must be set before mounting.
  User.set({ company: { ...User.company, toggles } });
  await mount(height);
  const links = page.getByRole('link', { name: /^Result/ });
  HelpLinksService.handleUserRefreshItems();
  // Waits until the results of the previous search are no longer shown.
  await vi.waitFor(() => {
    expect(links.elements().length).toBeGreaterThan(0);
    // An earlier run leaves the complete list behind, which must not pass for the first page of
    // this search.
    expect(links.elements().length).toBeLessThan(TOTAL);
  });
  const more = page.getByText(name, { exact: true });
  while (links.elements().length < TOTAL) {
    const { length } = links.elements();
    (more.element().closest('a, button') as HTMLElement).focus();
    await userEvent.keyboard('{Enter}');
    // If 7 results were shown, focus has to land on "Result 8". Waiting for it also ensures that
    // the next round counts the longer list.
    await expect.element(page.getByRole('link', { name: `Result ${length + 1}` })).toHaveFocus();
  }
  // Each title contains an image whose error handler would set this property if it ran.
  expect(Reflect.get(window, 'harm')).toBeUndefined();
});

test('a search that fails says so, and can be tried again', async () => {
  isFailing = true;
  await mount(600);
  HelpLinksService.handleUserRefreshItems();
  const retry = page.getByRole('button', { name: 'Try again' });
  await expect.element(retry).toBeVisible();
  // A failure must not look like a search without results.
  expect(page.getByText(/Nothing found/).query()).toBeNull();
  isFailing = false;
  await retry.click();
  await expect.element(page.getByRole('link', { name: 'Result 1', exact: true })).toBeVisible();
});
