/*
 * Runs small reports directly through `createReport` and `execute`, without a server, to check the
 * expressions that people write into custom columns. Most tests go through `calculate`, which asks
 * for one custom column over the two rows of `STAYS`. The tests for currencies and for German
 * input build reports of their own, because they need other columns and rows. `explain` turns a
 * thrown refusal into its reasons, so that results and error messages can be compared in the same
 * way.
 */
import { Temporal } from 'temporal-polyfill';
import { describe, expect, test } from 'vitest';
import type { ReportExecutionResponse } from '../../../ui/platform/services/reports/reportExecutionRecords';
import type { ReportColumnFormat } from '../../../ui/platform/services/reports/reportViewRecords';
import { text } from '../data/languages';
import { getReasons } from '../refusals';
import type { ReportRun } from '../reports/engine/reportTypes';
import { createReport } from '../reports/runReport';

/**
 * The first row has a value in each field. The second lacks the city, date and price, so it shows
 * what an expression does with gaps.
 */
const STAYS = [
  { city: 'Lyon', from: '2027-01-30', minutes: 90, price: 1200.5, isPaid: true },
  { city: '', from: null, minutes: 600, price: null, isPaid: false },
];

const stays = createReport<(typeof STAYS)[number]>({
  title: 'Stays',
  listColumns: () => [
    { name: 'City', label: 'City', read: ({ city }) => city },
    { name: 'From', label: 'From', type: 'date', read: ({ from }) => from },
    { name: 'Time', label: 'Time', type: 'time(ms)', read: ({ minutes }) => minutes },
    { name: 'Price', label: 'Price', type: 'zmoney', read: ({ price }) => price },
    { name: 'Paid', label: 'Paid', type: 'boolean', read: ({ isPaid }) => isPaid },
    { name: 'Open', label: 'Open', control: true, read: () => 'x' },
    { name: 'Extra', label: 'Extra', isExtra: true, read: () => 'x' },
  ],
  listRows: () => STAYS,
  getKey: ({ minutes }) => minutes,
  describe: ({ city }) => city,
});

/**
 * The cast lets the run hold just these fields. The fixed `today` is what keeps `Today - From` at
 * 44 days: 29 from January 30 to February 28, and 15 more to March 15.
 */
const run = {
  language: 'en',
  locale: 'en-US',
  company_id: 1,
  chosen: {},
  today: Temporal.PlainDate.from('2027-03-15'),
} as ReportRun;

/** The value of an expression in each of the two rows of `STAYS`. */
function calculate(
  expression: string,
  data_type = 'char',
  name = 'CustomColumn0',
  format: ReportColumnFormat = {},
) {
  // The expression travels inside the column's format, and anything passed as `format`, such as a
  // label, is kept beside it.
  const entry = { ...format, custom_column: { expression, data_type } };
  const { body } = stays.execute(
    { fields: [name], formats: [{ field_name: name, format: entry }] },
    run,
  ) as ReportExecutionResponse;
  // One field is asked for, so the first value of a row is the custom column.
  return body?.rows?.map(({ values }) => values[0]);
}

describe('an expression is worked out for each row', () => {
  // The type decides how a result is shown. `Time` holds 90 minutes, which is 1.5 as a double,
  // while twice that is 3:00 as a time. Dates stay within the calendar: a month after January 30
  // is February 28, but February 30 written out gives null, as does a division by zero.
  test.each([
    ['1 + 2 * 3', 'double', '7'],
    ['-(1 + 2) * 3 - -1', 'double', '-8'],
    ['10 - 4 - 3', 'double', '3'],
    ['Price / 0', 'double', null],
    ['Round(Price / 7, 2)', 'zmoney', '$171.50'],
    ['Time * 2', 'time(ms)', '3:00'],
    ['Time', 'double', '1.5'],
    ['AddMonths(From, 1)', 'date', '02/28/2027'],
    ['Date(2027, 2, 30)', 'date', null],
    ['Today - From', 'double', '44'],
    ['City + " (" + "FR)"', 'char', 'Lyon (FR)'],
    ["Concat(City, 'x', City)", 'char', 'LyonxLyon'],
    ['If(And(Price > 1000, Paid), "dear", "cheap")', 'char', 'dear'],
    ['From', 'char', '01/30/2027'],
    ['RowNum', 'char', '1'],
    ['  ', 'char', null],
  ])('%s', (expression, type, shown) => expect(calculate(expression, type)?.[0]).toBe(shown));

  test('what is missing gives nothing, unless it is asked for', () => {
    // The second row has no price, so its product is null rather than 0. `IsEmpty` is the way to
    // ask for a gap, and the empty city of that row counts as one.
    expect(calculate('Price * 2', 'double')).toEqual(['2,401', null]);
    expect(calculate('If(IsEmpty(City), "nowhere", City)')).toEqual(['Lyon', 'nowhere']);
  });
});

