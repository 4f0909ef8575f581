/*
 * Checks by identity which cells `keepCells` takes over from a row's last version when one field
 * of the record changes. The rows are built with the table's own renderers.
 */
import { expect, test, vi } from 'vitest';
import { buildGridBodyRow } from './buildGridRows';
import { GridTable } from './GridTable';
import { keepCells } from './keepCells';

/**
 * Shared by all builds: a new array each time would make the select's cell count as changed.
 */
const options = [{ value: 1, label: 'One' }];
const columns = [
  { key: 'name', body: GridTable.createTextViewRenderer() },
  { key: 'amount', body: GridTable.createNumberInputRenderer() },
  { key: 'isTaxed', body: GridTable.createCheckBoxRenderer() },
  { key: 'code', body: GridTable.createSelectRenderer({ props: { getOptions: () => options } }) },
  { key: 'delete', body: GridTable.createActionButtonRenderer({ props: { icon: 'icon-delete' } }) },
];
const ROW = { id: 1, name: 'Bram', amount: 20, isTaxed: true, code: 1 };
/**
 * Each row gets another `onChange`, which must not prevent reuse.
 */
const build = (item: object, onChange = vi.fn()) =>
  buildGridBodyRow({ id: '1', columns, disabledColumns: [], item, isDisabled: false, onChange });

test('a change draws its own field, and what may have to do with the whole record', () => {
  const before = build(ROW);
  const after = keepCells(build({ ...ROW, amount: 21 }), before);
  // "amount" has a new value, and "delete" is a button rather than a field, so both cells are new.
  const kept = columns.filter(({ key }) => after.cells[key] === before.cells[key]);
  expect(kept.map(({ key }) => key)).toEqual(['name', 'isTaxed', 'code']);
});
