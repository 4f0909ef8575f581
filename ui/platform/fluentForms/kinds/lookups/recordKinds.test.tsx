/*
 * Checks fields whose value is a record, a list of records or a key, from the lookups and the
 * reports together, and the date selector for benefit plans. The fake service replies to all
 * requests with the current `answer`, whatever their path, so a test sets it before the field
 * asks. Requests gather in `requests`, and `beforeEach` renews them together with the user and the
 * answer. Many tests switch the field to read-only at the end, to see whether the name of the
 * choice survives.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { pretendDevice } from '../../../core/device/fakeShell';
import { fakeService } from '../../../core/http/fakeService';
import type { UiType } from '../../../forms/UiType';
import { renderKind } from '../renderKind';
import { renderers as reportRenderers } from '../reports/renderers';
import { BenefitsPlanDateSelector } from './BenefitsPlanDateSelector';
import { renderers as lookupRenderers } from './renderers';

/**
 * For a name in both sets, the renderer from the reports would win, since it is spread last.
 */
const renderers = { ...lookupRenderers, ...reportRenderers };
const field = page.getByRole('combobox');
const dialog = page.getByRole('dialog');
const browse = () => userEvent.click(page.getByRole('button', { name: /browse/i }));

let requests: Request[];
let answer: object;
/**
 * The paths stay escaped here, so that a test can tell `%26` inside a value from an `&` between
 * two parameters.
 */
const listPaths = () => requests.map(({ url }) => url.split('/ta/rest')[1]);

setUpPopupPage();
beforeEach(() => {
  User.set({ account_id: 7, company: { id: 42 } });
  answer = { items: [{ id: 'a', name: 'North', display_name: 'North' }], _total_count: 41 };
  requests = fakeService(() => Response.json(answer));
});

const amelie = { account_id: 5, display_name: 'Amélie' };
/**
 * Gives the keys 1, 2 and 3. The fields are called neither `label` nor `value`, so a field finds
 * them only through its settings.
 */
const options = ['North', 'Northeast', 'South'].map((title, index) => ({ key: index + 1, title }));

// The records carry their names in different fields, such as `ein_name` or `asset_name`. The text
// "2" has to find the option with the key 2, and without a value the cost centers come from
// `selectedCostCenters`.
test.each<[UiType, unknown, Record<string, unknown>, string]>([
  ['hiring-manager-single-select-lookup', [], {}, '--'],
  ['multi-select-employee-lookup', [amelie], {}, 'Amélie'],
  ['single-select-companies-lookup', [{ name: 'Voss', value: 1 }], {}, 'Voss'],
  ['multi-select-company-ein-lookup', [{ id: 1, ein_name: '84-1' }], {}, '84-1'],
  ['assets-lookup', { id: 1, asset_name: 'Radio' }, {}, 'Radio'],
  [
    'multi-select-lookup',
    ['2'],
    { options, tableRowLabelFieldName: 'title', tableRowValueFieldName: 'key' },
    'Northeast',
  ],
  [
    'single-select-lookup',
    2,
    {
      options: [
        { value: 1, label: 'North' },
        { value: 2, label: 'South' },
      ],
    },
    'South',
  ],
  ['cost-centers', { id: 3, display_name: 'Harbor' }, { type: 'LIST', index: 1 }, 'Harbor'],
  [
    'single_select_tree_lookup',
    7,
    {
      pages: [
        { id: 6, label: 'Rules', isItem: true },
        { id: 7, label: 'News', isItem: true },
      ],
    },
    'News',
  ],
  ['multi-select-cost-center-lookup', null, { selectedCostCenters: [{ id: 1, name: 'A' }] }, 'A'],
])(
  '"%s" with %j reads the same whether or not it can be changed',
  async (uiType, value, settings, text) => {
    const { change } = await renderKind(renderers, uiType, { settings, value });
    // The dashes stand for an empty choice only in the read-only text. The editable field is empty
    // then.
    await expect.element(field).toHaveValue(text === '--' ? '' : text);
    change((model) => model.setIsEditable(false));
    await expect.element(page.getByLabelText('Choice')).toHaveValue(text);
  },
);

test('profiles come from the list that the field names, and are reported as records', async () => {
  const lookupProperties = {
    properties: { popupTitle: 'Profiles' },
    tableSettings: {
      columns: [{ name: 'display_name', label: 'Name' }],
      rowKey: 'id',
      highlightColumns: [],
      sorting: [{ name: 'display_name', isDescending: true }],
    },
    lookupParams: { path: '/ui/lookup/points profiles', param: { type: 'a&b' } },
  };
  const { getValue } = await renderKind(renderers, 'single_select_profiles_lookup', {
    settings: { lookupProperties },
  });
  await userEvent.fill(field, 'n &');
  await userEvent.click(page.getByRole('option', { name: 'North' }));
  // Compares only some fields, because the whole record is reported, including its `name`.
  expect(getValue()).toMatchObject({ id: 'a', display_name: 'North' });
  await userEvent.clear(field);
  expect(getValue()).toBeNull();
  await browse();
  await userEvent.click(dialog.getByRole('radio'));
  await expect.poll(getValue).toMatchObject({ id: 'a', display_name: 'North' });
  const list = '/ui/lookup/points%20profiles';
  // The space in the path and the `&` in both the typed text and the parameter must arrive
  // escaped. Otherwise `a&b` would split into two parameters.
  expect(listPaths()[0]).toBe(`${list}?q=n%20%26&type=a%26b`);
  // Takes the last request, since typing and clearing may have sent others before the table was
  // opened. `isDescending` becomes the minus in `sort=-display_name`.
  expect(listPaths().at(-1)).toBe(`${list}?page=1&size=20&sort=-display_name&type=a%26b`);
});

