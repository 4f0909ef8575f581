/*
 * Checks the URLs, headers and results that the cost center services produce, against a fake
 * service in place of the network. The fake answers with whatever the variable answer holds when a
 * request arrives, so tests set it before each call and may change it in between. The requests are
 * collected in an array, from which readPaths takes the paths to compare. Most calls go through
 * CostCenterProvider, which also covers how it passes its options on.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import type { CostCenterContext } from './CostCenterContext';
import { CostCenterListService } from './CostCenterListService';
import { CostCenterProvider } from './CostCenterProvider';
import { CostCenterService } from './CostCenterService';

let answer: unknown;
let requests: Request[];
/**
 * Keeps what follows the REST prefix and removes the numeric _ parameter, whose value the expected
 * paths leave out.
 */
const readPaths = () => requests.map(({ url }) => url.split('/ta/rest')[1]?.replace(/&?_=\d+/, ''));
beforeEach(() => {
  User.set({ company: { id: 42 } });
  requests = fakeService(() => Response.json(answer));
});
afterEach(() => vi.restoreAllMocks());

test('each request says where to look', async () => {
  answer = { cost_centers: [] };
  // A displayStyle of 0 has to reach the query as display_as=0, since just negative values are
  // left out.
  const provider = new CostCenterProvider({ costCenterIndex: 2, ein: 7, displayStyle: 0 });
  await provider.costCenterSearch('R&D 50%');
  // The undefined limitcc must not replace the default, so limitcc=false is expected in the second
  // path.
  await new CostCenterProvider({ costCenterIndex: 1, limitcc: undefined }).costCenterSearchById(9);
  provider.setProviderKey('lazyLoad', false);
  provider.setProviderKey('parentId', 12);
  // Must have no effect, or the call of getRights below would fail on null.
  provider.setProviderKey('getRights', null);
  await provider.getCostCenterTree();
  // The rootId is read from the query of the search link and decoded, so 8%2F9 becomes 8/9.
  // Without a tree link, canUseTreeSearch is false.
  answer = { _links: { search: '/search?index=2&rootId=8%2F9' } };
  expect(await provider.getRights()).toMatchObject({ rootId: '8/9', canUseTreeSearch: false });
  const path = '/ui/lookup/cost-center';
  expect(readPaths()).toEqual([
    `${path}/search?index=2&q=R%26D%2050%25&includePositions=true&limitcc=false&ein=7&display_as=0`,
    `${path}/search?index=1&q=&includePositions=true&limitcc=false&id=9`,
    `${path}/tree?index=2&includePositions=true&inclroot=false&limitcc=false&includePTO=false&lazyLoad=false&parentId=12&mcc=false&ein=7&display_as=0`,
    `${path}?index=2&view_type=CC_LOOKUP_DEFAULT_VIEW`,
  ]);
});

// Later uses overwrite X-Context but leave the other headers of earlier ones. In the third case
// CFI replaces TS, yet the timesheet's date and id are still sent. An empty set of days still
// counts as a time off request, with an empty date.
test.each<[CostCenterContext, Record<string, string>]>([
  [{ costCenterIndex: 1 }, {}],
  [
    { timeOffRequestDate: new Set(), accountId: 5 },
    { 'X-Context': 'TOR', 'X-Context-TOR-Date': '', 'X-Context-TOR-Account-Id': '5' },
  ],
  [
    { isTimesheet: true, timesheetId: 3, date: '2027-03-15', isCustomForm: true, accountId: 5 },
    {
      'X-Context': 'CFI',
      'X-Context-TS-Date': '2027-03-15',
      'X-Context-TS-Id': '3',
      'X-Context-CFI-Account-Id': '5',
    },
  ],
  [
    { isBasicScheduler: true, isExpenseAttribute: true, expenseAttributeId: 6, date: '2027-03-15' },
    {
      'X-Context': 'ET-A',
      'X-Context-TS-Date': '2027-03-15',
      'X-Context-BS-Date': '2027-03-15',
      'X-Context-BS-Account-Id': '',
      'X-Context-ET-A-Id': '6',
      'X-Context-ET-A-Account-Id': '',
    },
  ],
])('the service learns what %j is for', (context, headers) => {
  expect(CostCenterService.getHeaders(context)).toEqual(headers);
});

test.each([
  [100, 100, false],
  [101, 100, true],
])('of %i found cost centers %i are shown', async (found, length, exceedLimit) => {
  answer = { cost_centers: Array.from({ length: found }, (_, id) => ({ id })) };
  const result = await new CostCenterProvider().costCenterSearch();
  expect([result.costCenters.length, result.exceedLimit]).toEqual([length, exceedLimit]);
});

test('a root that can be chosen is shown', async () => {
  answer = { id: 1, selectable: true };
  const provider = new CostCenterProvider({ costCenterIndex: 1 });
  expect(await provider.getCostCenterTree()).toEqual({ children: [answer] });
  // Without selectable, the node itself is the top and isn't wrapped in another one.
  answer = { id: 1, children: [] };
  expect(await provider.getCostCenterTree()).toEqual(answer);
});

test('saved lists are searched, made and filled', async () => {
  answer = { list: [] };
  await CostCenterService.getCCList(1);
  await CostCenterService.getCCList(1, {
    pagination: { pageNumber: 2, rowsOnPage: 10 },
    sort: { name: 'name', isDescending: true },
    q: 'a&b',
    params: { owner_id: '4&x' },
  });
  // From here on, requests go to a second fake and are collected in made, so readPaths below still
  // returns just the two getCCList calls.
  vi.restoreAllMocks();
  const headers = { location: '/ta/rest/v2/companies/42/config/cost-centers/lists/17' };
  const made = fakeService(() => Response.json({}, { status: 201, headers }));
  expect(await CostCenterListService.createList({ name: 'North', treeIndex: 1, ids: [] })).toBe(17);
  expect(await made[0]?.json()).toEqual({ name: 'North', tree_index: 1, cost_centers: [] });
  const path = '/ui/lookup/cost-center/lists/COST_CENTER_1?search-mode=REQ';
  expect(readPaths()).toEqual([path, `${path}&page=2&size=10&q=a%26b&sort=-name&owner_id=4%26x`]);
});
