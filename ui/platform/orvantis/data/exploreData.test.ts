/*
 * Checks how a report's settings and pages of rows become fields and columns, with faked responses
 * from the service. The tests share `SETTINGS`, and `load` runs the loader with it; a test that
 * needs other columns calls the loader directly. Whatever loads must call `fakeService` first, and
 * the list that it returns then shows which requests were made.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import type { ServerColumn } from '../../services/reports/reportViewRecords';
import { ExploreDataLoader, type ExploreLoadOptions } from './ExploreDataLoader';
import { buildFieldMapping } from './reportDataTransform';

afterEach(() => vi.restoreAllMocks());

/**
 * `further` is spread last, so it replaces defaults, even with `undefined`, as for Buttons.
 */
const createColumn = (name: string, type: string, further?: Partial<ServerColumn>) =>
  ({
    name,
    data_type: 'varchar',
    label: name,
    insight_explorer_metadata: { type, aggregations: ['sum'] },
    ...further,
  }) as ServerColumn;

/**
 * The two Pay columns differ by index, which keeps them apart as `{Pay###2}` and `{Pay###3}`.
 * Buttons has no metadata and so gets no field. Gone is missing from `header` below, so it's a
 * field without a position.
 */
const COLUMNS = [
  createColumn('Day', 'date string', { label: 'Day\n  of work' }),
  createColumn('Pay', 'money', { index: 2, format: { currency_code: 'EUR', label: 'Pay 2' } }),
  createColumn('Pay', 'money', { index: 3 }),
  createColumn('Gone', 'string'),
  createColumn('Buttons', 'string', { insight_explorer_metadata: undefined }),
];

const SETTINGS = {
  id: 5,
  name: 'Mine',
  report: { id: 'HOURS', columns: COLUMNS },
  settings: { fields: ['Day', 'Pay'], groups: [{ level: 0, name: 'Day' }] },
};

const load = (options: ExploreLoadOptions) =>
  ExploreDataLoader.loadAndTransformDataForReportBySettings('HOURS', SETTINGS, options);

test('fields are the columns that can be explored, each date with its parts behind it', () => {
  const mapping = buildFieldMapping(COLUMNS);
  expect(Object.keys(mapping)).toEqual(['Day', 'DaySplit', '{Pay###2}', '{Pay###3}', 'Gone']);
  expect(mapping.Day?.caption).toBe('Day of work');
  expect(mapping.DaySplit).toMatchObject({ dataColumnName: 'Day', type: 'date' });
  expect(mapping['{Pay###2}']).toMatchObject({
    caption: 'Pay 2',
    index: 2,
    dataColumnName: 'Pay',
    customColumnFormat: { currencyCode: 'EUR' },
  });
});

/** The responses with rows have the columns in another order than the report's settings. */
const header = {
  columns: [
    { name: 'Pay', index: 3 },
    { name: 'Pay', index: 2 },
    { name: 'Day', index: null },
  ],
};
const toPage = (rows: unknown[][], is_last_page: boolean, total_rows = 3) => ({
  header,
  body: { rows: rows.map((values) => ({ values })) },
  meta: { is_last_page, total_rows },
});
/**
 * Values follow `header`: in the first row, 30 belongs to `{Pay###3}` and 20 to `{Pay###2}`.
 */
const PAGES = [
  toPage(
    [
      [30, 20, '2027-03-01'],
      [0, '-', 'N/A'],
    ],
    false,
  ),
  toPage([[31, 21, '2027-03-01']], true),
];

test('pages become columns one after another', async () => {
  let next = 0;
  const requests = fakeService(() => Response.json(PAGES[next++]));
  const onProgress = vi.fn();
  const { data, totalRows } = await load({ useChunking: true, chunkSize: 2, onProgress });
  // Stops at `rowCount`, since `codes` is allocated longer than the rows that fill it.
  const read = (name: string) => {
    const column = data.getColumn(name);
    return Array.from(
      { length: data.rowCount },
      (_, row) => column?.members[column.codes[row] ?? -1],
    );
  };
  expect(read('{Pay###2}')).toEqual([20, null, 21]);
  expect(read('{Pay###3}')).toEqual([30, 0, 31]);
  expect(read('Day')).toEqual(['2027-03-01', null, '2027-03-01']);
  // Derived from the members of Day when requested: characters 5 to 7 of "2027-03-01" give 3.
  expect(read('DaySplit.Month')).toEqual([3, null, 3]);
  // A field without a position still gets a null per row, which keeps all columns equally long.
  expect(read('Gone')).toEqual([null, null, null]);
  expect(totalRows).toBe(3);
  // The first page has 2 rows, but its `total_rows` already says 3.
  expect(onProgress.mock.calls).toEqual([
    [2, 3],
    [3, 3],
  ]);
  // `groups` is null although `SETTINGS` has one, because the explorer groups the rows itself.
  expect(await requests[0]?.json()).toMatchObject({
    id: 5,
    fields: ['Day', 'Pay'],
    groups: null,
    page: { number: 0, size: 2 },
  });
});

test('without pages all rows are asked for, and it is told when more are missing', async () => {
  const requests = fakeService(() => Response.json(toPage([[1, 2, '2027-03-01']], true, 70_000)));
  const { data, totalRows } = await load({ useChunking: false });
  expect([data.rowCount, totalRows]).toEqual([1, 70_000]);
  expect(requests).toHaveLength(1);
  const asked = await requests[0]?.json();
  expect(asked?.page.size).toBeGreaterThan(1_000_000);
});

test('odd columns and rows take no others along, and an answer without rows isn’t an empty report', async () => {
  const header = { columns: [null, { name: 'Name' }] };
  // The null column still occupies position 0, so Name is read from position 1. Only one of the
  // three rows has values, yet all three count in `totalRows`.
  fakeService(() =>
    Response.json({ header, body: { rows: [null, { values: ['x', 'Ann'] }, {}] } }),
  );
  const columns = [null, createColumn('Name', 'string')] as ServerColumn[];
  const settings = { ...SETTINGS, report: { id: 'PEOPLE', columns } };
  const { data, totalRows } = await ExploreDataLoader.loadAndTransformDataForReportBySettings(
    'PEOPLE',
    settings,
  );
  expect(data.getColumn('Name')?.members).toEqual(['Ann']);
  expect([data.rowCount, totalRows]).toEqual([1, 3]);
  fakeService(() => Response.json({}));
  await expect(load({})).rejects.toThrow('without the rows');
});

test('a report that fails gives its reasons; one that nobody waits for is asked no more', async () => {
  // Messages are checked before the missing header and body, so the report's own reasons surface.
  fakeService(() => Response.json({ messages: [{ text: 'Choose a period.' }] }));
  await expect(load({ useChunking: true })).rejects.toMatchObject({
    errors: [{ message: 'Choose a period.' }],
  });
  const left = new AbortController();
  // Aborts while the first page is being answered. That page isn't the last, so only the loader's
  // check of the signal prevents a second request.
  const requests = fakeService(() => {
    left.abort();
    return Response.json(PAGES[0]);
  });
  await expect(load({ useChunking: true, signal: left.signal })).rejects.toBeTruthy();
  expect(requests).toHaveLength(1);
});
