/*
 * Checks the addresses that the lookup services ask for and how they narrow, reshape or keep the
 * answers. `fakeService` records the requests and replies with whatever `answer` holds at that
 * moment, so a test can set its own reply before it calls a service. The setup before each test
 * renews the company, the answer and the recorded requests. One large table covers the addresses,
 * and the tests after it cover missing input, careers pages, time off and the reading of time
 * zones.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { EmployeeLookupService } from './EmployeeLookupService';
import {
  DirectDepositBankAccountService,
  ReceivingBankService,
  VendorLookupService,
} from './paymentLookups';
import {
  ApplicantLookupService,
  AreasOfInterestLookupService,
  readCareersPage,
} from './recruitmentLookups';
import {
  PayCategoryService,
  ShiftPremiumService,
  TaListService,
  TimeOffService,
  TimezoneService,
} from './timeLookups';

/**
 * The methods are taken off their object, so they have to work without `this`.
 */
const { getEmployees, getEmployeesBySelectedProfile } = EmployeeLookupService;
/**
 * The same order reads differently by service: employees are sorted by `-display_name,username`,
 * applicants only by `-label`.
 */
const sort = [{ name: 'label', isDescending: true }, { name: 'username' }];
let answer: unknown;
let requests: Request[];
/**
 * Keeps what follows the common root of the addresses, query included.
 */
const readPaths = () => requests.map(({ url }) => url.split('/ta/rest')[1]);
beforeEach(() => {
  User.set({ company: { id: 42 } });
  answer = { items: [] };
  requests = fakeService(() => Response.json(answer));
});
afterEach(() => vi.restoreAllMocks());

const account = { accountId: 7, startDate: '2027-03-01' };

// Each row pairs an address with a call. The call is wrapped in a function so that it runs after
// the setup and not while the table is built. Zeros differ by service: `page: 0` is dropped for
// employees but sent for applicants. Fields that a service doesn't know, such as `other` for
// employees or `hr_enabled` for banks, are left out.
test.each<[string, () => Promise<unknown>]>([
  ['/ui/lookup/employees', () => getEmployees()],
  [
    '/ui/lookup/employees?q=Halden%20%26%20%23%3D%25&sort=-display_name,username&page=2&size=20',
    () => getEmployees({ q: 'Halden & #=%', sort, page: 2, size: 20 }),
  ],
  ['/ui/lookup/employees?q=&sort=', () => getEmployees({ sort: [], page: 0, size: 0, other: 1 })],
  [
    '/ui/lookup/employees?q=a&include_all=true&status.terminated=false&pay_period_profile=null',
    () => getEmployees({ q: 'a', isIncludeAll: true, terminated: false, payPeriodProfileId: null }),
  ],
  [
    '/ui/lookup/employees/?q=a&succession_profile_id=3',
    () => getEmployeesBySelectedProfile({ q: 'a' }, 3),
  ],
  [
    '/ui/recruitment/lookup/applicants?q=&sort=-label&all-or-nothing=false&hired=true&page=0',
    () => ApplicantLookupService.getApplicants({ sort, allOrNothing: false, hired: true, page: 0 }),
  ],
  [
    '/ui/recruitment/lookup/companies/%7Cnull/areas-of-interest?q=a%26b&sort=-name',
    () =>
      AreasOfInterestLookupService.getAreasOfInterests({
        q: 'a&b',
        sort: [{ name: 'display_name', isDescending: true }],
      }),
  ],
  [
    '/ui/lookup/direct-deposit-bank-accounts?q=a&country_id=CAN',
    () => DirectDepositBankAccountService.getAccounts({ q: 'a', sort: [], countryId: 'CAN' }),
  ],
  ['/ui/lookup/bank-accounts?q=a', () => ReceivingBankService.getBanks({ q: 'a', hr_enabled: 1 })],
  [
    '/ui/lookup/vendors?q=a&hr_enabled=true',
    () => VendorLookupService.getVendors({ q: 'a', hr_enabled: true }),
  ],
  [
    '/v2/companies/42/lookup/pay-categories?owner_id=7&date=2027-03-01&type=TIME',
    () => PayCategoryService.getPayCategories(account),
  ],
  ['/v2/companies/42/lookup/shift-premiums', () => ShiftPremiumService.getShiftPremiums()],
  [
    '/ui/lookup/time-offs?only_requestable=false&owner_id=7&show_all=true',
    () => TimeOffService.getTimeOffs({ accountId: 7, showAll: true }),
  ],
  [
    '/v2/companies/42/lookup/reason-codes?date=2027-03-01&owner_id=7&type=A%2FB',
    () => TaListService.getTaList({ employeeId: 7, tsLookupDate: '2027-03-01', tsListType: 'A/B' }),
  ],
])('%s', async (path, ask) => {
  await ask();
  // Comparing the whole list also proves that one call sends exactly one request, with its
  // parameters in this order.
  expect(readPaths()).toEqual([path]);
});

