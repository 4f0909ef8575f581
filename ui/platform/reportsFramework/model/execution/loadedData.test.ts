/*
 * Runs sample service responses through `loadedData` and checks the rows, selection parameters,
 * group structure, totals and paging that come out. Most tests go through `load`, which adds a
 * shared header and throws when nothing could be read, so they can use the result without guards.
 * The tests that expect `undefined`, or that pass a requested page size, call `loadedData`
 * directly. Console spies are restored after each test, so a silenced log doesn't leak into the
 * next one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type {
  ReportExecutionResponse,
  ReportServerGroup,
  ReportServerRow,
} from '../../../services/reports/reportExecutionRecords';
import type { RowSelectionSettings } from '../reportRecords';
import { loadedData } from './loadedData';

afterEach(() => vi.restoreAllMocks());

/**
 * The second column has an `index`, so its cells are stored under `Hours_0`, while those of the
 * first stay under plain `Name`. The line break in the first label is there to be normalized.
 */
const HEADER = {
  columns: [
    { name: 'Name', label: 'Full\n name', data_type: 'string' as const },
    { name: 'Hours', index: 0, data_type: 'double' as const },
  ],
};
const MANY = { mode: 'MULTI_SELECT' as const };

function load(response: ReportExecutionResponse, rowSelectionSettings?: RowSelectionSettings) {
  // The response is spread after the default header, so a test could bring its own header.
  const answer = {
    response: { header: HEADER, ...response },
    allColumns: [],
    rowSelectionSettings,
  };
  const result = loadedData(answer);
  // `loadedData` only logs a conversion error. Throwing here makes such a failure stop the test at
  // once, not in some later expectation.
  if (!result) throw new Error('The answer could not be read.');
  return result;
}

const box = (properties: object) => ({ type: 'checkbox', properties: { ...properties } });
const row = (...values: ReportServerRow['values']): ReportServerRow => ({ values });

test('rows have their cells by column, and what the table needs to know', () => {
  const link = { type: 'link', properties: { label: 'Ann' } };
  // Actions carry converters of their own. Their type must turn up in the metadata next to the
  // types of the cells.
  const actions = [{ converters: [{ type: 'menu' }] }];
  const { data, newColumns, __metadata } = load({
    body: { rows: [{ ...row(link, '8.5'), actions, row_desc: 'Ann', style: 'bold' }, row('Bob')] },
  });
  expect(newColumns[0]?.label).toBe('Full name');
  // The second row has one cell for two columns, so it gets no `Hours_0`. `toEqual` treats a
  // property that is `undefined` like one that is absent, so this doesn't tell the two apart.
  expect(data).toEqual([
    {
      Name: link,
      Hours_0: '8.5',
      rowKey: 0,
      rowDescription: 'Ann',
      __rowStyle: 'bold',
      rowActions: actions,
    },
    { Name: 'Bob', rowKey: 1 },
  ]);
  // The order of `cellConvertersTypes` counts in this comparison: the type from the row's actions
  // comes before the type from its cells.
  expect(__metadata).toEqual({
    checkboxColumnsNames: [],
    hasRowSelectionColumn: false,
    cellConvertersTypes: ['menu', 'link'],
  });
});

const BY_KEY = { ...MANY, isRowKeyBasedRowSelection: true };
/**
 * With `rowKeyCompatibility` enabled, the key is read from the `value` of the row's box, although
 * the selection is still based on row keys.
 */
const BY_BOX = { ...BY_KEY, rowKeyCompatibility: { isEnabled: true } };
const ANN = { ...row('Ann'), row_id: '17', row_desc: 'Ann' };

