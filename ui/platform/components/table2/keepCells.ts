import type { BaseTableCell, BaseTableRow } from './baseTable/TableParts';

/** Reuses the cells of the row's last version that look the same, so that they aren't rendered again. */
export function keepCells(row: BaseTableRow, before?: BaseTableRow): BaseTableRow {
  if (!before) return row;
  const cells = Object.entries(row.cells).map(([key, cell]) => {
    const old = before.cells[key];
    return [key, cell && old && isSameCell(cell, old) ? old : cell] as const;
  });
  const isSame = cells.every(([key, cell]) => cell === before.cells[key]);
  return { ...row, cells: isSame ? before.cells : Object.fromEntries(cells) };
}

function isSameCell(
  { content = {}, modifications = {} }: BaseTableCell,
  { content: old = {}, modifications: oldModifications = {} }: BaseTableCell,
) {
  // Whether the cell can be reused: components other than fields may depend on the whole record.
  const isComparable = content.isField || !content.Component;
  return (
    isComparable &&
    isAlike(content, old, ['componentProps']) &&
    isAlike(modifications, oldModifications)
  );
}

/** Whether two objects are equal. The fields in `inner` may hold different objects with equal fields. */
function isAlike(one: object, other: object, inner: readonly string[] = []): boolean {
  const names = Object.keys({ ...one, ...other });
  return names.every((name) => {
    const [value, old]: unknown[] = [Reflect.get(one, name), Reflect.get(other, name)];
    if (Object.is(value, old) || name === 'onChange') return true;
    const isDeep = inner.includes(name) && value instanceof Object && old instanceof Object;
    return isDeep && isAlike(value, old, ['customFiledCfg']);
  });
}
