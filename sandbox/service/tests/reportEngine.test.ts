/*
 * Runs one report of five trips through the report engine and compares the keys, cells and totals
 * that come back. The rows, the columns and the run are constants shared by the tests, so a
 * changed trip alters expected ids and sums in many places. Conditions, search and sorting are
 * checked through listKeys, which answers with trip ids, pages and groups through execute, and
 * files through listSheet. A test that needs another locale or a search text makes a copy of the
 * run and leaves the shared one as it is.
 */
import { describe, expect, test } from 'vitest';
import type { ReportExecutionResponse } from '../../../ui/platform/services/reports/reportExecutionRecords';
import type { Asked, ReportColumn, ReportRun } from '../reports/engine/reportTypes';
import { createReport } from '../reports/runReport';

interface Trip {
  id: number;
  city: string;
  day: string | null;
  minutes: number;
  price: number;
  currency: string;
  isPaid: boolean;
}

const trip = (
  id: number,
  city: string,
  day: string | null,
  minutes: number,
  price: number,
  currency = 'USD',
): Trip => ({ id, city, day, minutes, price, currency, isPaid: id % 2 === 0 });

/**
 * The rows overlap: 1 and 3 share a city, 1 and 5 a day, 1 and 4 a duration, and "Lyon" is also
 * the start of "Lyon sud". Trip 3 has no day. Even ids are paid.
 */
const TRIPS = [
  trip(1, 'Århus', '2027-01-05', 90, 10),
  trip(2, 'Lyon', '2026-12-31', 45, 1200.5, 'EUR'),
  trip(3, 'Århus', null, 600, 7.25),
  trip(4, 'Lyon sud', '2027-02-01', 90, 9, 'EUR'),
  trip(5, 'Oakland', '2027-01-05', 30, 100),
];

/**
 * Two columns share the name Leg, and only the index tells them apart. For trip 2 they read 4 and
 * 8.
 */
const COLUMNS: ReportColumn<Trip>[] = [
  { name: 'Id', label: 'Number', type: 'int', read: ({ id }) => id },
  { name: 'City', label: 'City', read: ({ city }) => city },
  { name: 'Day', label: 'Day', type: 'date', read: ({ day }) => day },
  {
    name: 'Time',
    label: 'Time',
    type: 'time(ms)',
    isSummed: true,
    // The unit is minutes, despite the name of the type: 90 is shown as 1:30 and 600 as 10:00.
    read: ({ minutes }) => minutes,
  },
  {
    name: 'Price',
    label: 'Price',
    type: 'zmoney',
    isSummed: true,
    read: ({ price }) => price,
    // Sums are kept apart by this value: the five prices give 1209.50 in euros and 117.25 in
    // dollars, not one number.
    getCurrency: ({ currency }) => currency,
  },
  { name: 'Paid', label: 'Paid', type: 'boolean', read: ({ isPaid }) => isPaid },
  { name: 'Leg', index: 0, label: 'Out', type: 'int', read: ({ id }) => id * 2 },
  { name: 'Leg', index: 1, label: 'Back', type: 'int', read: ({ id }) => 10 - id },
];

const trips = createReport<Trip>({
  title: 'Trips',
  listColumns: () => COLUMNS,
  listRows: () => TRIPS,
  getKey: ({ id }) => id,
  describe: ({ city }) => city,
});

const run = { language: 'en', locale: 'en-US', company_id: 1, chosen: {} } as ReportRun;
const execute = (asked: Asked, who = run) => trips.execute(asked, who) as ReportExecutionResponse;
const filter = (field_name: string, name: string, ...values: string[]) => ({
  field_name,
  operator: { name },
  values,
});