// Each case lists its title, the settings, the single row of the response and the expected
// `rowSelectionKeyValue`. One box gives a single record, several give a list. In the last case the
// name comes from `row_desc`, the box's own properties are laid over it, and the text "5" is then
// turned into the number 5.
test.each<[string, RowSelectionSettings, ReportServerRow, unknown]>([
  ['its key as a text', BY_KEY, ANN, { value: '17', name: 'Ann' }],
  ['its key as a number', { ...BY_KEY, rowKeyType: 'number' }, ANN, { value: 17, name: 'Ann' }],
  [
    'a key that only looks like a number',
    { ...BY_KEY, rowKeyType: 'number' },
    { ...ANN, row_id: '007' },
    { value: '007', name: 'Ann' },
  ],
  ['its box', MANY, row(box({ id: 4 })), { id: 4 }],
  ['its boxes', MANY, row(box({ id: 4 }), box({ id: 5 })), [{ id: 4 }, { id: 5 }]],
  [
    'the key of its box',
    { ...BY_BOX, rowKeyType: 'number' },
    { ...row(box({ value: '5', more: 1 })), row_desc: 'Bob' },
    { value: 5, name: 'Bob', more: 1 },
  ],
])('a row is chosen by %s', (_, settings, chosen, key) => {
  const { data, __metadata } = load({ body: { rows: [chosen] } }, settings);
  const params = { isRowSelectionEnabled: true, rowSelectionKeyValue: key };
  expect(data[0]?.__rowSelectionParams).toEqual(params);
  expect(__metadata.hasRowSelectionColumn).toBe(true);
});

test('some rows can’t be chosen', () => {
  // A disabled box is filtered out, which leaves no open box. The row still gets parameters, but
  // they say that selection is off and hold no key.
  const closed = row(box({ id: 4, disabled: true }));
  const choose = (settings: RowSelectionSettings, chosen: ReportServerRow) =>
    load({ body: { rows: [chosen] } }, settings).data[0]?.__rowSelectionParams;
  expect(choose(MANY, closed)).toEqual({ isRowSelectionEnabled: false });
  // In this mode a box without a `value` counts as closed, because there would be no key to select
  // the row by.
  expect(choose(BY_BOX, row(box({})))).toEqual({ isRowSelectionEnabled: false });
  // Without a `row_id` there are no parameters at all, unlike the two cases above, where a closed
  // box yields disabled ones.
  expect(choose(BY_KEY, row('Bob'))).toBeUndefined();
});

/**
 * `header` comes after `more`, so a test can replace the level or add rows, inner groups and a
 * footer, but can't change the header.
 */
const group = (level: number, value: string, more: Partial<ReportServerGroup>) => ({
  level,
  collapsed: false,
  ...more,
  header: { group_by: { name: 'Team', label: 'Team', values: [{ column_name: 'Name', value }] } },
});

test('groups stand above their rows, each with its totals', () => {
  // Only the first of these rows has a box. The expectations on selection below depend on this.
  const inner = group(1, 'North', { rows: [row(box({ id: 1 })), row('Bob')] });
  const totals = [{ column_name: 'Hours', index: 0, value: '9', avg: '4.5' }];
  const { data, paging } = load({
    body: {
      groups: [
        group(0, 'Sales', { groups: [inner], footer: { totals } }),
        group(0, 'Labs', { rows: [row('Cid')] }),
      ],
    },
    footer: { extra_page_total_types: [{ key: 'avg', label: 'Average' }] },
  });
  // Keys are handed out from top to bottom across all levels, group rows included: Sales 0, North
  // 1, its rows 2 and 3, Labs 4, and its row 5. `parentRowKey` is the key of the group directly
  // above, so outer groups have none.
  expect(data.map(({ rowKey, parentRowKey }) => [rowKey, parentRowKey])).toEqual([
    [0, undefined],
    [1, 0],
    [2, 1],
    [3, 1],
    [4, undefined],
    [5, 4],
  ]);
  // The box in row 2 makes its groups North and Sales selectable too. The row of Bob and the whole
  // Labs group contain no box, so they have no parameters.
  const selectable = data.map((one) => one.__rowSelectionParams?.isRowSelectionEnabled);
  expect(selectable).toEqual([true, true, true, undefined, undefined, undefined]);
  // The one totals cell has both `value` and `avg`, so its column gets two totals. The label
  // "Average" comes from the footer of the response, not from that of the group.
  expect(data[0]).toMatchObject({
    Name: 'Sales',
    _groupInfo: { level: 0, name: 'Team', label: 'Team', field_names: ['Name'] },
    totals: {
      Hours_0: [
        { totalsName: 'page_totals', label: 'Page total', value: '9' },
        { totalsName: 'avg', label: 'Average', value: '4.5' },
      ],
    },
  });
  // Group rows don't count: two rows in North and one in Labs make 3, although `data` has six
  // entries.
  expect(paging.rowsOnCurrentPageCount).toBe(3);
});

