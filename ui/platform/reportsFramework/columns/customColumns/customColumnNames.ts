import { isDefined } from '../../../runtime/objects/objectUtils';
import {
  CUSTOM_COLUMN_MODES,
  type CustomColumnMode,
  getCustomColumnNameByIndex,
  isAdvancedCustomColumnModeByName,
} from '../../model/columns/customColumnNaming';
import type { CustomColumn } from '../../model/reportRecords';

export const getCustomColumnNameIndexesRange = (maxCustomColumnsPerReport: number) => ({
  BASIC: { MIN: 0, MAX: maxCustomColumnsPerReport - 1 },
  ADVANCED: { MIN: maxCustomColumnsPerReport, MAX: 2 * maxCustomColumnsPerReport - 1 },
});

export const getCustomColumnModeFromColumnName = (
  name: string,
  maxCustomColumnsPerReport: number,
): CustomColumnMode =>
  isAdvancedCustomColumnModeByName(name, maxCustomColumnsPerReport)
    ? CUSTOM_COLUMN_MODES.ADVANCED
    : CUSTOM_COLUMN_MODES.BASIC;

/** The free column name with the lowest number, or `undefined` if all names are taken. */
export function getNextCustomColumnName(
  columns: readonly { name: string }[],
  maxCustomColumnsPerReport: number,
  mode: CustomColumnMode = CUSTOM_COLUMN_MODES.DEFAULT,
) {
  const { MIN, MAX } = getCustomColumnNameIndexesRange(maxCustomColumnsPerReport)[mode];
  const taken = new Set(columns.map(({ name }) => name));
  for (let index = MIN; index <= MAX; index += 1) {
    const name = getCustomColumnNameByIndex(index);
    if (!taken.has(name)) return name;
  }
  return undefined;
}

export type CustomColumnModes = Readonly<Record<string, CustomColumnMode>>;

/**
 * Renames custom columns whose name is reserved for the other mode (basic or advanced). `newNames` contains
 * the new names of the view's columns. New columns aren't included, even if they are named like a deleted
 * one.
 */
export function renameByModes<Column extends Pick<CustomColumn, 'name' | 'position'>>(
  columns: readonly Column[],
  modes: CustomColumnModes,
  maxCustomColumnsPerReport: number,
) {
  const newNames: Record<string, string> = {};
  const renamed = [...columns];
  for (const [place, column] of columns.entries()) {
    const mode = modes[column.name];
    if (!mode || mode === getCustomColumnModeFromColumnName(column.name, maxCustomColumnsPerReport))
      continue;
    const name = getNextCustomColumnName(renamed, maxCustomColumnsPerReport, mode);
    if (!name) continue;
    renamed[place] = { ...column, name };
    if (isDefined(column.position)) newNames[column.name] = name;
  }
  return { columns: renamed, newNames };
}