test('money keeps its currency, and several currencies never become one sum', () => {
  const wages = createReport<{ id: number; rate: number; currency: string }>({
    title: 'Wages',
    listColumns: () => [
      {
        name: 'Rate',
        label: text('Hourly rate', 'Stundenlohn', 'Taux'),
        type: 'zmoney',
        read: ({ rate }) => rate,
        getCurrency: ({ currency }) => currency,
      },
    ],
    listRows: () => [
      { id: 1, rate: 20, currency: 'USD' },
      { id: 2, rate: 590, currency: 'INR' },
      { id: 3, rate: 30, currency: 'USD' },
    ],
    getKey: ({ id }) => id,
    describe: ({ id }) => String(id),
  });
  // Returns the shown values of the rows together with the first total of the footer. `do_sum`
  // asks for that total.
  const calculateWages = (expression: string, data_type = 'zmoney') => {
    const custom_column = { expression, data_type, do_sum: true };
    const format = { currency_code: 'USD', format_string: '#,##0', custom_column };
    const { body, footer } = wages.execute(
      { fields: ['CustomColumn0'], formats: [{ field_name: 'CustomColumn0', format }] },
      run,
    ) as ReportExecutionResponse;
    return [body?.rows?.map(({ values }) => values[0]), footer?.report_totals?.[0]];
  };
  const name = { column_name: 'CustomColumn0' };
  // The format belongs to USD, so `#,##0` shapes the dollar amounts, while rupees keep their own
  // sign and two decimals. The dollar rows add up to 3,200 + 4,800 = 8,000, and the rupees stay
  // apart.
  expect(calculateWages('Round(Rate * 160, 0)')).toEqual([
    ['3,200', '₹94,400.00', '4,800'],
    { ...name, USD: '8,000', INR: '₹94,400.00' },
  ]);
  // Even as plain numbers the totals are kept by currency: (20 + 30) * 2 = 100 and 590 * 2 =
  // 1,180.
  expect(calculateWages('Rate * 2', 'double')[1]).toEqual({ ...name, USD: '100', INR: '1,180' });
  expect(calculateWages('Rate * 2', 'char')[0]).toEqual(['$40.00', '₹1,180.00', '$60.00']);
  // Dividing money by money cancels the currency, so the three ones can be added up to a single
  // `value` of 3.
  expect(calculateWages('Rate / Rate', 'double')[1]).toEqual({ ...name, value: '3' });
});