test('totals that say nothing have no row', () => {
  // A dash, with or without spaces around it, and an empty text count as no value, so both page
  // totals vanish.
  const total = (value: string, more = {}) => ({ column_name: 'Hours', index: 0, value, ...more });
  const { totals } = load({
    footer: {
      page_totals: [total(' - '), total('')],
      report_totals: [total('', { avg: '4' }), total('80')],
      extra_report_total_types: [{ key: 'avg', label: 'Average' }],
      report_totals_label: 'All weeks',
    },
  });
  // The first report cell has only an average, so that row is created first. The second cell then
  // adds the row of the usual total, which takes the given label.
  expect(totals.map(({ label, hasBoldValues }) => [label, hasBoldValues])).toEqual([
    ['Average', true],
    ['All weeks', true],
  ]);
  expect(totals[1]?.data).toEqual({
    Hours_0: { name: 'Hours_0', value: '80', isTotalImage: false },
  });
});

// Each case gives the expected page number, counted from 1, and the number of rows on the page. On
// the last page, 120 - 2 * 50 leaves 20. Without `total_rows`, the single received row is counted
// instead.
test.each([
  ['the last page', { current_page: 2, rows_on_page: 50, total_rows: 120 }, 3, 20],
  ['rows that nobody has counted', { current_page: 0, rows_on_page: 50 }, 1, 1],
  ['all rows at once', { total_rows: 1 }, 1, 1],
])('%s', (_, meta, pageNumber, rowsOnCurrentPageCount) => {
  const { paging } = load({ meta, body: { rows: [row('Ann')] } });
  const hasTotalData = 'total_rows' in meta;
  expect(paging).toMatchObject({ pageNumber, rowsOnCurrentPageCount, hasTotalData });
});

test('an answer without size or totals leaves the pages as long as they were', () => {
  // The parts are `null` here, not absent. The cast to `object` below gets them past the type
  // checker.
  const nothing = { meta: null, footer: { page_totals: null, extra_page_total_types: null } };
  const response = { header: HEADER, body: { rows: [row('Ann')] }, ...(nothing as object) };
  const { paging, totals } = loadedData({ response, allColumns: [], rowsOnPage: 20 }) ?? {};
  expect([paging?.rowsOnPage, totals]).toEqual([20, []]);
});

test('a report that failed says why, and one that can’t be read is no empty one', () => {
  const messages = [{ text: 'Choose a period.' }];
  // The messages win even though the response also has rows.
  expect(() => load({ messages, body: { rows: [row('Ann')] } })).toThrow(
    expect.objectContaining({ messages }),
  );
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // Three cells for two columns make the conversion fail, which has to be logged and must not end
  // in a table without rows.
  const response = { header: HEADER, body: { rows: [row('Ann', '1', 'too much')] } };
  expect(loadedData({ response, allColumns: [] })).toBeUndefined();
  expect(log).toHaveBeenCalledWith('ReportDataTransform', expect.any(Error));
  // Neither value has a header or a body, so both are turned down before any conversion starts.
  for (const odd of [[], {}]) expect(loadedData({ response: odd, allColumns: [] })).toBeUndefined();
});
