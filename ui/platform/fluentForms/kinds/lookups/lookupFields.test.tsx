/*
 * Renders lookup fields in a browser page, with a fake service behind them, and compares the
 * requests they send and the texts they show. The fake service calls `answer` anew for a request,
 * so a test can change the reply while its field is on the page. Requests gather in `requests` in
 * the order they are sent, and `listPaths` turns them into readable paths. `beforeEach` renews the
 * user, the default answer and the request list, so a test that replaces `answer` doesn't affect
 * the next one.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { fakeService } from '../../../core/http/fakeService';
import type { UiType } from '../../../forms/UiType';
import { renderKind } from '../renderKind';
import { renderers } from './renderers';

const field = page.getByRole('combobox');
const dialog = page.getByRole('dialog');
const browse = () => userEvent.click(page.getByRole('button', { name: /browse/i }));

let requests: Request[];
/**
 * A plain object is sent as JSON. A promised `Response` is passed on as it is, which lets a test
 * choose the status, such as 500.
 */
let answer: (url: URL) => object | Promise<Response>;
/**
 * Decodes the paths so that expected ones can be written in plain characters. Whether a character
 * was escaped can't be seen here, only in the URL itself.
 */
const listPaths = () =>
  requests.map(({ url }) => decodeURIComponent(url.split('/ta/rest')[1] ?? ''));

setUpPopupPage();
beforeEach(() => {
  User.set({ account_id: 7, company: { id: 42 } });
  answer = () => ({ items: [{ id: 1, name: 'North', display_name: 'North' }], _total_count: 1 });
  requests = fakeService(async ({ url }) => {
    const found = await answer(new URL(url));
    return found instanceof Response ? found : Response.json(found);
  });
});

const renderField = (
  uiType: UiType,
  settings: Record<string, unknown> = {},
  { value }: { value?: unknown } = {},
) => renderKind(renderers, uiType, { settings, value });

// The last two columns are the requests for suggestions and for the table. The typed "no" is
// expected as `q=NO`, but benefit plans filter by `benefit_plan_name` and keep the case. The
// parameter `none: null` is expected to be left out, and `kind=1` from the endpoint's own query to
// be kept.
test.each<[UiType, Record<string, unknown>, string, string]>([
  [
    'benefit_plans_lookup',
    { as_of_date: '2026-03-01' },
    'benefits/coverages?sort=benefit_plan_name&benefit_plan_name=no&as_of_date=2026-03-01',
    'benefits/coverages?page=1&size=20&sort=benefit_plan_name',
  ],
  [
    'city_lookup',
    { state: 'N/J?x=1' },
    'geo-params/N/J?x=1/cities?q=NO',
    'geo-params/N/J?x=1/cities?page=1&size=20&sort=display_name',
  ],
  [
    'hcm_profile_field_lookup',
    { endPointUrl: 'https://else.where/unions?kind=1', param: { 'a&b': 'c&d', none: null } },
    'https:/else.where/unions?q=NO&kind=1&a&b=c&d',
    'https:/else.where/unions?page=1&size=20&sort=display_name&kind=1&a&b=c&d',
  ],
  [
    'counter_lookup',
    {},
    'counters?q=NO&types=time,quantity,amount',
    'counters?page=1&size=20&sort=name&types=time,quantity,amount',
  ],
  ['bank_lookup', {}, 'originating-banks?q=NO', 'originating-banks?page=1&size=20&sort=id'],
])('"%s" with %j searches its own list', async (uiType, settings, suggestions, table) => {
  await renderField(uiType, settings);
  await userEvent.fill(field, 'no');
  // Waits for the suggestions before the table is opened, because the two paths are told apart
  // below by their order alone.
  await vi.waitFor(() => expect(listPaths()).toHaveLength(1));
  await browse();
  await vi.waitFor(() => expect(listPaths()).toHaveLength(2));
  const [typed, browsed] = listPaths();
  expect(typed).toBe(`/ui/lookup/${suggestions}`);
  expect(browsed).toBe(`/ui/lookup/${table}`);
  // A text from the field's settings can't change which list of the service is requested.
  const { pathname } = new URL(requests[0]?.url ?? '');
  // `pathname` keeps escapes, so an escaped slash separates nothing: `geo-params`, the state
  // `N/J?x=1` as one segment, and `cities` make three.
  expect(pathname.split('/ui/lookup/')[1]?.split('/').length).toBeLessThanOrEqual(3);
});

