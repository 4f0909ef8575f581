/*
 * Tests the search for help links through the real service, while the current page, the panel's
 * open state, the clock and the HTTP service are replaced. `beforeEach` runs a first search and
 * waits for it, so a test begins with one recorded search and 7 of 23 results. The tests change
 * the shared variables, call the service, advance the clock with `settle` or `reconnect`, and then
 * check `searches` and the service's observable values. The tables at the end check the helpers in
 * `HelpLinksUtils`, which need no request.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ObservableValue } from '../../../../core/collections/ObservableValue';
import { fakeService } from '../../../../core/http/fakeService';
import type { HelpSearchAnswer } from '../../../../services/supportPanel/HelpLinksMapper';
import { CurrentPageTracker } from '../CurrentPageTracker';
import { SupportPanelService } from '../SupportPanelService';
import { HelpLinksServiceClass } from './HelpLinksService';
import { HelpLinksUtils } from './HelpLinksUtils';
import { HELP_CATEGORIES } from './helpCategories';

let page: ObservableValue<string>;
let total: number;
/** The HTTP status of the next response, or 0 if the service can't be reached. */
let status: number;
/**
 * The bodies of the requests that the fake service below received, including those it answered
 * with a failure. The search from `beforeEach` is at index 0.
 */
let searches: Record<string, unknown>[];
let service: HelpLinksServiceClass;
let isOpen: boolean;