describe('conditions', () => {
  // Each case ends with the ids that remain. "in" compares whole texts, so "Lyon" leaves out trip
  // 4. Prices are compared by value: 9 is less than 10, though as text it would come after it.
  // Part 1 of Leg is 8 for trip 2, while part 0 would pick trip 4. A "=" without a value and a
  // condition on an unknown column drop no rows.
  test.each([
    ['texts without accents', filter('City', 'like', 'arhus'), [1, 3]],
    ['the start of a text', filter('City', 'starts with', 'LYON'), [2, 4]],
    ['one of several', filter('City', 'in', 'Lyon', 'Oakland'), [2, 5]],
    ['none of several', filter('City', 'not in', 'Lyon', 'Oakland'), [1, 3, 4]],
    ['a day as people write it', filter('Day', '=', '1/5/2027'), [1, 5]],
    ['a day from the client', filter('Day', '>=', '2027-01-05'), [1, 4, 5]],
    ['a range without an end', filter('Day', 'between', '2027-01-06', ''), [4]],
    ['nothing', filter('Day', 'is null'), [3]],
    ['numbers, not texts', filter('Price', '<', '10'), [3, 4]],
    ['amounts with separators', filter('Price', '=', '1,200.50'), [2]],
    ['hours', filter('Time', '=', '1:30'), [1, 4]],
    ['decimal hours', filter('Time', '>', '1.5'), [3]],
    ['yes', filter('Paid', 'Yes'), [2, 4]],
    ['a part of a column', { ...filter('Leg', '=', '8'), index: 1 }, [2]],
    ['no value yet', filter('City', '='), [1, 2, 3, 4, 5]],
    ['a column that is gone', filter('Gone', '=', 'x'), [1, 2, 3, 4, 5]],
  ])('%s', (_, condition, ids) => {
    expect(trips.listKeys({ filters: [condition] }, run)).toEqual(ids);
  });

  // In German the comma is the decimal sign, so "7,25" is one number, and a semicolon separates
  // several: "7,25;1.200,5" means 7.25 and 1200.5, which are trips 3 and 2. In a text column the
  // comma does separate.
  test.each([
    ['in', '7,25;1.200,5', 'Price', [2, 3]],
    ['in', '7,25', 'Price', [3]],
    ['between', '7,25 and 9,5', 'Price', [3, 4]],
    ['between', '01.01.2027 AND 31.01.2027', 'Day', [1, 5]],
    ['in', 'Lyon,Oakland', 'City', [2, 5]],
  ])(
    'several values in one text, where a comma stands in numbers: %s %s',
    (name, value, column, ids) => {
      const german = { ...run, locale: 'de-DE' } as ReportRun;
      expect(trips.listKeys({ filters: [filter(column, name, value)] }, german)).toEqual(ids);
    },
  );

  test('conditions can be nested, and switched off', () => {
    const condition = (name: string, operator: string, value?: string) => ({
      type: 'RepColumn',
      name,
      operator,
      value,
    });
    // The OR keeps trips 2, 3 and 5, and the NOT drops the paid ones, 2 and 4, so 3 and 5 remain.
    const children = [
      {
        type: 'OR',
        children: [condition('City', 'in', 'Lyon,Oakland'), condition('Id', '=', '3')],
      },
      { type: 'NOT', children: [condition('Paid', 'Yes')] },
    ];
    const custom_filter = { enabled: true, filter: { type: 'AND', children } };
    expect(trips.listKeys({ custom_filter }, run)).toEqual([3, 5]);
    const disabled = { ...custom_filter, enabled: false };
    expect(trips.listKeys({ custom_filter: disabled }, run)).toHaveLength(5);
  });

  test('what can’t be compared is refused in words', () => {
    // A value or operator that isn't understood throws, and the message quotes it, instead of
    // giving an empty list. February 30 must not roll over into March.
    expect(() => trips.listKeys({ filters: [filter('Day', '=', 'soon')] }, run)).toThrow('soon');
    expect(() => trips.listKeys({ filters: [filter('Day', '=', '2/30/2027')] }, run)).toThrow('30');
    expect(() => trips.listKeys({ filters: [filter('Day', 'near', 'x')] }, run)).toThrow('near');
  });
});

test('rows are sorted by several columns, and alike ones stay in their order', () => {
  // Trips 1 and 5 share a day, so their prices, 10 and 100, decide. Trip 3 has no day and comes
  // last even though days descend.
  const orders = [{ field_name: 'Day', is_descending: true }, { field_name: 'Price' }];
  expect(trips.listKeys({ orders }, run)).toEqual([4, 1, 5, 2, 3]);
  expect(trips.listKeys({ orders: [{ field_name: 'Time' }] }, run)).toEqual([5, 2, 1, 4, 3]);
  // This part is 10 - id, so ascending order turns the rows around; the other part would leave
  // them as they are.
  const byPart = [{ field_name: 'Leg', index: 1 }];
  expect(trips.listKeys({ orders: byPart }, run)).toEqual([5, 4, 3, 2, 1]);
});

// The words may stand in different columns: "2027 arhus" finds trip 1 by its day and its city,
// while trip 3 has the city but no day.
test.each([
  ['lyon', [2, 4]],
  ['2027 arhus', [1]],
  ['arhus lyon', []],
])('the search for "%s" finds the rows in which each word stands', (SearchText, found) => {
  const search = { ...run, chosen: { TextSearch: { SearchText } } };
  expect(trips.listKeys({}, search)).toEqual(found);
});

test('a page has its own totals beside those of the report, for each currency', () => {
  // Pages count from 0, so number 1 with size 2 holds trips 3 and 4. The unknown column is left
  // out of header and cells, and doesn't make the run fail.
  const fields = ['City', 'Gone', 'Price', 'Time'];
  const { header, body, meta, footer } = execute({ fields, page: { number: 1, size: 2 } });
  expect(header?.columns?.map(({ name }) => name)).toEqual(['City', 'Price', 'Time']);
  expect(body?.rows?.map(({ values }) => values)).toEqual([
    ['Århus', '$7.25', '10:00'],
    ['Lyon sud', '€9.00', '1:30'],
  ]);
  expect(meta).toMatchObject({ current_page: 1, total_rows: 5, is_last_page: false });
  // The hours of this page are 600 + 90 minutes, or 11:30, while those of the report are 855
  // minutes, or 14:15.
  expect(footer?.page_totals).toEqual([
    { column_name: 'Price', USD: '$7.25', EUR: '€9.00' },
    { column_name: 'Time', value: '11:30' },
  ]);
  expect(footer?.report_totals?.[1]).toEqual({ column_name: 'Time', value: '14:15' });
  expect(footer?.extra_page_total_types?.map(({ key }) => key)).toEqual(['EUR', 'USD']);
});