test('only in Ohio a school district has no municipality and county', async () => {
  // Both rows get the same place, so a difference between them can come only from their `state`.
  // The field's own setting is `KY`, which shows that the row's state decides.
  const place = { municipality_name: 'Dayton', county: 'Campbell' };
  answer = () => ({
    items: [
      { ...place, id: 1, display_name: 'Dayton Independent', state: 'KY' },
      { ...place, id: 2, display_name: 'Dayton City', state: 'OH' },
    ],
    _total_count: 2,
  });
  await renderField('school_districts_lookup', { state: 'KY' });
  await browse();
  const readRow = (name: string) =>
    [...dialog.getByRole('row', { name }).element().children].map((cell) => cell.textContent);
  // `readRow` reads the page at once and doesn't retry, so the rows must have arrived before it is
  // called.
  await expect.element(dialog.getByRole('row', { name: /Independent/ })).toBeVisible();
  expect(readRow('Dayton Independent')).toEqual(expect.arrayContaining(['Dayton', 'Campbell']));
  // Exactly two dashes: one for the municipality and one for the county.
  expect(readRow('Dayton City').filter((text) => text === '-')).toHaveLength(2);
});

// Without a state the path of the cities has a gap, and `..` as a segment would step up to another
// path. In such cases no request may be sent at all, neither for suggestions nor for the table.
test.each([
  ['city_lookup', {}],
  ['school_districts_lookup', { state: '..' }],
  ['hcm_profile_field_lookup', { endPointUrl: '../../sessions' }],
] as const)('"%s" with %j has nothing to ask for', async (uiType, settings) => {
  await renderField(uiType, settings);
  await userEvent.fill(field, 'no');
  await browse();
  await expect.element(dialog.getByRole('progressbar')).not.toBeInTheDocument();
  expect(requests).toEqual([]);
});

test('a choice keeps its name, though the form has only its id and other rows were found since', async () => {
  const [north, south] = [5, 9].map((id) => ({ id, display_name: id === 5 ? 'North' : 'South' }));
  // A request without `q` comes from the table and gets both rows. A typed text gets one row, so
  // the later search for "so" finds South without North.
  answer = ({ searchParams }) => {
    const text = searchParams.get('q');
    if (!text) return { items: [north, south] };
    return { items: [text === 'NO' ? north : south] };
  };
  const { getValue, change } = await renderField('pay_grade_lookup');
  await userEvent.fill(field, 'no');
  await userEvent.click(page.getByRole('option', { name: 'North' }));
  // The form keeps the id alone, so the name shown later has to come from what the field itself
  // remembers.
  expect(getValue()).toEqual({ id: 5 });

  await userEvent.fill(field, 'so');
  await expect.element(page.getByRole('option', { name: 'South' })).toBeVisible();
  await userEvent.tab();
  // Leaving the field keeps the unfinished text. Only Escape drops it and brings back the name of
  // the choice.
  await expect.element(field).toHaveValue('so');
  await userEvent.click(field);
  await userEvent.keyboard('{Escape}');
  await expect.element(field).toHaveValue('North');

  // The service may send an id as a text. The field still finds the name "North" for it.
  change((model) => model.setValue({ id: '5' }));
  await expect.element(field).toHaveValue('North');
  await browse();
  // Of the two rows just one radio button is unchecked, South's, because the text id "5" also
  // matches the row with the number 5.
  await userEvent.click(dialog.getByRole('radio', { checked: false }));
  await expect.poll(getValue).toEqual({ id: 9 });
  await expect.element(field).toHaveValue('South');

  change((model) => model.setIsEditable(false));
  await expect.element(page.getByLabelText('Choice')).toHaveValue('South');
  change((model) => model.setIsEditable(true));
  await userEvent.clear(field);
  // Clearing leaves `undefined` in the form, not an object without an id.
  expect(getValue()).toBeUndefined();
});

