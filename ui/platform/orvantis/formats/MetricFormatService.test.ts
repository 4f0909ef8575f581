/*
 * Follows values from a raw number to the text a user sees. Metrics go through getMetricFormat,
 * which picks a format from the measure, the stored formats or the field, and then through
 * formatMetricValue; headers and filters use the dimension functions instead. Preferences from the
 * shared User and Config are read while formatting, so a test that sets another locale changes the
 * results of later calls, even for formats that were made earlier.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { MetricFormat } from '../contract/tableRecords';
import { MetricFormatService } from './MetricFormatService';

const LOCALE = {
  group_separator: ',',
  decimal_separator: '.',
  currency_code: 'USD',
  currency_symbol: '$',
};

// Some tests replace the locale, so it is set again before each one.
beforeEach(() => {
  User.set({ locale: LOCALE });
  Config.set({ dateFormat: 'DD/MM/YYYY' });
});

const field = (uniqueName: string, type: string, more = {}) => ({
  uniqueName,
  type,
  dataColumnName: uniqueName,
  caption: uniqueName,
  ...more,
});

/**
 * "Metric" is left out on purpose of these fields, so that it falls back to a plain number. Bonus
 * shows that columnDefaultFormatType wins over the field's type, and Counter takes its currency
 * from the end of pivotObjectId.
 */
const fields: PivotFieldMapping = {
  Hours: field('Hours', 'time'),
  Pay: field('Pay', 'money', { customColumnFormat: { currencyCode: 'EUR' } }),
  Bonus: field('Bonus', 'number', { columnDefaultFormatType: 'money' }),
  Counter: field('Counter', 'money', { pivotType: 'TACounterByCurrency', pivotObjectId: 'OT_GBP' }),
  Rate: field('Rate', 'percent'),
  Count: field('Count', 'number'),
  Team: field('Team', 'string'),
  Hired: field('Hired', 'date string'),
};

const { getMetricFormat, formatMetricValue, formatDimensionValue } = MetricFormatService;

const write = (value: unknown, uniqueName: string, aggregation = 'sum', formats?: MetricFormat[]) =>
  formatMetricValue(value, {
    metricFormat: getMetricFormat(formats, { uniqueName, aggregation }, fields),
  });

test.each<[unknown, string, string]>([
  [2.5, 'Metric', '2.5'],
  [12.34567, 'Metric', '12.346'],
  [1000, 'Metric', '1,000'],
  [-1234567, 'Metric', '-1,234,567'],
  [0, 'Metric', '0'],
  [-0.0001, 'Metric', '0'],
  [null, 'Metric', ''],
  ['', 'Metric', ''],
  [Number.NaN, 'Metric', ''],
  [Number.POSITIVE_INFINITY, 'Metric', '∞'],
  [0, 'Team', '0'],
  [-5, 'Pay', '-€5'],
  [1000, 'Pay', '€1,000'],
  [3, 'Bonus', '$3'],
  [3, 'Counter', '£3'],
  [0.125, 'Rate', '12.5%'],
  [0.285, 'Rate', '28.5%'],
  [1.5, 'Hours', '1:30'],
  [0.75, 'Hours', '0:45'],
  [-1.5, 'Hours', '-1:30'],
  [7.999, 'Hours', '7:59'],
  [8.2, 'Hours', '8:12'],
  [8.3333333, 'Hours', '8:20'],
  [1234.5, 'Hours', '1234:30'],
  [-0.001, 'Hours', '0:00'],
  [undefined, 'Hours', ''],
])('%s of %s reads %s', (value, uniqueName, text) => {
  expect(write(value, uniqueName)).toBe(text);
});

// The aggregation overrules the field's type. Shares arrive as percentages already, so 25 reads
// 25.00% and isn't multiplied by 100; without decimals of their own they get two.
test.each<[number, string, string, string]>([
  [12, 'Pay', 'count', '12'],
  [12, 'Hours', 'distinctcount', '12'],
  [25, 'Pay', 'percentofrow', '25.00%'],
  [0.046, 'Pay', 'percent', '0.05%'],
  [25, 'Hours', '%differenceofcolumn', '25.00%'],
  [1.5, 'Hours', 'average', '1:30'],
  [0.9912, 'Hours', 'index', '0.991'],
  [1.024, 'Pay', 'index', '1.024'],
])('%s of %s by %s reads %s', (value, uniqueName, aggregation, text) => {
  expect(write(value, uniqueName, aggregation)).toBe(text);
});

