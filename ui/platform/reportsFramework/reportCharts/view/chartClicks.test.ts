/*
 * Follows a click in a chart up to the filters and the address of the report that it opens. Most
 * cases send a category and its displayed value through `toClickedCategory`,
 * `categoriesToColumnFilters` and `toColumnFilterTriples`, and compare the resulting triples. The
 * last test runs `openReportBehindClick` and reads the address it navigates to. Date format,
 * locale and texts are shared by the whole page, so each change to them has to be undone.
 */
import { Config } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { setDateLocale } from '../../../core/dates/datePatterns';
import { Router } from '../../../core/router/Router';
import { formatCategoryValue } from '../data/categoryValues';
import { fakeChart } from '../fakeCharts';
import { categoriesToColumnFilters, toColumnFilterTriples } from './chartCategoryFilters';
import { toClickedCategory } from './chartCategoryValueConverter';
import { openReportBehindClick } from './openReportBehindClick';

/**
 * Read once before the tests change it, so that `afterEach` can restore it.
 */
const { dateFormat } = Config;
afterEach(() => {
  Config.dateFormat = dateFormat;
  setDateLocale('en-US');
  vi.restoreAllMocks();
});

/**
 * Holds just the three properties that the conversion reads; the cast stands in for the rest of a
 * chart category.
 */
const category = (id: string, data_type: string, operation = 'NONE') =>
  ({ id, data_type, operation }) as Parameters<typeof toClickedCategory>[0];
/**
 * A month without a year counts as one of the current year, so the expected text for March can't
 * be fixed.
 */
const YEAR = new Date().getFullYear();

// The last day is found by adding the period and going back one day: February 2024 starts on
// 02/01, a month later is 03/01, and the day before is 02/29. The dots of the German format become
// slashes, but day and month keep their order.
test.each([
  ['MM/DD/YYYY', 'en-US', category('Day', 'DATE', 'YEAR'), '2023', '01/01/2023 AND 12/31/2023'],
  [
    'MM/DD/YYYY',
    'en-US',
    category('Day', 'DATE', 'YEAR_MONTH'),
    '2024 February',
    '02/01/2024 AND 02/29/2024',
  ],
  [
    'MM/DD/YYYY',
    'en-US',
    category('Day', 'DATE', 'MONTH'),
    'March',
    `03/01/${YEAR} AND 03/31/${YEAR}`,
  ],
  [
    'DD.MM.YYYY',
    'de-DE',
    category('Day', 'DATE', 'YEAR_MONTH'),
    'März 2024',
    '01/03/2024 AND 31/03/2024',
  ],
  [
    'DD/MM/YYYY',
    'pt-BR',
    category('Day', 'DATE', 'YEAR_MONTH'),
    'março de 2024',
    '01/03/2024 AND 31/03/2024',
  ],
])('%s: a period becomes its first and last day', (format, locale, clicked, value, expected) => {
  Config.dateFormat = format;
  setDateLocale(locale);
  expect(
    toColumnFilterTriples(categoriesToColumnFilters([toClickedCategory(clicked, value)])),
  ).toEqual([['Day', 'between', [expected]]]);
});

// Missing values, yes, no and "In" turn into operators without a value. For a pay period, the text
// is cut at the bracket, which leaves the space before it: "01/05/2024 (12)" gives "01/05/2024 ".
test.each([
  [category('Day', 'DATE', 'YEAR'), 'N/A', ['Day', 'is null']],
  [category('Day', 'DATE', 'DATE'), '03/01/2024', ['Day', '=', ['03/01/2024']]],
  [category('Grade', 'NUMERIC'), '12,5', ['Grade', '=', ['12,5']]],
  [category('Active', 'BOOLEAN'), 'Y', ['Active', 'Yes']],
  [category('Active', 'BOOLEAN'), 'N', ['Active', 'No']],
  [category('DotBoardInOut', 'STRING'), 'In', ['DotBoardInOut', 'In']],
  [
    category('PayPeriodUserCount', 'STRING'),
    '01/05/2024 (12)',
    ['PayPeriodUserCount', '=', ['01/05/2024 ']],
  ],
])('%o, %s', (clicked, value, expected) => {
  expect(
    toColumnFilterTriples(categoriesToColumnFilters([toClickedCategory(clicked, value)])),
  ).toEqual([expected]);
});

test('yes and no stand in the language of the page, and are understood when they are pressed', () => {
  // The very table from which texts are looked up, so changing it changes the language of yes and
  // no for `formatCategoryValue`.
  const table = globalThis.__locales?.['en-US']?.core as Record<string, string>;
  const { yes = '', no = '' } = table;
  Object.assign(table, { yes: 'Ja', no: 'Nein' });
  const names = ['Yes', 'No', 'N/A'].map((value) => formatCategoryValue('BOOLEAN', 'NONE', value));
  const press = (name: string) => toClickedCategory(category('Active', 'BOOLEAN'), name);
  // Must run before the texts are restored, since a pressed "Ja" is recognized by the current text
  // for yes.
  const filters = toColumnFilterTriples(categoriesToColumnFilters(names.map(press)));
  // Restored before the expectations, so that a failing one doesn't leave "Ja" and "Nein" to later
  // tests.
  Object.assign(table, { yes, no });
  expect(names).toEqual(['Ja', 'Nein', 'N/A']);
  expect(filters.map(([, operator]) => operator)).toEqual(['Yes', 'No', 'is null']);
});

test('the report behind a chart opens with the click in place of older filters on its columns', () => {
  // Keeps the test page where it is and records the address instead.
  const navigate = vi.spyOn(Router, 'navigate').mockImplementation(() => {});
  const filter = (field_name: string) => ({ field_name, operator: '=', values: ['old'] });
  openReportBehindClick({
    chart: fakeChart({ report_show_url: 'reports/hours' }),
    clicked: [
      toClickedCategory(category('Team', 'STRING'), 'A & B'),
      toClickedCategory(category('Site', 'STRING'), 'N/A'),
    ],
    filters: { Team: filter('Team'), Site: filter('Site'), Job: filter('Job') },
    reportId: '42',
  });
  // Parsing the query also checks its encoding: an unescaped "&" in "A & B" would split the value
  // in two.
  const query = new URLSearchParams(String(navigate.mock.calls[0]?.[0]).split('?')[1]);
  // Without a `settingsId`, the default view is used, here -1. The clicked columns come first, and
  // of the older filters only the one on Job is left.
  expect(Object.fromEntries(query)).toEqual({
    settingsId: '-1',
    showCharts: 'true',
    initialReportColumnFilters: JSON.stringify([
      ['Team', '=', ['A & B']],
      ['Site', 'is null'],
      ['Job', '=', ['old']],
    ]),
  });
});
