/*
 * Checks how the service's columns become the table's columns: merging of repeats, formats and
 * widths, alignment, visibility, grouping and the choice of filterable fields. Most tests build
 * raw columns with `column`, send them through the real transformation and pass the result on to
 * the helpers, so a change in the transformation can fail tests of alignment or grouping too.
 * `Config` is shared by the tests, which is why visibility depends on the reset after each one.
 */
import { Config } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import type { ServerDataType } from '../../../services/reports/reportTypes';
import type { ReportColumnFormat, ServerColumn } from '../../../services/reports/reportViewRecords';
import { columnAlignment } from './columnAlignment';
import { isVisibleColumn } from './columnVisibility';
import { flattenRepeatableColumns, hasRepeatableColumns } from './repeatableColumnsUtils';
import {
  transformColumns,
  transformColumnsToUiFormat,
  transformSingleColumnToUiFormat,
} from './reportColumnsTransform';
import {
  getColumnLabel,
  getGroupControlColumns,
  getGroupLabel,
  isVisibleColumnLimitExceeded,
  splitVisibleAndGroupedColumns,
} from './reportColumnUtils';

// Visibility reads `isBlendedUX`, so a value left by one test would change which control columns
// the next one sees. Restoring the mocks also gives `console.warn` back.
afterEach(() => {
  Config.set({ isBlendedUX: undefined });
  vi.restoreAllMocks();
});

/**
 * `more` is spread last, so a test can replace even the default label and type.
 */
const column = (name: string, more: Partial<ServerColumn> = {}): ServerColumn => ({
  name,
  label: name,
  data_type: 'string',
  ...more,
});
/**
 * Three columns that share one name and differ by `index`, as the service sends a column that
 * repeats. The format labels "0.", "1." and "2." show that each part keeps its own format.
 */
const HOURS = ['Week 1', 'Week 2', 'Week 3'].map((label, index) =>
  column('Hours', { label, index, data_type: 'double', format: { label: `${index}.` } }),
);

test('a column that repeats becomes one, with its parts in their place', () => {
  const columns = transformColumnsToUiFormat([column('A'), ...HOURS, column('B')]);
  expect(columns.map(({ name, label }) => [name, label])).toEqual([
    ['A', 'A'],
    ['Hours', 'Week 1'],
    ['B', 'B'],
  ]);
  // The merged column keeps the first part's label, "Week 1", and holds all three parts, the first
  // included.
  expect(hasRepeatableColumns(columns)).toBe(true);
  const parts = columns[1]?.repeatableColumns ?? [];
  expect(parts).toMatchObject(
    HOURS.map(({ label, index, format }) => ({
      name: `Hours_${index}`,
      parentName: 'Hours',
      label,
      index,
      format,
      data_type: 'STRING',
      server_data_type: 'double',
      alignment: 'right',
    })),
  );
  const flat = flattenRepeatableColumns({ columns });
  // Flattening puts the parts where the merged column stood, between A and B, under names made of
  // the shared name and the index.
  expect(flat.map(({ name }) => name)).toEqual(['A', 'Hours_0', 'Hours_1', 'Hours_2', 'B']);
  // Transforming the columns a second time loses nothing.
  const again = transformColumnsToUiFormat(
    columns.map((read) => ({ ...read, data_type: read.server_data_type })),
  );
  // The first pass replaced `data_type` with STRING. The real type has to be put back before the
  // second pass, which would otherwise store STRING as `server_data_type`. The parts need no such
  // step, since their `server_data_type` is carried over unchanged.
  expect(again).toEqual(columns);
});

// Numeric widths are held between 125 and 700: 900 becomes 700 and '60' becomes the number 125,
// while '300' is in range and stays a text. 'wide' is NaN as a number, so neither comparison holds
// and it is kept. Control columns get '40' whatever their format says, and unknown keys such as
// `later` pass through.
test.each<[ReportColumnFormat | undefined, boolean, ReportColumnFormat]>([
  [undefined, false, { padding: ' ', export: true }],
  [{ export: false, later: { a: 1 } }, false, { padding: ' ', export: false, later: { a: 1 } }],
  [{ width: 900 }, false, { padding: ' ', export: true, width: 700 }],
  [{ width: '60' }, false, { padding: ' ', export: true, width: 125 }],
  [{ width: '300' }, false, { padding: ' ', export: true, width: '300' }],
  [{ width: 'wide' }, false, { padding: ' ', export: true, width: 'wide' }],
  [{ width: '', label: '' }, false, { padding: ' ', export: true }],
  [{ width: 900 }, true, { padding: ' ', export: true, width: '40' }],
  [undefined, true, { padding: ' ', export: true, width: '40' }],
])('the format %j (control: %s) is read as %j', (format, control, expected) => {
  expect(transformSingleColumnToUiFormat(column('A', { format, control })).format).toEqual(
    expected,
  );
});

