/*
 * Checks number formats on two levels: the pure functions that list metrics and change formats,
 * and both popups driven in a real browser page. The popup tests open a popup, edit through labels
 * and roles as a user would, and then look at what reached the table or the onSave mock. The
 * user's locale is set before each test, since default separators and currency depend on it.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import type { PivotSliceMeasure } from '../../contract/tableRecords';
import { createTestTable, TEST_FIELDS } from '../../table/createTestTable';
import {
  changeFormat,
  changeFormatType,
  getDefaultFormat,
  listFormattedFields,
} from './metricFormatState';
import { openFormatChartMetrics, openFormatMetrics } from './openFormatMetrics';

setUpPopupPage();
beforeEach(() => {
  const separators = { group_separator: ',', decimal_separator: '.' };
  User.set({ locale: { ...separators, currency_code: 'EUR' } });
});
// User is shared by the tests, so the locale is cleared to keep it from leaking into others.
afterEach(() => User.set({ locale: undefined }));

const button = (name: string) => page.getByRole('button', { name, exact: true });
const field = (name: string) => page.getByRole('combobox', { name });
/**
 * Reads the visible option texts rather than the values, because the currency patterns differ only
 * in their texts when the symbol changes.
 */
const listOptions = (name: string) =>
  [...(field(name).element() as HTMLSelectElement).options].map(({ text }) => text);
const openTable = (measures: PivotSliceMeasure[]) =>
  createTestTable({ tableViewData: { slice: { measures } } });

const metric = (uniqueName: string, aggregation: string) => ({
  uniqueName,
  aggregation,
  name: uniqueName,
});

test('a field that is added up and also counted, or a share, is written as its sum', () => {
  const [sum, count, share, median] = ['sum', 'count', 'percent', 'median'].map((kind) =>
    metric('Pay', kind),
  );
  // The destructured items may be undefined for the type checker, and the filter narrows them to
  // metrics.
  const list = [sum, count, median, share, metric('Job', 'count')].filter(
    (item) => item !== undefined,
  );
  // Median ranks as high as sum and comes later, so it replaces sum, while count and share rank
  // lower and don't. The median takes over the sum's place in the list, as a Map keeps the
  // position of a key that is set again.
  expect(listFormattedFields(list)).toEqual([median, metric('Job', 'count')]);
  expect(listFormattedFields(list.slice(0, 2))).toEqual([sum]);
  // The order doesn't matter when the ranks differ: here the count is listed first and the sum
  // then replaces it.
  expect(listFormattedFields(list.slice(0, 2).reverse())).toEqual([sum]);
});

test('what follows the company has its values, and keeps them as one’s own', () => {
  const money = getDefaultFormat({ type: 'MONEY', name: 'Cost' }, TEST_FIELDS);
  // Turning the defaults off changes only the flag, so the user starts from the values seen so
  // far.
  const own = changeFormat(money, { isUseCompDefaults: false }, TEST_FIELDS);
  expect(own).toEqual({ ...money, isUseCompDefaults: false });
  const dollars = changeFormat(own, { currencySymbol: '$', decimalPlaces: 0 }, TEST_FIELDS);
  // Following the company again brings back its currency, but the 0 decimal places stay, since
  // they aren't among the replaced settings.
  expect(changeFormat(dollars, { isUseCompDefaults: true }, TEST_FIELDS)).toEqual({
    ...money,
    decimalPlaces: 0,
  });
  // The number type also has decimal places, so 0 is carried over, whereas the currency symbol has
  // no use there and is dropped.
  const number = changeFormatType(dollars, 'NUMBER', TEST_FIELDS);
  expect(number).toMatchObject({ type: 'NUMBER', name: 'Cost', decimalPlaces: 0 });
  expect(number.currencySymbol).toBeUndefined();
});

test('the table gets a format once it is whole', async () => {
  const table = openTable([
    { uniqueName: 'Hours', aggregation: 'sum' },
    { uniqueName: 'Cost', aggregation: 'sum' },
    { uniqueName: 'Cost', aggregation: 'count' },
  ]);
  await openFormatMetrics({ tableApi: table, measureUniqueName: 'Cost' });
  await expect.element(field('Format as')).toHaveValue('MONEY');
  // Cost is in the table as a sum and as a count but is listed once, and its sum is what makes
  // MONEY selectable.
  expect(listOptions('Metric')).toEqual(['Hours', 'Cost']);
  expect(listOptions('Positive amounts')).toEqual(['€1', '1€']);

  // The symbol can't be edited while the format follows the defaults, so the box is unticked
  // first.
  await userEvent.click(page.getByRole('checkbox', { name: 'Use company or user defaults' }));
  const symbol = page.getByRole('textbox', { name: 'Currency symbol' });
  await userEvent.clear(symbol);
  await expect.element(button('Apply')).toBeDisabled();
  await userEvent.fill(symbol, 'kr');
  expect(listOptions('Positive amounts')).toEqual(['kr1', '1kr']);
  await userEvent.selectOptions(field('Decimal places'), '1');
  await userEvent.click(button('Apply'));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // Hours was never edited, so the table holds a format for Cost alone. The decimal places arrive
  // as the number 1, although the option's value is a string.
  expect(table.getDataModel().formats).toEqual([
    expect.objectContaining({ name: 'Cost', currencySymbol: 'kr', decimalPlaces: 1 }),
  ]);
});

test('a chart’s format that can’t be saved stays open, with the reason', async () => {
  const table = openTable([{ uniqueName: 'Hours', aggregation: 'sum' }]);
  const { slice } = table.getReport();
  const onSave = vi.fn(async () => {});
  // Only the first call rejects; the second falls back to the function above, which resolves.
  onSave.mockRejectedValueOnce({ errors: [{ message: 'Not now.' }] });
  openFormatChartMetrics({
    allMeasures: table.getAllMeasures(),
    chartModel: {
      chartMetrics: [{ uniqueName: 'Hours', aggregation: 'sum', metricFormat: {} }],
      metaFields: TEST_FIELDS,
      savedChartSettings: { slice },
    },
    onSave,
  });
  await userEvent.fill(page.getByRole('textbox', { name: 'Text for empty cells' }), 'none');
  await userEvent.click(button('Save'));
  await expect.element(page.getByText('Not now.')).toBeVisible();
  // Nothing is typed again before this click, so the save succeeds only if the panel kept the edit
  // after the failure.
  await userEvent.click(button('Save'));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // The slice and the measure must otherwise come back as they were, with formatSettings as the
  // sole addition.
  expect(onSave).toHaveBeenLastCalledWith({
    slice: {
      ...slice,
      measures: [
        {
          ...slice.measures?.[0],
          formatSettings: expect.objectContaining({
            name: 'Hours',
            type: 'TIME',
            nullValue: 'none',
          }),
        },
      ],
    },
  });
});
