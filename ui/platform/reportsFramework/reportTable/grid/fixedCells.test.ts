/*
 * Tests which columns stay fixed at the left, where their cells stand, and which column is kept in
 * sight beside groups. Columns are built from short texts with one character for each column, and
 * a toggle switches between the older and the newer rules. The index from
 * `findLastFixedLeftColumn` is also fed into `listColumnShapes`, so the two are checked together.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test } from 'vitest';
import type { ReportState } from '../../model/ReportState';
import type { ReportColumn } from '../../model/reportRecords';
import { listShownColumns } from '../tableColumns';
import { findLastFixedLeftColumn, getFixedCellPosition } from './fixedCells';
import { listColumnShapes } from './listColumnShapes';

const setToggles = (...toggles: string[]) => User.set({ company: { ...User.company, toggles } });
// Toggles live in the shared `User`, so they are emptied after each case, or the next one would
// start with the newer rules.
afterEach(() => setToggles());

/** "P" is pinned by the user, "F" by the report, "f" by the user in the older format, "." isn't pinned. */
const toColumns = (kinds: string) =>
  [...kinds].map(
    (kind, index) =>
      ({
        name: `${index}`,
        isFixed: kind === 'F',
        ...(kind === 'P' && { format: { freeze: { side: 'LEFT', order: 1 } } }),
        ...(kind === 'f' && { frozen_side: 'LEFT' }),
      }) as unknown as ReportColumn,
  );

// With "PP.", the last pinned index 1 is below the last column's index 2, so 1 is returned. With
// "PPP", it is 2 itself, so no column is fixed. Groups add one in front: "P.." gives 0 + 1 = 1,
// and "PPP" gives 0, the groups' column alone. Under the older rules, groups always give
// undefined.
test.each([
  // columns ("." isn't pinned), has groups, is the modern look on, index of the last fixed column
  ['...', false, true, undefined],
  ['P..', false, true, 0],
  ['PP.', false, true, 1],
  ['F..', false, true, 0],
  ['PPP', false, true, undefined],
  ['...', true, true, 0],
  ['P..', true, true, 1],
  ['PPP', true, true, 0],
  ['f..', false, true, undefined],
  ['f..', false, false, 0],
  ['F..', true, false, undefined],
])('of "%s" (groups: %s, newer: %s), %s is the last fixed', (kinds, hasGroups, isNew, expected) => {
  if (isNew) setToggles('REPORTS_UI_MODERNIZATION_R102');
  expect(findLastFixedLeftColumn({ visibleColumns: toColumns(kinds), hasGroups })).toBe(expected);
});

test('a fixed cell knows its place behind boxes and groups, and no column sticks if all are pinned', () => {
  setToggles('REPORTS_UI_MODERNIZATION_R102');
  // The position counts both cells in front: 0 + 1 + 1 = 2. The index of the last fixed column
  // counts the groups but not the checkboxes, so it is 0 + 1 = 1.
  const cell = { index: 0, hasRowSelectionColumn: true, hasGroups: true, isFixedLeft: true };
  expect(getFixedCellPosition({ ...cell, lastFixedLeftColumnIndex: 1 })).toEqual({
    isLastFixedLeft: true,
    fixedPosition: 2,
  });
  const listFrozen = (kinds: string, hasGroups = false) => {
    const columns = { visibleColumns: toColumns(kinds), hasGroups };
    const lastFixedLeftColumnIndex = findLastFixedLeftColumn(columns);
    return listColumnShapes({
      ...columns,
      lastFixedLeftColumnIndex,
      isGroupColumnFixed: true,
      isCompactView: false,
    }).map(({ frozen }) => frozen);
  };
  // The lists are longer than the columns: each ends with a cell fixed at the right, and groups
  // add one at the start.
  expect(listFrozen('P.')).toEqual(['left', undefined, 'right']);
  expect(listFrozen('PP')).toEqual([undefined, undefined, 'right']);
  expect(listFrozen('P.', true)).toEqual(['left', 'left', undefined, 'right']);
  expect(listFrozen('PP', true)).toEqual(['left', undefined, undefined, 'right']);
});

test('the first column beside the groups stays in sight', () => {
  const columns = toColumns('...').map((column) => ({ ...column, isVisible: true }));
  const __metadata = { hasRowSelectionColumn: false, checkboxColumnsNames: [] as string[] };
  const listKept = (names: string[]) => {
    const groups = names.map((name, level) => ({ level, name, label: name, field_names: [name] }));
    const state = { columns, groups, __metadata } as unknown as ReportState;
    return listShownColumns(state, false).map(({ isFixed }) => isFixed);
  };
  // Without the toggle, no column is fixed on its own account.
  expect(listKept(['0'])).toEqual([false, false, false]);
  setToggles('REPORTS_UI_MODERNIZATION_R102');
  expect(listKept([])).toEqual([true, false, false]);
  // Column "0" is grouped, so the next one is fixed in its place; grouping by "1" leaves column
  // "0" as the first.
  expect(listKept(['0'])).toEqual([false, true, false]);
  expect(listKept(['1'])).toEqual([true, false, false]);
});
