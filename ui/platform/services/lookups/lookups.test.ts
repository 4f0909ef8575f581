/*
 * Checks how list names become addresses, and how answers become options. Most cases go through
 * `getLookupListLoader`, which picks the endpoint by name, while the last two tests call
 * `LookupsService` directly for grouped fields and for citizenship. As requests are answered by
 * `fakeService`, a test steers the result through `answer` or by installing a reply of its own.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pretendDevice } from '../../core/device/fakeShell';
import { fakeService } from '../../core/http/fakeService';
import { getLookupListLoader } from './getLookupListLoader';
import { LookupsService } from './LookupsService';

const items = [{ id: 1, display_name: 'One' }];
let answer: unknown;
let requests: Request[];
const readPaths = () => requests.map(({ url }) => url.split('/ta/rest')[1]);
beforeEach(() => {
  // The account id is what `certifications-ess` has to send, and the company id goes into the
  // `/v2` paths.
  User.set({ account_id: 7, company: { id: 42 } });
  answer = { items, _total_count: 9 };
  requests = fakeService(() => Response.json(answer));
});
afterEach(() => vi.restoreAllMocks());

// Parameters that are `undefined` or empty are left out, and an array is joined with commas. In
// the last row the caller's `id` of 1 gives way to the user's 7.
test.each([
  [
    'eins',
    { q: 'Halden & Voss', page: 1, size: undefined, sort: '' },
    '/v2/companies/42/lookup/eins?q=Halden%20%26%20Voss&page=1',
  ],
  ['profiles/pay-grades', {}, '/v2/companies/42/lookup/profiles/pay-grades'],
  ['cost-center/jobs', { ids: [1, 2] }, '/ui/lookup/cost-center/jobs?ids=1%2C2'],
  ['counters?use_in_reports=true', undefined, '/ui/lookup/counters?use_in_reports=true'],
  [
    'recruitment/lookup/offer-letter-templates',
    { q: 'a' },
    '/ui/recruitment/lookup/offer-letter-templates?q=a',
  ],
  ['certifications-ess', { q: 'crane', id: 1 }, '/ui/lookup/certifications?q=crane&id=7'],
])('the list "%s" is asked for with %j', async (name, params, path) => {
  expect(await getLookupListLoader(name)(params)).toEqual(items);
  expect(readPaths()).toEqual([path]);
});

test.each([
  [12, 'ein_id=12'],
  ['DE 811&x=1', 'ein_id=DE%20811%26x%3D1'],
  [{ ein_id: 12, active: true }, 'ein_id=12&active=true'],
  [undefined, 'ein_id='],
])('an employer’s list names the employer %j', async (employer, query) => {
  // The loader ignores parameters for lists that belong to an employer, so `q` must not show up in
  // the address.
  await getLookupListLoader('pay-period-profiles', undefined, employer)({ q: 'not sent' });
  expect(readPaths()).toEqual([`/ui/lookup/pay-period-profiles?${query}`]);
});

test('a converter gets the whole answer, and nothing but answers', async () => {
  const convert = vi.fn(({ _total_count }: { _total_count: number }) => _total_count);
  expect(await getLookupListLoader('unions', convert)()).toBe(9);
  // An answer without items still gives an empty list when there is no converter.
  answer = {};
  expect(await getLookupListLoader('unions')()).toEqual([]);
  pretendDevice({ hybrid: true });
  // Forgets the successful call above, so the last check covers only the two failures.
  convert.mockClear();
  fakeService(() => Response.error());
  await expect(getLookupListLoader('unions', convert)()).rejects.toHaveProperty('errors');
  // An empty body counts as a failure too, even though the request itself succeeded.
  fakeService(() => new Response(''));
  await expect(getLookupListLoader('unions', convert)()).rejects.toThrow('Nothing came');
  expect(convert).not.toHaveBeenCalled();
});

test('fields that share a path are asked for in one request', async () => {
  const toNames = (list: { display_name?: string }[]) => list.map((item) => item.display_name);
  const field = (name: string, path: string, param?: string) => ({
    name,
    // The context becomes part of the path, so with 5 the field `state` asks `/5/geo`.
    lookupParameters: (company: number) => ({
      path: `/${company}/${path}`,
      param,
      transform: toNames,
    }),
  });
  // `state` and `county` share a path although another field stands between them, and `note` has
  // nothing to load.
  const fields = [
    field('state', 'geo', 'states?country=US&all'),
    field('rate', 'rates'),
    { name: 'note' },
    field('county', 'geo', 'counties'),
  ];
  // The shared path answers with lists keyed by `param`, the other one with plain `items`.
  // `counties` has no items and must give an empty list.
  requests = fakeService(({ url }) =>
    Response.json(
      url.includes('geo')
        ? { 'states?country=US&all': { items }, counties: {} }
        : { items: [{ display_name: 'Daily' }] },
    ),
  );
  const lists = await LookupsService.getDropdownValues(fields, 5);
  expect(lists).toEqual({ state: ['One'], county: [], rate: ['Daily'] });
  // Two requests serve three fields. Without a `param`, only the bare question mark remains.
  expect(readPaths()).toEqual(['/5/geo?uri=states%3Fcountry%3DUS%26all&uri=counties', '/5/rates?']);
  expect(await LookupsService.getDropdownValues([{ name: 'note' }], 5)).toEqual([]);

  // This key belongs to no field, and the error has to name it.
  fakeService(() => Response.json({ nobodysList: { items } }));
  await expect(LookupsService.getDropdownValues(fields, 5)).rejects.toThrow('nobodysList');
});

test('citizenship depends on the employer, and on the person where there is one', async () => {
  // The method can be taken off the service because it is an arrow function, which keeps its
  // `this`.
  const { getInternationalFieldsListOptions: getOptions } = LookupsService;
  expect(await getOptions('1&2', 'CITIZENSHIP')).toEqual({ options: items });
  await getOptions(1, 'ETHNICITY', 7);
  expect(readPaths()).toEqual([
    '/ui/lookup/international-fields?ein_id=1%262&international_field_type=CITIZENSHIP',
    '/ui/lookup/international-fields?ein_id=1&international_field_type=ETHNICITY&account_id=7',
  ]);
});