test('columns go by the names that people read, and numbers by the comma that they write', () => {
  const german = { ...run, language: 'de', locale: 'de-DE' } as ReportRun;
  const visits = createReport<number>({
    title: 'Visits',
    // Both columns are named `H` and differ in their index, so only the labels tell them apart.
    // One label is also the beginning of the other, and the longer one has to win where it fits:
    // 100 + 2 = 102.
    listColumns: () => [
      { name: 'H', index: 0, label: 'Zeit', type: 'double', read: (visit) => visit },
      { name: 'H', index: 1, label: 'Zeit 04.01.2027', type: 'double', read: () => 100 },
      { name: 'Min', label: text('Fee', 'Satz', 'Tarif'), type: 'double', read: () => 7 },
    ],
    listRows: () => [2],
    getKey: String,
    describe: String,
  });
  const read = (expression: string) =>
    explain(() => {
      const format = { custom_column: { expression, data_type: 'double' } };
      // The new label works beside the column's own label and its name, so `Satz (neu) - Satz +
      // Min` is 7 - 7 + 7.
      const formats = [
        { field_name: 'CustomColumn0', format },
        { field_name: 'Min', format: { label: 'Satz (neu)' } },
      ];
      const asked = { fields: ['CustomColumn0'], formats };
      return (visits.execute(asked, german) as ReportExecutionResponse).body?.rows?.[0]?.values[0];
    });
  expect(read('Zeit * 1,5')).toBe('3');
  expect(read('Zeit 04.01.2027 + Zeit')).toBe('102');
  expect(read('Satz (neu) - Satz + Min')).toBe('7');
  // `Min` is a function here because a bracket follows, though a column has that name too. Inside
  // the brackets a comma separates arguments, so this is the smallest of 2, 1 and 5, plus 0.125.
  // Outside them, the comma is a decimal one.
  expect(read('Min(Zeit, 1,5) + 0,125')).toBe('1,125');
  // "1,500" is a large number in some countries and a small one in others, so it is refused.
  expect(read('Zeit * 1,500')).toEqual([expect.stringContaining('„,“ kann dort nicht stehen')]);
});

describe('what is wrong is told in words', () => {
  // Control columns such as `Open` and the custom column itself are reported as if they didn't
  // exist. `constructor` has to fail like any unknown function, although a plain JavaScript object
  // would find an inherited member of that name.
  test.each([
    ['Round(Price, 2', 'double', 'A closing bracket “)” is missing.'],
    ['(1 + 2', 'double', 'A closing bracket “)” is missing.'],
    ['1 + 2)', 'double', '“)” can’t be used there.'],
    ['1 +', 'double', 'The expression isn’t complete.'],
    ['City + "x', 'char', 'The text "x has no closing quotation mark.'],
    ['Town', 'char', 'There is no column “Town”.'],
    ['Open', 'char', 'There is no column “Open”.'],
    ['CustomColumn0', 'char', 'There is no column “CustomColumn0”.'],
    ['constructor(1)', 'char', 'There is no function “constructor”.'],
    ['alert("x")', 'char', 'There is no function “alert”.'],
    ['City * 2', 'double', '“*” doesn’t work with a text and a number.'],
    ['Round(City, 2)', 'double', '“Round” doesn’t work with a text and a number.'],
    ['Round(Price)', 'double', 'Write the function like this: “Round(number, digits)”.'],
    ['City', 'double', 'The result is a text, which doesn’t fit this type of column.'],
  ])('%s', (expression, type, reason) => {
    // Without a label, the message names the column by its number counted from one, so
    // `CustomColumn0` becomes “Custom column 1”.
    expect(explain(() => calculate(expression, type))).toEqual([
      `Custom column “Custom column 1”: ${reason}`,
    ]);
  });

  test('by the name that somebody has given the column, and stricter in advanced mode', () => {
    // The column name `CustomColumn10` is what brings in the stricter rules, since the other calls
    // with the default name accept `RowNum`.
    const advanced = (expression: string) =>
      explain(() => calculate(expression, 'char', 'CustomColumn10', { label: 'Mine' }));
    expect(advanced('City')).toEqual(['Lyon', null]);
    // Each key is the name that the refusal quotes. For `Length(City)` that is the function alone,
    // not the whole expression.
    for (const [name, expression] of Object.entries({
      RowNum: 'RowNum',
      Length: 'Length(City)',
      Extra: 'Extra',
    })) {
      expect(advanced(expression)).toEqual([
        `Custom column “Mine”: “${name}” isn’t supported in advanced mode.`,
      ]);
    }
  });
});

/**
 * Gives back the result of the attempt or, if it throws, the reasons found in the error. A test
 * that expects a value therefore also fails with readable reasons when the expression is refused.
 */
function explain<Result>(attempt: () => Result) {
  try {
    return attempt();
  } catch (error) {
    return getReasons(error);
  }
}