test('an index keeps a plain number’s format, and leaves that of the sum to the sum', () => {
  const writeIndex = (format: MetricFormat) =>
    write(1.024, 'Pay', 'index', [{ name: 'Pay', ...format }]);
  // The MONEY format is replaced as a whole, its decimalPlaces of 0 included, which is why three
  // decimals remain.
  expect(writeIndex({ type: 'MONEY', decimalPlaces: 0 })).toBe('1.024');
  expect(writeIndex({ type: 'NUMBER', decimalPlaces: 1 })).toBe('1.0');
  expect(writeIndex({ type: 'PERCENT', decimalPlaces: 1 })).toBe('102.4%');
});

test('stored formats keep the type of what is counted or shared', () => {
  const getType = (aggregation: string) =>
    getMetricFormat([], { uniqueName: 'Hours', aggregation }, fields, true).type;
  // With keepType, a share isn't turned into PERCENT. A count still becomes NUMBER, as the earlier
  // check against listPlainFormats replaces the time format.
  expect(getType('percentofrow')).toBe('TIME');
  expect(getType('count')).toBe('NUMBER');
});

test('a metric has its own format, else the first that is stored for it', () => {
  const measure = { uniqueName: 'Metric', format: 'mine' };
  const formats: MetricFormat[] = [
    { name: 'Metric', type: 'NUMBER', decimalPlaces: 1 },
    { name: 'mine', type: 'NUMBER', decimalPlaces: 2 },
  ];
  const getPlaces = (formatSettings?: MetricFormat) =>
    getMetricFormat(formats, { ...measure, formatSettings }, fields).decimalPlaces;
  // Both stored formats match, one by uniqueName and one by the measure's format, so their order
  // in the list decides.
  expect(getPlaces()).toBe(1);
  expect(getPlaces({ name: 'own', type: 'NUMBER', decimalPlaces: 4 })).toBe(4);
  // Settings without a name and a type are ignored as a whole, and the stored format applies.
  expect(getPlaces({ decimalPlaces: 4 })).toBe(1);
});

// The symbol "$&" would insert the matched text if it were passed to replace as a string instead
// of a function. With up to three decimals, money pads a single one, so 1234.5 reads 1,234.50, but
// 0.125 keeps its three. Rounding comes before the sign: -0.4 becomes 0 and gets no parentheses.
test.each<[MetricFormat, number, string]>([
  [{ type: 'NUMBER', negativeNumberFormat: '(1)' }, -1234, '(1,234)'],
  [{ type: 'NUMBER', decimalPlaces: 2 }, 3, '3.00'],
  [{ type: 'NUMBER', decimalPlaces: 5 }, 1.23456, '1.23456'],
  [{ type: 'NUMBER', decimalPlaces: 0, negativeNumberFormat: '(1)' }, -0.4, '0'],
  [{ type: 'NUMBER', thousandsSeparator: '&#39;' }, 1234567, "1'234'567"],
  [{ type: 'PERCENT', negativeNumberFormat: '(1)' }, -0.5, '(50%)'],
  [{ type: 'MONEY', currencySymbol: '$&', positiveCurrencyFormat: '1 $' }, 5, '5 $&'],
  [{ type: 'MONEY', currencySymbol: '$', maxDecimalPlaces: 3 }, 1234.5, '$1,234.50'],
  [{ type: 'MONEY', currencySymbol: '$', maxDecimalPlaces: 3 }, 0.125, '$0.125'],
  [{ type: 'TIME', isTimeDecimal: true }, 0.5, '0.50'],
  [{ type: 'TIME', isTimeDecimal: true, negativeNumberFormat: '1-' }, -7.5, '7.50-'],
  [{ type: 'TIME', negativeNumberFormat: '(1)' }, -7.5, '(7:30)'],
])('%o writes %s as %s', (format, value, text) => {
  expect(MetricFormatService.applyFormatting(value, format)).toBe(text);
});