test('columns stand as their data asks, unless somebody has chosen', () => {
  // Keeps the expected warning out of the test output and records it for the checks below.
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const align = (data_type: ServerDataType, format?: ReportColumnFormat, alignment?: string) =>
    columnAlignment(transformSingleColumnToUiFormat(column('A', { data_type, format, alignment })));
  expect([align('boolean'), align('time(ms)'), align('Id')]).toEqual(['center', 'right', 'left']);
  // The type of a custom column decides before the server's type, and a chosen alignment is read
  // without regard to case. With 'none' in the format, the column's own alignment counts.
  expect(align('char', { custom_column: { data_type: 'zmoney' } })).toBe('right');
  expect(align('char', { alignment: 'Center' })).toBe('center');
  expect(align('int', { alignment: 'none' }, 'center')).toBe('center');
  // Has to stay before the 'Date' case, which is the one that warns. It proves that the types
  // above are all known.
  expect(warn).not.toHaveBeenCalled();
  expect(align('Date')).toBe('left');
  expect(warn).toHaveBeenCalledWith(
    expect.stringMatching(/^Unable to find column alignment for next server data type: Date/),
  );
});

test('control columns show where they are supported', () => {
  // A function, because visibility has to be worked out again after `Config` changes.
  const see = () =>
    [undefined, ['BLENDED'], ['SPA']].map((control_support) =>
      isVisibleColumn({ control: true, control_support }),
    );
  // Without `isBlendedUX` only 'SPA' support shows a control column, and with it only 'BLENDED'
  // does. A control column that names no support is hidden both times.
  expect(see()).toEqual([false, false, true]);
  Config.set({ isBlendedUX: true });
  expect(see()).toEqual([false, true, false]);
  expect(isVisibleColumn({ control: false })).toBe(true);
});

test('grouped columns leave the table, and a limit counts those that stay', () => {
  // 'Open' is a visible control column of the group, while 'Old' names no supported interface and
  // is therefore marked invisible.
  const columns = transformColumnsToUiFormat([
    column('Person', { group_name: 'who', label: 'Per-\r\n  son' }),
    column('Open', { group_name: 'who', control: true, control_support: ['SPA'] }),
    column('Old', { control: true }),
    ...HOURS,
  ]);
  const groups = [{ level: 0, name: 'who', label: 'Who', field_names: ['Person'] }];
  const { visibleColumns, groupedColumns } = splitVisibleAndGroupedColumns(columns, groups);
  expect(groupedColumns.map(getColumnLabel)).toEqual(['Per- son']);
  // Splitting removes the grouped column and flattens the repeating one, but it doesn't look at
  // `isVisible`, so 'Old' is still listed.
  expect(visibleColumns.map(({ name }) => name)).toEqual([
    'Open',
    'Old',
    'Hours_0',
    'Hours_1',
    'Hours_2',
  ]);
  // Four columns count: 'Open' and the three parts of 'Hours'. A limit of 3 is thus exceeded and 4
  // is just enough. A limit that is missing or 0 never counts as exceeded.
  const limits = [undefined, 0, 3, 4];
  expect(limits.map((limit) => isVisibleColumnLimitExceeded(columns, groups, limit))).toEqual([
    false,
    false,
    true,
    false,
  ]);
  // Both conditions must hold: 'Person' has the group's name but is no control column, and 'Old'
  // is one without a group.
  expect(getGroupControlColumns({ columns, groupName: 'who' })).toEqual([columns[1]]);

  const label = (more: object) =>
    getGroupLabel({ columns, group: { level: 0, name: 'who', ...more } });
  // A group by a single field takes that column's label, even if it has its own. With two fields
  // the group's label is used, and its name is the last resort.
  expect(label({ label: 'Who', field_names: ['Person'] })).toBe('Per- son');
  expect(label({ label: 'Who', field_names: ['Person', 'Open'] })).toBe('Who');
  expect([label({ name: 'gone', label: 'Gone' }), label({ name: 'gone' })]).toEqual([
    'Gone',
    'gone',
  ]);
});

test('conditions look in what can be filtered', () => {
  const operators = [{ name: '=', description: 'equals' }];
  // B isn't marked as filterable, so it is missing from the result.
  const fields = { A: column('A', { filterable: true, filter: { operators } }), B: column('B') };
  expect(transformColumns(fields)).toEqual([
    {
      name: 'A',
      label: 'A',
      availableOperators: operators,
      dataType: 'STRING',
      serverDataType: 'string',
    },
  ]);
});
