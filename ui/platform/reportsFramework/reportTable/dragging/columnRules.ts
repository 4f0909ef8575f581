import { isCustomColumnName } from '../../model/columns/customColumnNaming';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';
import { isColumnFixedLeft } from '../grid/fixedCells';

/** Where a column goes by its menu: towards the first, or towards the last. */
export const MoveDirection = { BACKWARD: 'backward', FORWARD: 'forward' } as const;
export type MoveDirection = (typeof MoveDirection)[keyof typeof MoveDirection];

/** It stays at the left: somebody has pinned it, or its report has. */
export const isPinned = (column: ReportColumn) => isColumnFixedLeft(column, false);

/** In the list of fields, all parts of a column that repeats are one. */
export const getParentField = ({ parentName, name }: ReportColumn) => parentName ?? name;

/** Somebody has made it for this view. */
export const isCustom = ({ name, format }: ReportColumn) =>
  Boolean(format?.custom_column) || isCustomColumnName(name);

export const canBePinned = (column: ReportColumn) =>
  !column.parentName && !column.repeatable && !isCustom(column);

interface TableColumns {
  visibleColumns: readonly ReportColumn[];
  isFreezeLimitReached: boolean;
  /** Others can be chosen along with it. */
  firstSelectedName?: string;
}

/** Which columns can be dragged, and where to. */
export function createColumnRules({
  visibleColumns,
  isFreezeLimitReached,
  firstSelectedName,
}: TableColumns) {
  const find = (name?: string) => visibleColumns.find((column) => column.name === name);
  const getPlace = (name: string) => visibleColumns.findIndex((column) => column.name === name);
  const listGroup = (column: ReportColumn) =>
    column.parentName
      ? visibleColumns.filter(({ parentName }) => parentName === column.parentName)
      : [column];

  const areInOneZone = (one?: ReportColumn, other?: ReportColumn) =>
    reportToggles.hasPinnedDrops() || !one || !other || isPinned(one) === isPinned(other);

  const isColumnSelectable = (name: string) => {
    const column = find(name);
    return Boolean(column && !column.control && areInOneZone(column, find(firstSelectedName)));
  };

  const isColumnDroppable = (targetName: string, draggedName: string) => {
    const [target, dragged] = [find(targetName), find(draggedName)];
    if (!target || !dragged) return false;
    const group = listGroup(target);
    if (group.includes(dragged)) return false;
    // A column that repeats is never split, so what passes it lands behind its far end.
    const isForward = getPlace(draggedName) < getPlace(targetName);
    if (target !== group.at(isForward ? -1 : 0)) return false;
    if (isPinned(target)) {
      if (isFreezeLimitReached && !isPinned(dragged)) return false;
      if (!canBePinned(dragged)) return false;
    }
    return areInOneZone(target, dragged);
  };

  /** The column whose place the next step takes; nothing where it can't go on. */
  const findStepTarget = (name: string, direction: MoveDirection) => {
    const column = find(name);
    if (!column || !isColumnSelectable(name)) return undefined;
    const isForward = direction === MoveDirection.FORWARD;
    const edge = listGroup(column).at(isForward ? -1 : 0) ?? column;
    const place = visibleColumns.indexOf(edge) + (isForward ? 1 : -1);
    const target = visibleColumns[place];
    return target && isColumnDroppable(target.name, name)
      ? { name: target.name, place }
      : undefined;
  };

  return {
    isColumnSelectable,
    isColumnDroppable,
    findStepTarget,
    canMoveColumn: (name: string, direction: MoveDirection) =>
      findStepTarget(name, direction) !== undefined,
    isBefore: (name: string, other: string) => getPlace(name) < getPlace(other),
    /** All parts of the column. */
    getColumnGroup(name: string) {
      const column = find(name);
      return column ? listGroup(column).map((part) => part.name) : [name];
    },
  };
}
export type ColumnRules = ReturnType<typeof createColumnRules>;
