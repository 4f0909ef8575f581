import { localize } from '@tovu/i18n';
import { isDefined } from '../../../runtime/objects/objectUtils';
import type { FieldsChange } from '../../model/changes/columnChanges';
import { freezeColumns, isFrozenLeft, unfreezeColumns } from '../../model/columns/columnFreeze';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { canBePinned, getParentField, isCustom, isPinned } from './columnRules';
import './texts';

type Columns = readonly ReportColumn[];

interface ColumnDrop {
  draggedName: string;
  targetName?: string;
  /** The names of all columns that the user moves together. */
  selectedNames: readonly string[];
  /** The names of the columns in the report's view, in their order. */
  fields: readonly string[];
  visibleColumns: Columns;
  /** The maximum number of pinned columns. If it is missing, any number can be pinned. */
  frozenColumnsLimit?: number | null;
}

interface DropResult {
  change: FieldsChange;
  /** Tells the user that some of the columns couldn't be pinned. */
  message?: string;
}

/** The order and the pins of the columns after a drop, or `undefined` if nothing changes. */
export function applyColumnDrop(drop: ColumnDrop): DropResult | undefined {
  const { fields, visibleColumns, draggedName, targetName, frozenColumnsLimit } = drop;
  const find = (name?: string) => visibleColumns.find((column) => column.name === name);
  const [dragged, target] = [find(draggedName), find(targetName)];
  const selectedFields = new Set(drop.selectedNames.flatMap((name) => getField(find(name)) ?? []));
  if (!dragged || !target || selectedFields.has(getParentField(target))) return undefined;

  const moving = fields.filter((name) => selectedFields.has(name));
  const pins = isPinned(target)
    ? pin({ moving, visibleColumns, fields, frozenColumnsLimit })
    : unpin({ moving, visibleColumns, fields });
  const { moved, formats, left } = pins;
  if (moved.length === 0) return undefined;

  const [from, to] = [getParentField(dragged), getParentField(target)];
  const rest = fields.filter((name) => !moved.includes(name));
  const isForward = fields.indexOf(from) < fields.indexOf(to);
  const place = rest.indexOf(to);
  const selectedFieldsNames =
    place < 0 ? [...fields] : rest.toSpliced(place + Number(isForward), 0, ...moved);
  const labels = moved.map((name) => getColumnLabel(find(name))).join(', ');
  return {
    change: { selectedFieldsNames, selectedFieldsFormatsMap: formats },
    message: left.length
      ? describePins(labels, listColumns(left, visibleColumns), frozenColumnsLimit)
      : undefined,
  };
}

/** The message about which columns were pinned, and why the columns in `left` weren't. */
function describePins(labels: string, left: Columns, limit?: number | null) {
  if (isDefined(limit) && left.some(canBePinned)) {
    return localize('reports.columnsPinnedPartially', [labels, limit]);
  }
  return left.some(isCustom)
    ? localize('reports.customColumnsNotPinned', [labels])
    : localize('reports.onlySomePinned', [labels]);
}

const getField = (column?: ReportColumn) => column && getParentField(column);

interface MovingFields
  extends Pick<ColumnDrop, 'fields' | 'visibleColumns' | 'frozenColumnsLimit'> {
  moving: readonly string[];
}

/** Pins as many of the dropped columns as possible. The others stay where they are. */
function pin({ moving, visibleColumns, fields, frozenColumnsLimit }: MovingFields) {
  const able = listColumns(moving, visibleColumns).filter(canBePinned);
  const room = (frozenColumnsLimit ?? Infinity) - visibleColumns.filter(isFrozenLeft).length;
  const pinned = able.filter((column) => !isFrozenLeft(column)).slice(0, Math.max(0, room));
  const moved = able.filter((column) => isPinned(column) || pinned.includes(column));
  const names = moved.map(({ name }) => name);
  return {
    moved: names,
    formats: pickFormats(pinned, freezeColumns(pinned, visibleColumns, fields)),
    left: moving.filter((name) => !names.includes(name)),
  };
}

function unpin({ moving, visibleColumns, fields }: MovingFields) {
  const freed = listColumns(moving, visibleColumns).filter(isFrozenLeft);
  return {
    moved: moving,
    formats: pickFormats(freed, unfreezeColumns(freed, visibleColumns, fields)),
    left: [],
  };
}

const listColumns = (names: readonly string[], columns: Columns) =>
  names.flatMap((name) => columns.find((column) => column.name === name) ?? []);

/** Only the formats that have changed, since a custom column is loaded again if its format is saved. */
function pickFormats(
  columns: Columns,
  { fieldsFormatsMap }: ReturnType<typeof freezeColumns>,
): FieldsChange['selectedFieldsFormatsMap'] {
  if (columns.length === 0) return undefined;
  return Object.fromEntries(
    columns.flatMap(({ name }) => {
      const format = fieldsFormatsMap[name];
      return format ? [[name, format]] : [];
    }),
  );
}