// An empty id counts as no choice. The text key "3" finds the option with the number 3, while a
// key without a known name is only counted, as in "Items (1)".
test.each<[UiType, unknown, Record<string, unknown>, string]>([
  ['incident-workers-claims', { id: 3, display_name: 'WC-3' }, {}, 'WC-3'],
  [
    'incident-workers-claims',
    { key: 3, claim: 'WC-3' },
    { idKey: 'key', displayNameKey: 'claim' },
    'WC-3',
  ],
  ['union_lookup', { id: 3, display_name: 'Dockers' }, {}, 'Dockers'],
  ['hcm_profile_field_lookup', { id: '' }, {}, '--'],
  ['multi-select-earning-codes-lookup', [{ id: 3, name: 'Bonus' }], {}, 'Bonus'],
  [
    'multi-select-earning-codes-lookup',
    ['3'],
    {
      listOptions: [
        { value: 2, label: 'Regular' },
        { value: 3, label: 'Bonus' },
      ],
    },
    'Bonus',
  ],
  ['multi-select-earning-codes-lookup', [3], {}, 'Items (1)'],
  ['multi-select-earning-codes-lookup', [3, 4], {}, 'Items (2)'],
])('"%s" with %j and %j reads as "%s"', async (uiType, value, settings, text) => {
  const { change } = await renderField(uiType, settings, { value });
  // While the field can be edited, it shows only names, and neither "--" nor a number of items.
  const isNamed = !/--|\(1\)/.test(text);
  // "--" and "Items (1)" are expected as an empty text here. "Items (2)" doesn't match the
  // pattern, so it is expected in both states.
  await expect.element(field).toHaveValue(isNamed ? text : '');
  change((model) => model.setIsEditable(false));
  await expect.element(page.getByLabelText('Choice')).toHaveValue(text);
});

test('several choices are kept as their keys, from the list and from the table', async () => {
  answer = () => ({
    items: [
      { id: 5, code: 'BON', name: 'Bonus' },
      { id: 6, code: 'REG', name: 'Regular' },
    ],
    _total_count: 2,
  });
  const { getValue, change } = await renderField('multi-select-earning-codes-lookup');
  await userEvent.fill(field, 'bo');
  await userEvent.click(page.getByRole('option', { name: 'Bonus' }));
  expect(getValue()).toEqual([5]);
  await browse();
  await userEvent.click(dialog.getByRole('row', { name: /Regular/ }).getByRole('checkbox'));
  // The table adds to the earlier choice: 5 was picked from the suggestions, and applying 6 gives
  // `[5, 6]`.
  await userEvent.click(dialog.getByRole('button', { name: 'Apply' }));
  expect(getValue()).toEqual([5, 6]);
  expect(listPaths()[0]).toBe('/v2/companies/42/lookup/earning-codes?q=BO');
  // No `listOptions` are set, so the name for 6 can come only from rows that were loaded before.
  change((model) => model.setValue([6]).setIsEditable(false));
  await expect.element(page.getByLabelText('Choice')).toHaveValue('Regular');
});

test('a failed search says so in the table, and leaves the choice alone', async () => {
  const { getValue } = await renderField('union_lookup', {}, { value: { id: 3, name: 'Dockers' } });
  // Replaced only after the field is rendered, so the failure meets the request of the table.
  answer = async () => new Response('', { status: 500 });
  await browse();
  await expect.element(dialog.getByRole('button', { name: 'Try again' })).toBeVisible();
  expect(getValue()).toEqual({ id: 3, name: 'Dockers' });
});
