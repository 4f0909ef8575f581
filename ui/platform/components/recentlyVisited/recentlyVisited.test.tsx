/*
 * Tests the store of visited pages, the block that lists them, and the redirect. The block runs
 * with the real store and router, while `fakeService` answers its requests. Visits depend on the
 * workspace and the account, so local storage is cleared and the account set before each test.
 * Afterwards the router is stopped and the address reset, so that no route leaks into the next
 * test.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import { Router } from '../../core/router/Router';
import { StorageService } from '../../core/storage/StorageService';
import { RecentlyVisitedStore } from '../../services/recentlyVisited/RecentlyVisitedStore';
import { RecentlyVisited } from './RecentlyVisited';
import { Redirect } from './Redirect';

const PEOPLE = { id: 'people', label: 'People' };
const categoryConfig = {
  categories: [PEOPLE],
  component: ({ data }: { data: string }) => <a href="#person">{data}</a>,
};

/**
 * Only paths that start with `person?` count as visits; for others the callback returns false. The
 * id sent to the service comes from the address: `person?id=2` gives 2.
 */
const block = (
  <RecentlyVisited
    workspaceName="team"
    recentlyVisitedId="people"
    categoryConfig={categoryConfig}
    onTrackLeavePage={(path) => path.startsWith('person?') && 'people'}
    onParseId={(_, { url }) => Number(url.split('=')[1])}
  />
);

/**
 * Joins each category into one string, so that the order of categories and of visits is compared
 * together.
 */
const listVisits = async (workspace = 'team') => {
  const { categories } = await RecentlyVisitedStore.getRecentlyVisited(workspace, [PEOPLE]);
  return categories.map(({ id, items }) => `${id}: ${items.map(({ url }) => url).join(' ')}`);
};

beforeEach(() => {
  localStorage.clear();
  User.set({ account_id: 7 });
});
afterEach(() => {
  Router.stop();
  vi.restoreAllMocks();
  history.replaceState(null, '', '#');
});

test('the six newest visits of a category are kept, for each workspace and account', async () => {
  await RecentlyVisitedStore.getRecentlyVisited('team', [PEOPLE]);
  const visit = (url: string, category = 'people') =>
    RecentlyVisitedStore.updateRecentlyVisited('team', category, { url });
  // Visits that are stored at the same time mustn't overwrite one another.
  await Promise.all(['1', '2', '3', '4', '5', '6', '7', '3'].map((url) => visit(url)));
  // After 7 is stored, the list is 7 6 5 4 3 2, and 1 has dropped out. The second visit to 3 moves
  // it to the front instead of listing it twice.
  expect(await listVisits()).toEqual(['people: 3 7 6 5 4 2']);
  await visit('hours', 'reports');
  // The category visited last comes first.
  expect(await listVisits()).toEqual(['reports: hours', 'people: 3 7 6 5 4 2']);
  expect(await listVisits('pay')).toEqual(['people: ']);
  User.set({ account_id: 8 });
  expect(await listVisits()).toEqual(['people: ']);
});

test('on a device that keeps nothing a visit is lost, and nobody hears of it', async () => {
  vi.spyOn(StorageService, 'setAsync').mockRejectedValue(new Error('The store is full.'));
  // The promise resolves although storing fails, and the record still contains the new visit.
  const record = await RecentlyVisitedStore.updateRecentlyVisited('team', 'people', { url: '1' });
  expect(record.categories).toEqual([{ id: 'people', items: [{ url: '1' }] }]);
});

test('a category without pages has no title', async () => {
  const items = [
    { type: 'people', data: [] },
    { type: 'reports', data: ['Hours'] },
  ];
  fakeService(() => Response.json({ items }));
  const categories = [PEOPLE, { id: 'reports', label: 'Reports' }];
  const screen = await render(
    <RecentlyVisited {...block.props} categoryConfig={{ ...categoryConfig, categories }} />,
  );
  await expect.element(page.getByRole('link', { name: 'Hours' })).toBeVisible();
  // The exact text proves that the title "People" is missing, as its list is empty.
  expect(screen.container.textContent).toBe('ReportsHours');
});

test('a page that is opened from here is listed on return, though the block has gone by then', async () => {
  // Builds names from the ids it receives, so a link "Person 1" proves that the stored visit was
  // sent. The `unknown` entry matches no category and must be skipped.
  const requests = fakeService(async (request) => {
    const { records } = await request.json();
    const data = records[0].params.map((id: number) => `Person ${id}`);
    return Response.json({
      items: [
        { type: 'people', data },
        { type: 'unknown', data: ['?'] },
      ],
    });
  });
  Router.init();
  const first = await render(block);
  // Even without visits the block sends a request, as the category exists with an empty list.
  await expect.poll(() => requests.length).toBe(1);
  // Removes the block before the route changes, so its route handler has to work after the
  // unmount.
  Router.onBeforeRouteChange(() => first.unmount());
  for (const id of [1, 2]) {
    Router.navigate(`person?id=${id}`);
    await expect.poll(() => Router.getFullPath()).toBe(`person?id=${id}`);
  }
  await render(block);
  await expect.element(page.getByRole('link', { name: 'Person 1' })).toBeVisible();
  // The visit to person 2 started from person 1's page, not from the block. The handler has
  // removed itself after the first route change, so only one visit is stored.
  expect(await listVisits()).toEqual(['people: person?id=1']);
});

test('what is shown stays when the next answer fails', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  fakeService(() => Response.json({ items: [{ type: 'people', data: ['A', 'B', 'C', 'D'] }] }));
  const screen = await render(block);
  await page.getByRole('button', { name: 'Show 1 more' }).click();
  await expect.element(page.getByRole('link', { name: 'D' })).toBeVisible();
  fakeService(() => Response.json({}, { status: 500 }));
  // A copy with the same content is still a new object, which makes the effect load again.
  const other = { ...categoryConfig };
  await screen.rerender(<RecentlyVisited {...block.props} categoryConfig={other} />);
  // Waits until the failure has been handled; otherwise the last check could pass before the
  // answer arrives.
  await expect.poll(() => log.mock.calls.length).toBe(1);
  await expect.element(page.getByRole('link', { name: 'A' })).toBeVisible();
});

test('a page that has moved leads on, without an entry in the history', async () => {
  // The mock keeps the test page from navigating away and records the targets.
  const replace = vi.spyOn(Router, 'replace').mockResolvedValue();
  const screen = await render(<Redirect spaUrl="a" />);
  await screen.rerender(<Redirect spaUrl="b" />);
  // A changed address leads to a second call, and each address is opened just once.
  expect(replace.mock.calls).toEqual([[{ to: 'a' }], [{ to: 'b' }]]);
});