test('who has chosen no cost center gets none', async () => {
  const allCostCenters = ['North East', 'Northern', 'South'].map((name, id) => ({ id, name }));
  // The ids are 0, 1 and 2, and `slice(2)` leaves South alone as the selection from the settings.
  const settings = { allCostCenters, selectedCostCenters: allCostCenters.slice(2) };
  const { getValue, change } = await renderKind(renderers, 'multi-select-cost-center-lookup', {
    settings,
  });
  await expect.element(field).toHaveValue('South');
  await userEvent.fill(field, ' north ');
  // A second match exists only if both "North East" and "Northern" were found, in spite of the
  // small letters and the spaces around the typed text.
  await expect.element(page.getByRole('option', { name: /North/ }).nth(1)).toBeVisible();
  await userEvent.clear(field);
  await vi.waitFor(() => expect(getValue()).toBeNull());
  await userEvent.tab();
  // After the field is left, South must not return from `selectedCostCenters`, although the value
  // is `null` by now.
  await expect.element(field).toHaveValue('');
  change((model) => model.setIsEditable(false));
  await expect.element(page.getByLabelText('Choice')).toHaveValue('--');
});

test('a choice of cost centers that was emptied stays empty', async () => {
  const selectedCostCenters = [{ id: 1, name: 'North' }];
  const settings = { allCostCenters: selectedCostCenters, selectedCostCenters };
  const kind = 'multi-select-cost-center-lookup';
  const { unmount } = await renderKind(renderers, kind, { settings });
  await expect.element(field).toHaveValue('North');
  // Removes the first field, since `field` would otherwise match two comboboxes after the next
  // render.
  await unmount();
  // An empty list counts as a choice of nothing. Without a value, as in the first render, the
  // selection from the settings is shown.
  await renderKind(renderers, kind, { settings, value: [] });
  await expect.element(field).toHaveValue('');
});

test('saved lists of cost centers are those of the owner', async () => {
  answer = {
    list: [
      { id: 2, name: 'Harbor East' },
      { id: 3, name: 'Harbor' },
    ],
  };
  const settings = { type: 'LIST', index: 2, ownerId: 9 };
  const { getValue } = await renderKind(renderers, 'cost-centers', { settings });
  await userEvent.fill(field, 'har');
  // Without `exact`, "Harbor" would also match "Harbor East".
  await userEvent.click(page.getByRole('option', { name: 'Harbor', exact: true }));
  // The service sends only `name`, and the field adds the same text as `display_name`.
  expect(getValue()).toEqual({ id: 3, name: 'Harbor', display_name: 'Harbor' });
  // The type and the index form the name of the list, here `COST_CENTER_2`, and `ownerId` is sent
  // as `owner_id`.
  expect(listPaths()[0]).toMatch(/lists\/COST_CENTER_2\?.*owner_id=9/);
  await userEvent.clear(field);
  expect(getValue()).toBeNull();
});

test('employers are loaded where one can be chosen, and name the choice afterwards', async () => {
  answer = {
    items: [
      { id: 3, ein_name: '84-0' },
      { id: 4, ein_name: '84-1' },
    ],
  };
  const { change, getValue } = await renderKind(renderers, 'multi-ein-single-select', {
    settings: { allowEmpty: true, emptyLabel: 'None' },
  });
  await expect.element(page.getByRole('option', { name: '84-1' })).toBeInTheDocument();
  await userEvent.selectOptions(field, '84-1');
  // The service sends the id as the number 4, but the form receives it as a text.
  expect(getValue()).toBe('4');
  change((model) => model.setIsEditable(false));
  await expect.element(page.getByLabelText('Choice')).toHaveValue('84-1');
  // A single request serves both states: the read-only text uses the employers that are already
  // loaded.
  expect(listPaths()).toEqual(['/v2/companies/42/lookup/eins']);
});

test.each([
  [true, ['2026-03-02']],
  [false, ['2026-03-01', '2026-03-02']],
])('with Apple’s calendar (%s) only the last of several dates counts', async (ios, dates) => {
  pretendDevice({ ios });
  const onChange = vi.fn();
  await render(<BenefitsPlanDateSelector onChange={onChange} />);
  const input = page.getByLabelText('As of');
  await userEvent.fill(input, '2026-03-01');
  await userEvent.fill(input, '2026-03-02');
  await expect.element(input).toHaveValue('2026-03-02');
  // Waits up to two seconds for the last date. Only then can the full list of calls be compared,
  // which shows whether the first date was reported too.
  await vi.waitFor(() => expect(onChange).toHaveBeenLastCalledWith('2026-03-02'), 2000);
  expect(onChange.mock.calls.map(([date]) => date)).toEqual(dates);
});
