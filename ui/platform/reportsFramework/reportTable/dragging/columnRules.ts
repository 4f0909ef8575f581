import { isCustomColumnName } from '../../model/columns/customColumnNaming';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';
import { isColumnFixedLeft } from '../grid/fixedCells';

/** The direction in which a column's menu moves the column: towards the first or the last column. */
export const MoveDirection = { BACKWARD: 'backward', FORWARD: 'forward' } as const;
export type MoveDirection = (typeof MoveDirection)[keyof typeof MoveDirection];

/** Whether the column stays at the left, since the user or the report has pinned it. */
export const isPinned = (column: ReportColumn) => isColumnFixedLeft(column, false);

/** The column's name in the view's fields. Columns that repeat, such as "Job 1" and "Job 2", share one. */
export const getParentField = ({ parentName, name }: ReportColumn) => parentName ?? name;

/** Whether the user has created the column for this view. */
export const isCustom = ({ name, format }: ReportColumn) =>
  Boolean(format?.custom_column) || isCustomColumnName(name);

export const canBePinned = (column: ReportColumn) =>
  !column.parentName && !column.repeatable && !isCustom(column);

interface TableColumns {
  visibleColumns: readonly ReportColumn[];
  isFreezeLimitReached: boolean;
  /** The first selected column. If it is pinned, only pinned columns can be added, and vice versa. */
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
    // Columns that repeat, such as "Job 1" and "Job 2", stay together: none can be dropped between them.
    const isForward = getPlace(draggedName) < getPlace(targetName);
    if (target !== group.at(isForward ? -1 : 0)) return false;
    if (isPinned(target)) {
      if (isFreezeLimitReached && !isPinned(dragged)) return false;
      if (!canBePinned(dragged)) return false;
    }
    return areInOneZone(target, dragged);
  };

  /** The neighbour whose position the column takes if it moves a step, or `undefined` if it can't move. */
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
    /** The names of the column and of those that repeat with it, such as "Job 1" and "Job 2". */
    getColumnGroup(name: string) {
      const column = find(name);
      return column ? listGroup(column).map((part) => part.name) : [name];
    },
  };
}
export type ColumnRules = ReturnType<typeof createColumnRules>;
