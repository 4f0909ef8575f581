/*
 * Checks EmployeesService and DashboardService by the requests they send to a fake service and by
 * what they hand back. Both are single shared objects whose caches outlive a test, so the employee
 * test relies on no earlier test having loaded its lists. The subscription and the spies are
 * undone after each test.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { AnnouncementsService } from '../announcements/AnnouncementsService';
import { DashboardService } from './DashboardService';
import { EmployeesService } from './EmployeesService';

const readPaths = (requests: Request[]) => requests.map(({ url }) => url.split('/ta/rest')[1]);
const heard = vi.fn();
beforeEach(() => {
  User.set({ account_id: 7, company: { id: 42 } });
  heard.mockClear();
  EmployeesService.subscribe('employees', heard);
});
afterEach(() => {
  EmployeesService.unsubscribe('employees', heard);
  vi.restoreAllMocks();
});

test('each list is asked for once, however many need it, and told of to who listens', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { getEmployees } = EmployeesService;
  // Taken off its object, the method has lost `this`, so `apply` gives it back.
  const load = (...flags: boolean[]) => getEmployees.apply(EmployeesService, flags as []);
  // A failed load must leave nothing behind: the next call with the same key has to send a new
  // request.
  fakeService(() => Response.json({}, { status: 500 }));
  expect(await load()).toBeUndefined();

  // The link repeats the request's query, which shows later whose links were returned.
  const requests = fakeService(({ url }) =>
    Response.json({ employees: [{ account_id: 7 }], _links: { create: url.split('?')[1] ?? '' } }),
  );
  // The second call ignores memory but still joins the first, because both have the empty key and
  // that request is pending. The third has its own key.
  const [list, sameList, wholeList] = await Promise.all([
    load(true, true),
    load(false),
    load(true, false, true, true),
  ]);
  expect(sameList).toBe(list);
  expect(wholeList).not.toBe(list);
  expect(readPaths(requests)).toEqual([
    '/ui/employees',
    '/ui/employees?include_mcc=true&is_primary_account_only=true',
  ]);
  expect(await load(true, true)).toBe(list);
  expect(heard.mock.calls).toEqual([[list], [list]]);
  // The links come from the list stored last, here the one with both flags, although `getLinks`
  // itself asks for the plain list.
  expect(await EmployeesService.getLinks()).toEqual({
    create: 'include_mcc=true&is_primary_account_only=true',
  });
  expect(requests).toHaveLength(2);
  expect(await load(false)).not.toBe(list);
});

test('searches say what they look for, and nothing else', async () => {
  const answer = { applicants: [{ account_id: 9 }] };
  const requests = fakeService(() => Response.json(answer));
  const sorting = { name: 'display_name', isDescending: true };
  const pagination = { pageNumber: 2, rowsOnPage: 50 };
  // False is sent, since only `undefined` and empty texts are dropped.
  await EmployeesService.lookupEmployees({ query: 'A&B', limit: 20, terminatedStatus: false });
  // With a page number, `rowsOnPage` (50) replaces `limit` (20) as the size.
  await EmployeesService.lookupEmployees({ limit: 20, sorting, pagination });
  expect(await EmployeesService.lookupApplicants()).toEqual(answer);
  await EmployeesService.lookupApplicants({ query: '#1', allOrNothing: false, searchMode: 'ALL' });
  await EmployeesService.lookupApplicants({ hired: true, allOrNothing: null });
  expect(await EmployeesService.getApplicants(true)).toEqual(answer.applicants);
  expect(readPaths(requests).map((path) => path?.replace('/ui/', ''))).toEqual([
    'lookup/employees?q=A%26B&status.terminated=false&size=20',
    'lookup/employees?sort=-display_name&size=50&page=2',
    'recruitment/lookup/applicants?all-or-nothing=1',
    'recruitment/lookup/applicants?q=%231&all-or-nothing=0&search-mode=ALL',
    'recruitment/lookup/applicants?hired=true',
    'recruitment/lookup/applicants?hired=true',
  ]);
});

test('a dashboard has its widgets in their order, and no empty announcements', async () => {
  const widgets = [
    { type: 'TIME', column: 2 },
    { type: 'ANNOUNCEMENTS', column: 1 },
    { type: 'TODO', column: 1 },
  ];
  const requests = fakeService(() => Response.json({ widgets }));
  const readTypes = async (name: string) =>
    (await DashboardService.getConfig(name)).widgets.map(({ type }) => type);
  // The rejected attempt isn't cached, so the same dashboard is requested twice below.
  const read = vi.spyOn(AnnouncementsService, 'getAnnouncements').mockRejectedValueOnce('no');
  await expect(readTypes('my home')).rejects.toBe('no');
  read.mockResolvedValueOnce({ announcements: [] });
  expect(await readTypes('my home')).toEqual(['TODO', 'TIME']);
  expect(await readTypes('my home')).toEqual(['TODO', 'TIME']);
  read.mockResolvedValueOnce({ announcements: [{}] } as never);
  // Both widgets in column 1 keep their given order, because sorting is stable.
  expect(await readTypes('other')).toEqual(['ANNOUNCEMENTS', 'TODO', 'TIME']);
  expect(readPaths(requests)).toEqual([
    '/ui/bootstrap/dashboards/my%20home',
    '/ui/bootstrap/dashboards/my%20home',
    '/ui/bootstrap/dashboards/other',
  ]);
});