test('files have a total for each currency, and one above for hours', () => {
  // Hours have no currency and stand in the plain total, whose price cell is empty. Each currency
  // has its own line below.
  const { totals } = trips.listSheet({ fields: ['City', 'Price', 'Time'] }, run);
  expect(totals.map((cells) => cells.map(({ text }) => text))).toEqual([
    ['Total', '', '14:15'],
    ['Total EUR', '€1,209.50', ''],
    ['Total USD', '$117.25', ''],
  ]);
});

test('files have the totals of each group after its last row, the innermost first', () => {
  const groups = [
    { level: 0, name: 'Paid', field_names: ['Paid'] },
    { level: 1, name: 'City', field_names: ['City'] },
  ];
  const { rows } = trips.listSheet({ fields: ['Id', 'Time'], groups }, run);
  // Rows come in the order of the groups: 1, 3, 5, 2, 4. A row has totals only if a group ends
  // with it. Trip 5 ends both Oakland and the unpaid trips, so it has two lines.
  const lines = rows.map(({ groupTotals }) =>
    groupTotals.map((cells) => cells.flatMap(({ text }) => text || []).join(' ')),
  );
  expect(lines).toEqual([
    [],
    ['Total Århus 11:30'],
    ['Total Oakland 0:30', 'Total No 12:00'],
    ['Total Lyon 0:45'],
    ['Total Lyon sud 1:30', 'Total Yes 2:15'],
  ]);
});

test('a group goes on over pages, with the totals of all its rows', () => {
  const groups = [
    { level: 0, name: 'Paid', field_names: ['Paid'] },
    { level: 1, name: 'City', field_names: ['City'] },
  ];
  // In group order, this page holds trips 5 and 2. The unpaid total still counts trips 1 and 3
  // from the page before: 90 + 600 + 30 minutes make 12:00.
  const asked = { fields: ['Id', 'Time'], groups, page: { number: 1, size: 2 } };
  const [unpaid, paid, ...others] = execute(asked).body?.groups ?? [];
  expect(others).toEqual([]);
  expect(unpaid?.header.group_by.values).toEqual([{ column_name: 'Paid', value: 'No' }]);
  expect(unpaid?.footer?.totals).toEqual([{ column_name: 'Time', value: '12:00' }]);
  expect(unpaid?.groups?.map(({ rows }) => rows?.map(({ row_id }) => row_id))).toEqual([[5]]);
  expect(paid?.groups?.map(({ rows }) => rows?.map(({ row_id }) => row_id))).toEqual([[2]]);
});

test('groups of one name below different groups have totals of their own', () => {
  const groups = [
    { level: 0, name: 'Paid', field_names: ['Paid'] },
    { level: 1, name: 'Time', field_names: ['Time'] },
  ];
  // Trips 1 and 4 both take 1:30, but one is unpaid and the other paid. Inner groups told apart by
  // their value alone would run together to 3:00.
  const asked = { fields: ['Id', 'Time'], groups, filters: [filter('Time', '=', '1:30')] };
  const inner = execute(asked).body?.groups?.flatMap((group) => group.groups ?? []);
  const read = inner?.map(({ rows, footer }) => [rows?.[0]?.row_id, footer?.totals?.[0]?.value]);
  expect(read).toEqual([
    [1, '1:30'],
    [4, '1:30'],
  ]);
});

test('columns are written as people have chosen, and as their country does', () => {
  const formats = [{ field_name: 'Time', format: { format_string: 'h:mm', label: 'Hours' } }];
  const asked = { fields: ['City', 'Day', 'Price', 'Time'], formats, page: { number: 0, size: 1 } };
  const german: ReportRun = { ...run, locale: 'de-DE' };
  const { header, body } = execute(asked, german);
  expect(header?.columns?.at(-1)?.label).toBe('Hours');
  // The space before the dollar sign is a no-break space, so a plain one would not match.
  expect(body?.rows?.[0]?.values).toEqual(['Århus', '05.01.2027', '10,00\u00a0$', '1:30']);
  // Without a chosen format, this locale writes 90 minutes as decimal hours, whereas en-US gives
  // 1:30 in the tests above.
  const plain = execute({ ...asked, formats: [] }, { ...run, locale: 'da-DK' });
  expect(plain.body?.rows?.[0]?.values?.at(-1)).toBe('1,50');
});
