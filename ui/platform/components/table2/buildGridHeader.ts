/*
 * Turns the column definitions of a grid into the columns, header row and footer row that the base
 * table renders. Cells are stored under their column's key, by which `placeCells` finds them
 * again. No sort state is kept here: a click reports the next order through `onSortOrderChange`,
 * and the header changes only when it is built again with that order.
 */
import { localize } from '@tovu/i18n';
import { Device } from '../../core/shell/Device';
import type { BaseTableCell, BaseTableColumn, BaseTableRow } from './baseTable/TableParts';
import { addLook } from './buildGridRows';
import type { GridTableColumn, SortOrder } from './gridTableTypes';
import '../table/texts';

/** Converts the columns of a `GridTable` to those of the `BaseTable` that renders them. */
export const buildGridColumns = (
  columns: readonly GridTableColumn[],
  isLightView: boolean,
): BaseTableColumn[] =>
  columns.map(({ key, header, isFullAvailableWidth, ...column }) => {
    // `header` is called here just for its size and again in `buildGridHeader`, so both calls
    // should give the same result. A column without a header is not narrow.
    const isNarrow = header?.({ columnKey: key }).modifications?.size === 'SMALL';
    // No width is passed on, so on desktop `createTableLayout` adds a filler cell unless some
    // column is stretched, which can happen only in the light view.
    return {
      key,
      isNarrow,
      isFrozen: column.isFrozen,
      isFrozenFromRightSide: column.isFrozenFromRightSide,
      isTransformOnMobile: column.isTransformOnMobile,
      isStretched: isLightView && !isNarrow && isFullAvailableWidth,
    };
  });

interface HeaderOptions {
  columns: readonly GridTableColumn[];
  isLightView: boolean;
  /** How the rows are sorted; `undefined` if the rows can't be sorted. */
  sortOrder?: SortOrder;
  onSortOrderChange: (order: SortOrder) => void;
  /** Called with the column's key for "Clear column". `undefined` if no column has this button. */
  onClear?: (columnKey: string) => void;
}

export function getHeadBackground(isLightView: boolean, isFrozen?: boolean) {
  if (isLightView) return 'WHITE';
  return isFrozen ? 'BLACK' : 'PRIMARY_DEFAULT';
}

export function buildGridHeader({ columns, ...options }: HeaderOptions): BaseTableRow {
  const cells = columns.flatMap((column) => {
    const { key, header, body, isFrozen, isFrozenFromRightSide } = column;
    // The column then has no entry in `cells`. `placeCells` still gives it an empty cell, unless
    // another header has a `colSpan` above 1: then it counts as covered and is skipped.
    if (!header) return [];
    const cell = addLook(header({ columnKey: key }), {
      background: getHeadBackground(options.isLightView, isFrozen || isFrozenFromRightSide),
      // A header is aligned like the cells below it.
      hAlign: body?.modifications?.hAlign,
      isSmartWidth: true,
      vAlign: 'CENTER',
      padding: 'DEFAULT',
    });
    return [[key, decorateSortableHeaderCell({ ...options, column, cell })]];
  });
  // The row's background reaches cells that set none themselves, such as those of columns without
  // a header, because `TCell` merges the row's look first.
  return {
    id: 'header',
    isHeader: true,
    isNoFocus: true,
    cells: Object.fromEntries(cells),
    cellModifications: { background: getHeadBackground(options.isLightView) },
  };
}

/**
 * Clicks go from unsorted to ascending, to descending and back to unsorted, where `next` is
 * undefined. `sort` is the value for `aria-sort`.
 */
const SORT_STATES = {
  asc: { icon: 'icon-ascending', sort: 'ascending', next: 'desc' },
  desc: { icon: 'icon-descending', sort: 'descending', next: undefined },
  none: { icon: 'icon-sorting', sort: undefined, next: 'asc' },
} as const;

interface HeaderCellOptions extends Omit<HeaderOptions, 'columns'> {
  column: GridTableColumn;
  cell: BaseTableCell;
}

/** Adds the buttons for sorting the rows by a column, and for "Clear column", which calls `onClear`. */
export function decorateSortableHeaderCell({
  column: { key, isSortable, isClearable },
  cell,
  isLightView,
  sortOrder,
  onSortOrderChange,
  onClear,
}: HeaderCellOptions): BaseTableCell {
  // An undefined `sortOrder` removes the sort buttons from all columns, so "not sorted yet" has to
  // be an object without `sort`.
  const isSorting = Boolean(sortOrder && isSortable);
  const isClearing = Boolean(onClear && isClearable);
  if (!isSorting && !isClearing) return addTitle(cell);
  // With `{ order: 'name', sort: 'desc' }`, the column `name` is in state `desc` and its next
  // click sends no `sort`. A column `date` is in state `none`, and its click sends `asc`, which
  // replaces the sorting by `name`.
  const { icon, sort, next } = SORT_STATES[(sortOrder?.order === key && sortOrder.sort) || 'none'];
  // Padding is reduced on the side where a button stands. In the light view, `TCell` puts the sort
  // button after the content, so the right side is reduced instead of the left.
  return {
    ...addTitle(cell),
    modifications: {
      ...cell.modifications,
      reducedLeftPadding: !isLightView && isSorting,
      reducedRightPadding: isLightView || isClearing,
    },
    sort: isSorting ? sort : undefined,
    leftControl: isSorting
      ? {
          title: localize('core.table.sort'),
          icon,
          isShownOnHover: !sort && !Device.touch,
          onClick: () => onSortOrderChange({ order: key, sort: next }),
        }
      : undefined,
    rightControl: isClearing
      ? {
          title: localize('core.clearColumn'),
          icon: 'icon-reject',
          onClick: () => onClear?.(key),
        }
      : undefined,
  };
}

/** Adds the cell's text as a tooltip, since the text may be cut off. */
function addTitle(cell: BaseTableCell): BaseTableCell {
  // Only strings and numbers become a tooltip, including 0. Other cells are returned unchanged and
  // keep any title they have.
  const { text } = cell.content ?? {};
  const isText = typeof text === 'string' || typeof text === 'number';
  return isText ? { ...cell, title: String(text) } : cell;
}

export function buildGridFooter(columns: readonly GridTableColumn[]): BaseTableRow {
  // As in the header, columns without a `footer` get no entry.
  const cells = columns.flatMap(({ key, footer }) =>
    footer
      ? [
          [
            key,
            addTitle(addLook(footer({ columnKey: key }), { vAlign: 'CENTER', padding: 'DEFAULT' })),
          ],
        ]
      : [],
  );
  return {
    id: 'footer',
    isNoFocus: true,
    cells: Object.fromEntries(cells),
    cellModifications: { background: 'WHITE' },
  };
}
