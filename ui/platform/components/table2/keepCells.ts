import type { BaseTableCell, BaseTableRow } from './baseTable/TableParts';

/** A changed row with those cells of the one before it that look the same, which needn't be drawn again. */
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
  // Other components may do something with the record that they were made for.
  const isComparable = content.isField || !content.Component;
  return (
    isComparable &&
    isAlike(content, old, ['componentProps']) &&
    isAlike(modifications, oldModifications)
  );
}

/** Records that are equal, also in the records that they hold under these names. */
function isAlike(one: object, other: object, inner: readonly string[] = []): boolean {
  const names = Object.keys({ ...one, ...other });
  return names.every((name) => {
    const [value, old]: unknown[] = [Reflect.get(one, name), Reflect.get(other, name)];
    if (Object.is(value, old) || name === 'onChange') return true;
    const isDeep = inner.includes(name) && value instanceof Object && old instanceof Object;
    return isDeep && isAlike(value, old, ['customFiledCfg']);
  });
}