beforeEach(async () => {
  // Only timeouts are faked, so each test decides when delayed searches and repeats run.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(console, 'error').mockReturnValue();
  page = new ObservableValue('home');
  vi.spyOn(CurrentPageTracker, 'getPage').mockImplementation(() => page.value);
  vi.spyOn(CurrentPageTracker, 'subscribe').mockImplementation((on) => page.subscribe(on));
  vi.spyOn(SupportPanelService, 'isHelpLinksOpen').mockImplementation(() => isOpen);
  // With pages of 7, a total of 23 gives three full pages and a last one of 2.
  [total, status, searches, isOpen] = [23, 200, [], true];
  fakeService(async (request) => {
    const search = await request.json();
    searches.push(search);
    // The search is recorded before this line, so failed tries count in `searches` as well.
    if (status !== 200) return status ? new Response('', { status }) : Response.error();
    // `size` and `offset` arrive as strings. At offset 21 the last page has min(7, 23 - 21) = 2
    // items.
    const size = Math.min(Number(search.size), total - Number(search.offset));
    return Response.json({
      _total_count: total,
      search_uid: `search-${searches.length}`,
      items: Array.from({ length: size }, (_, index) => ({ title: [`${index}`, 'x'] })),
    } satisfies HelpSearchAnswer);
  });
  // The mocks must be in place by now, because the first search already carries the page `home`.
  service = new HelpLinksServiceClass();
  service.init({ pageSize: 7 });
  await settle();
});
afterEach(() => {
  // A failed search is repeated only while the panel is open, so closing it keeps repeats from
  // running on after a test.
  isOpen = false;
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Advances the clock, and waits until the search has finished. */
async function settle(time = 1) {
  // The asynchronous variant also lets promises settle between timers, which a search needs to get
  // from its timeout to its answer.
  await vi.advanceTimersByTimeAsync(time);
  await vi.waitFor(() => expect(service.isLoading.value).toBe(false));
}
/** Waits until the client has repeated a failed search by itself. */
async function reconnect() {
  // A repeat that fails again stores a new failure, and one that succeeds clears it. Either way
  // the value is no longer the same object, which shows that the repeat has finished.
  const { value } = service.failure;
  await vi.advanceTimersByTimeAsync(1000);
  await vi.waitFor(() => expect(service.failure.value).not.toBe(value));
}
const count = () => service.items.value.length;

test('the list grows by its pages, and shrinks by them', async () => {
  expect(searches).toEqual([
    {
      search_string: '',
      size: '7',
      offset: '0',
      sort: 'SCORE',
      order: 'desc',
      categories: HELP_CATEGORIES.map(({ id }) => id),
      route_url: 'home',
    },
  ]);
  // The second request replaces the first one, so only one page of results is added.
  service.loadMoreItems();
  await service.loadMoreItems();
  expect(count()).toBe(14);
  await service.loadMoreItems();
  await service.loadMoreItems();
  // The list has grown from 14 to 21 and then to 23 items. The first press removes only the
  // incomplete page of 2, and each further press a full page of 7.
  const lengths = [count()];
  for (let press = 0; press < 3; press++) {
    service.showLessItems();
    lengths.push(count());
  }
  expect(lengths).toEqual([23, 21, 14, 7]);
});

test('what changes together is searched for once, and further pages as the list was', async () => {
  // The clock stands still during these three changes, so they end in a single search, the second
  // after the one from `beforeEach`.
  service.setSortBy('POST_TIME');
  service.toggleSortOrder();
  service.setSelectedCategories(new Set(['feeditem']));
  await settle();
  expect(searches).toHaveLength(2);
  // `over` is typed but not yet searched for. The further page must still use the old text, or the
  // list would mix the results of two searches.
  service.handleSearchInputChange('over');
  await service.loadMoreItems();
  expect(searches[2]).toMatchObject({
    search_string: '',
    sort: 'POST_TIME',
    order: 'asc',
    offset: '7',
    categories: ['feeditem'],
  });
});

test('the list follows the page, unless it was searched for or nobody looks', async () => {
  page.next('team');
  await settle();
  expect(searches.at(-1)).toMatchObject({ route_url: 'team' });
  // With the panel closed, the change to `time` starts no search. `resume` makes up for it once
  // the panel is open.
  isOpen = false;
  page.next('time');
  await settle();
  expect(searches).toHaveLength(2);
  isOpen = true;
  service.resume();
  await settle();
  expect(searches.at(-1)).toMatchObject({ route_url: 'time' });
  // Nothing has changed since the last search, so this starts none. After text is typed, neither
  // the page `pay` nor `resume` starts one, and the count stays at three: `home`, `team` and
  // `time`.
  service.resume();
  service.handleSearchInputChange('overtime');
  page.next('pay');
  service.resume();
  await settle();
  expect(searches).toHaveLength(3);
});

test('in an outage it asks again by itself while somebody waits, also for what was typed meanwhile', async () => {
  status = 0;
  service.handleUserRefreshItems();
  await settle();
  expect(service.failure.value).toBeTruthy();
  service.handleSearchInputChange('overtime');
  await reconnect();
  await reconnect();
  // The first search, the refresh and two repeats make four.
  expect(searches).toHaveLength(4);
  isOpen = false;
  await settle(5000);
  expect(searches).toHaveLength(4);

  // The service is still out of reach when the panel opens again. Only the next repeat succeeds,
  // and it must carry the text typed during the outage.
  isOpen = true;
  service.resume();
  await settle();
  status = 200;
  await reconnect();
  expect(searches.at(-1)).toMatchObject({ search_string: 'overtime' });
  expect([count(), service.searchString.value, service.failure.value]).toEqual([
    7,
    'overtime',
    undefined,
  ]);
  // After a success the repeats must end, so five more seconds add no search.
  const { length } = searches;
  await settle(5000);
  expect(searches).toHaveLength(length);
});

test('a further page that fails leaves the list, and waits for another try', async () => {
  status = 500;
  await service.loadMoreItems();
  expect([count(), Boolean(service.failure.value)]).toEqual([7, true]);
  // The two searches are the first one and the failed page, which isn't repeated by itself.
  await settle(5000);
  expect(searches).toHaveLength(2);
  status = 200;
  await service.loadMoreItems();
  expect([count(), service.failure.value]).toEqual([14, undefined]);
});

test.each([{}, null])('%j in place of results is a failure, not nothing found', async (answer) => {
  fakeService(() => Response.json(answer));
  await service.handleUserRefreshItems();
  expect(service.failure.value).toBeTruthy();
  // A total of 0 is a valid answer even without `items`, and it clears the earlier failure.
  fakeService(() => Response.json({ _total_count: 0 }));
  await service.handleUserRefreshItems();
  expect([count(), service.failure.value]).toEqual([0, undefined]);
});

test('a press on a result tells its place and its search', async () => {
  // The index 1 is sent as position 2, the parts of the title are joined by a line break, and
  // fields that the result lacks are sent as empty strings.
  const [, second] = service.items.value;
  if (second) service.clickLink(second, 1);
  await vi.waitFor(() =>
    expect(searches.at(-1)).toEqual({
      title: '1\nx',
      uri: '',
      position: 2,
      uri_hash: '',
      source: '',
      search_uid: 'search-1',
    }),
  );
});

// The last two rows are the two sides of a limit: one more pixel makes room for the eighth item.
test.each([
  [713, 7],
  [1155, 7],
  [1156, 8],
])('a list of %i px has room for a page of %i', (availableHeight, size) => {
  expect(HelpLinksUtils.calculatePageSize({ availableHeight })).toBe(size);
});

// An empty selection reads the same as a full one, a single category shows its own label, and
// other selections show their number.
test.each([
  [[], 'All categories'],
  [['feeditem'], 'Discussions'],
  [['feeditem', 'online_docs'], '2 categories'],
  [HELP_CATEGORIES.map(({ id }) => id), 'All categories'],
])('with %j selected the filter reads %s', (ids, label) => {
  const selectedCategories = new Set(ids);
  const categories = HELP_CATEGORIES;
  expect(HelpLinksUtils.categoriesLabel({ categories, selectedCategories })).toBe(label);
});

// Only the full web address is kept. The others become paths on the app's own origin, so
// `//harm.example` can't name another host and `javascript:` can't run as a script.
test.each([
  ['https://wiki.example/a', 'https://wiki.example/a'],
  ['/ta/documentation/a', `${location.origin}/ta/documentation/a`],
  ['//harm.example', `${location.origin}/harm.example`],
  ['.harm.example', `${location.origin}/.harm.example`],
  ['javascript:alert(1)', `${location.origin}/javascript:alert(1)`],
])('a result at %s leads to %s', (href, address) => {
  expect(HelpLinksUtils.toAddress(href)).toBe(address);
});