test('what follows the company is stored without it, and read as each user has it', () => {
  const { excludeDefaultSettings } = MetricFormatService;
  const format = getMetricFormat([], { uniqueName: 'Metric' }, fields);
  // Both copies must be made before the locale changes. The first drops its separators and picks
  // up the new ones when it is read; the second keeps those of the old locale.
  const stored = excludeDefaultSettings(format);
  const own = excludeDefaultSettings({ ...format, isUseCompDefaults: false });
  expect(stored).not.toHaveProperty('decimalSeparator');
  User.set({ locale: { ...LOCALE, group_separator: "'", decimal_separator: ',' } });
  expect(write(1234.5, 'Metric', 'sum', [stored])).toBe("1'234,5");
  expect(write(1234.5, 'Metric', 'sum', [own])).toBe('1,234.5');
  // In a format the apostrophe stays escaped; it becomes a plain one only when a number is
  // written.
  expect(getMetricFormat([stored], { uniqueName: 'Metric' }, fields).thousandsSeparator).toBe(
    '&#39;',
  );
});

test('the user’s language places the currency, unless a format has its own order', () => {
  User.set({ locale: { ...LOCALE, id: 'pl-PL' } });
  // Polish puts the currency after the number, behind a no-break space.
  expect([write(-5, 'Pay'), write(0.25, 'Rate')]).toEqual(['-5\u00a0€', '25%']);
  const own: MetricFormat = { name: 'Pay', type: 'MONEY', currencySymbol: '€' };
  expect(write(5, 'Pay', 'sum', [{ ...own, isUseCompDefaults: false }])).toBe('€5');
});

test('amounts carry the code of their currency if the user wants it', () => {
  User.set({ locale: { ...LOCALE, use_currency_code: true } });
  // Pay has its own currency code, while Bonus takes the one of the locale.
  expect([write(5, 'Pay'), write(5, 'Bonus')]).toEqual(['EUR5', 'USD5']);
});

// Zero is a real member and isn't replaced by the mark for empty values. In "11000 - 1000" the
// digits of the upper end also occur in the lower one, which has to stay as it is.
test.each<[unknown, string, string]>([
  ['', 'Team', '-'],
  [null, 'Hours', '-'],
  [0, 'Count', '0'],
  [0, 'Team', ''],
  ['Sales', 'Team', 'Sales'],
  [1500, 'Pay', '1,500'],
  ['1500', 'Pay', '1,500'],
  ['0 - 1500', 'Bonus', '0 - 1,500'],
  ['11000 - 1000', 'Bonus', '11000 - 1,000'],
  [0.5, 'Rate', '0.5'],
  [1.5, 'Hours', '1:30'],
  ['March', 'Hired', 'March'],
])('the member %s of %s reads %s', (value, uniqueName, text) => {
  const dimensionFormat = MetricFormatService.getDimensionFormat(uniqueName, fields);
  const dimensionType = fields[uniqueName]?.type;
  const dimension = { dimensionType, dimensionFormat };
  expect(formatDimensionValue(value, dimension)).toBe(text);
});

test('filters list dates as the user writes them', () => {
  const options = { dimensionType: 'date string' };
  const { formatDimensionValueInFilter } = MetricFormatService;
  // Dates are handled before the general formatting; an empty text yields no date and falls
  // through to the mark for empty values.
  expect(formatDimensionValueInFilter('2024-03-01', options)).toBe('01/03/2024');
  expect(formatDimensionValueInFilter('', options)).toBe('-');
});

test('the form offers what counts for the type', () => {
  const { getAvailableFields, isValidFormat } = MetricFormatService;
  expect(getAvailableFields({ type: 'TIME' }, true)).toEqual([
    'name',
    'isUseCompDefaults',
    'isTimeDecimal',
    'negativeNumberFormat',
    'nullValue',
  ]);
  // Decimals are offered only for decimal hours, since 7:30 has none.
  expect(getAvailableFields({ type: 'TIME', isTimeDecimal: true })).toContain('decimalPlaces');
  expect(getAvailableFields({}).at(-1)).toBe('textAlign');
  expect(isValidFormat({ type: 'MONEY' })).toBe(false);
  expect(isValidFormat({ type: 'MONEY', currencySymbol: '€' })).toBe(true);
});