test('lists without what they depend on ask nothing', async () => {
  // A missing date gives an empty list for pay categories but an error for the other list. Neither
  // may send a request.
  expect(await PayCategoryService.getPayCategories({ accountId: 7 })).toEqual([]);
  await expect(TaListService.getTaList({ employeeId: 7 })).rejects.toThrow('Date is required');
  expect(requests).toEqual([]);
});

// The company is the decoded text before the last dot of the path, so `H%26V%2F..jobs;x` gives
// `H&V/.`. A language with an encoded line break is refused, and a careers address inside the
// query doesn't count.
test.each([
  ['/ta/acme.careers', '?lang=de-CH', { company: 'acme', language: 'de-CH' }],
  ['/ta/H%26V%2F..jobs;x', '?lang=de%0AX-Header', { company: 'H&V/.', language: null }],
  ['/ta/acme.home', '?next=/evil.careers&lang=de', { company: null, language: null }],
])('the careers page %s%s', (pathname, search, page) => {
  expect(readCareersPage({ pathname, search })).toEqual(page);
});

test('kinds of time off are narrowed to what the field may offer', async () => {
  // Each entry after the first departs from this row in one respect, so a missing id tells which
  // condition removed it.
  const row = { requestable: true, allow_time_allocation: true };
  answer = {
    items: [
      { ...row, id: 1, name: 'Vacation', full_path: 'Paid/Vacation' },
      { ...row, id: 2, name: 'Secret', is_confidential: true },
      { ...row, id: 3, name: 'Jury duty', requestable: false },
      { ...row, id: 4, name: 'Whole days', allow_time_allocation: false },
    ],
  };
  const list = async (options: Parameters<typeof TimeOffService.getTimeOffs>[0]) =>
    (await TimeOffService.getTimeOffs(options)).map(({ id }) => id);
  expect(await list({})).toEqual([1, 2, 3, 4]);
  // Entry 2 is dropped as confidential and entry 3 as not requestable.
  expect(await list({ isConfidentialVisible: false, isRequestable: true })).toEqual([1, 4]);
  expect(await list({ isRequestable: false })).toEqual([3]);
  // `onlyRequestable` removes the entry without time allocation, while the one that isn't
  // requestable stays.
  expect(await list({ onlyRequestable: true })).toEqual([1, 2, 3]);
  // `showAll` overrides the other two conditions.
  expect(await list({ showAll: true, isRequestable: true, onlyRequestable: true })).toHaveLength(4);
  expect(await TimeOffService.getTimeOffs({ isIncludeFullPath: true })).toContainEqual({
    id: 1,
    display_name: 'Vacation',
    full_path: 'Paid/Vacation',
    allow_time_allocation: true,
  });
});

test('time zones are read once for a company, and again after a failure', async () => {
  // This company differs from the one in the setup, so zones kept for that one can't answer here.
  User.set({ company: { id: 43 } });
  fakeService(() => Response.json({}, { status: 500 }));
  await expect(TimezoneService.getTimeZones()).rejects.toHaveProperty('errors');
  // New recording starts after the failure, so the count below covers only the two later calls.
  requests = fakeService(() => Response.json(answer));
  expect(await TimezoneService.getTimeZones()).toEqual([]);
  await TimezoneService.getTimeZones();
  expect(requests).toHaveLength(1);
});
