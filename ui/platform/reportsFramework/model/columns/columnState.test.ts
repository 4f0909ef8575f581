/*
 * Tests column formats, pinning, the choice of columns and updates from a response by calling the
 * model functions directly on plain data. `server` builds a column as the service sends it, and
 * `read` converts it to the form that the model works with. The pinning test feeds each result
 * into the next step. Several checks use `toBe`, because unchanged columns must stay the same
 * objects.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { isDefined } from '../../../runtime/objects/objectUtils';
import type { ReportColumnFormat, ServerColumn } from '../../../services/reports/reportViewRecords';
import type { ReportColumn } from '../reportRecords';
import { areEqualFormats, type FormatAttribute, updateColumnFormat } from './columnFormats';
import { freezeColumns, unfreezeColumns } from './columnFreeze';
import { updateColumns } from './executedColumns';
import { transformColumnsToUiFormat } from './reportColumnsTransform';
import { mapFieldNamesToColumns } from './selectedColumns';

// Undoes the spy on `User.isToggleEnabled`; otherwise the toggles would stay on for tests that run
// afterwards.
afterEach(() => vi.restoreAllMocks());

const server = (name: string, more: Partial<ServerColumn> = {}): ServerColumn => ({
  name,
  label: name,
  data_type: 'string',
  ...more,
});
const read = (...columns: ServerColumn[]) => transformColumnsToUiFormat(columns);
const left = (order: number) => ({ freeze: { side: 'LEFT' as const, order } });

const OLD: ReportColumnFormat = { alignment: 'left', label: 'Who', width: 200, padding: ' ' };

// The padding behaves differently from the rest: it disappears in the first case because
// `newFormat` lacks it, but survives in the last, where `formatAttrs` allows only `width`. There
// the width is rounded up from 150.2 to 151, and the label X is ignored.
test.each<[string, ReportColumnFormat, FormatAttribute[] | undefined, ReportColumnFormat]>([
  [
    'what isn’t mentioned stays, except the padding',
    { export: false },
    undefined,
    { alignment: 'left', label: 'Who', width: 200, export: false },
  ],
  [
    'blanks take back',
    { label: ' ', alignment: 'none', padding: ' ' },
    undefined,
    { width: 200, padding: ' ' },
  ],
  ['only what may change does', { width: 150.2, label: 'X' }, ['width'], { ...OLD, width: 151 }],
])('formats: %s', (_, newFormat, formatAttrs, expected) => {
  expect(updateColumnFormat({ existingFormat: OLD, newFormat, formatAttrs })).toEqual(expected);
});

// A difference in width doesn't count between two filled formats, yet `{ width: 5 }` differs from
// a missing format, because an empty format equals only another empty one. Of a pin only the side
// counts, so orders 0 and 1 are equal.
test.each<[ReportColumnFormat | undefined, ReportColumnFormat | undefined, boolean]>([
  [undefined, {}, true],
  [undefined, { width: 5 }, false],
  [{ label: 'A', width: 5, padding: ' ' }, { label: 'A' }, true],
  [{ label: 'A' }, { label: 'B' }, false],
  [
    { custom_column: { data_type: 'char' } },
    { custom_column: { data_type: 'char', do_sum: false } },
    true,
  ],
  [left(0), left(1), true],
  [left(1), { freeze: null }, false],
])('%j and %j look the same: %s', (a, b, expected) => {
  expect(areEqualFormats(a, b)).toBe(expected);
});

test('pinned columns stand at the left, in the order in which they were pinned', () => {
  const pin = (names: string[], columns: ReportColumn[], fields: string[], isPinned = true) => {
    const change = isPinned ? freezeColumns : unfreezeColumns;
    const chosen = columns.filter(({ name }) => names.includes(name));
    const { newFields, fieldsFormatsMap } = change(chosen, columns, fields);
    const next = mapFieldNamesToColumns({ columns, fieldNames: newFields, fieldsFormatsMap });
    const orders = next.map(({ format }) => format?.freeze?.order);
    return { newFields, next, orders };
  };
  // The report no longer has the column `Gone`.
  const one = pin(['C'], read(server('A'), server('B'), server('C')), ['A', 'Gone', 'B', 'C']);
  expect(one.newFields).toEqual(['C', 'A', 'Gone', 'B']);
  const two = pin(['B'], one.next, one.newFields);
  expect(two.newFields).toEqual(['C', 'B', 'A', 'Gone']);
  // Three orders for four fields: `Gone` keeps its place in `newFields`, but has no column that
  // could carry a format.
  expect(two.orders).toEqual([1, 2, undefined]);
  // Releasing C from C, B, A, Gone puts it right after B, which is still pinned and keeps its
  // order 2: the numbers aren't closed up.
  const free = pin(['C'], two.next, two.newFields, false);
  expect(free.newFields).toEqual(['B', 'C', 'A', 'Gone']);
  expect(free.orders).toEqual([2, undefined, undefined]);
  expect(pin(['B'], free.next, free.newFields, false).newFields[0]).toBe('B');
});

test('a new choice of columns keeps those that are there, and reads the others', () => {
  const columns = read(
    server('A'),
    server('CustomColumn0', {
      format: { custom_column: { data_type: 'char' } },
    }),
  );
  const template = server('', { data_type: 'double', filterable: true });
  // A function, so that the same choice can run again once the toggles are mocked.
  const select = () =>
    mapFieldNamesToColumns({
      columns,
      customColumnsSettings: {
        maxCustomColumnsPerReport: 2,
        maxAdvancedCustomColumnsPerReport: 2,
        maxAdvancedCustomColumnExpressionLength: 9,
      },
      fieldNames: ['New', 'Gone', 'CustomColumn2', 'A', 'CustomColumn0'],
      fieldsFormatsMap: {
        CustomColumn0: { name: 'CustomColumn0', format: columns[1]?.format },
        CustomColumn2: {
          name: 'CustomColumn2',
          format: { custom_column: { data_type: 'double' } },
        },
      },
      available: {
        fields: { New: server('New', { format: left(1) }) },
        templateFields: [template],
      },
    });
  const [added, custom, ...kept] = select();
  expect(added).toMatchObject({ name: 'New', data_type: 'STRING', format: left(1) });
  // The number 2 isn't below the limit of 2 for basic columns, so the column is advanced and
  // copies the `double` template: hence `filterable` and the right alignment of numbers. Labels
  // count from 1, so 2 becomes 3.
  expect(custom).toMatchObject({ label: 'Custom column 3', filterable: true, alignment: 'right' });
  expect(kept[0]).toBe(columns[0]);
  expect(kept[1]).toBe(columns[1]);
  vi.spyOn(User, 'isToggleEnabled').mockReturnValue(true);
  expect(select()[0]?.format).not.toHaveProperty('freeze');
});

test('an answer tells how columns are called, and of the parts of those that repeat', () => {
  const part = (index: number, label: string) => server('Hours', { index, label });
  const columns = read(
    server('Name', { format: { label: 'Who' } }),
    { ...part(0, 'Week 1'), format: { label: 'First' } },
    server('Same'),
  );
  const answer = [server('Name', { label: 'Who' }), part(0, 'Week 5'), part(1, 'Week 6')];
  const updated = updateColumns(columns, answer);
  // The response's "Who" equals the user's label for `Name`, so the report's own label stays.
  // "Week 5" matches neither label of `Hours` and replaces "Week 1".
  expect(updated.map(({ label }) => label)).toEqual(['Name', 'Week 5', 'Same']);
  expect(updated[1]?.repeatableColumns).toMatchObject([
    { name: 'Hours_0', parentName: 'Hours', label: 'Week 5', format: { label: 'First' } },
    { name: 'Hours_1', parentName: 'Hours', label: 'Week 6', format: { export: true } },
  ]);
  // A part that the response adds doesn't inherit the user's label "First" from part 0, or both
  // would be called the same.
  expect(updated[1]?.repeatableColumns?.[1]?.format).not.toHaveProperty('label');
  expect(updated[2]).toBe(columns[2]);
  // The same response again preserves the list, so the table isn't rendered again.
  expect(updateColumns(updated, answer)).toBe(updated);
  // The service sends the user's label "First". It must not replace the report's own label "Week 5".
  const renamed = [answer[0], part(0, 'First'), part(1, 'Week 6')].filter(isDefined);
  expect(updateColumns(updated, renamed)[1]?.repeatableColumns?.[0]?.label).toBe('Week 5');
});
