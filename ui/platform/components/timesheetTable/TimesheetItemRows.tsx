/*
 * Lays out the entries of an expanded day as desktop rows, and decides for each row which columns
 * get a cell. Columns can ask for larger cells in two ways: `rowSpan` and `colSpan` describe cells
 * that `layOutSpans` places, while `mergeRows` and `mergeColumns` group the entries themselves.
 * Either way the result is a list of placed cells per entry, which `TimesheetItemRow` draws. That
 * row also serves entries outside of days.
 */
import type { ReactNode } from 'react';
import { toContent } from '../table/getCellContent';
import { readField } from '../table/TableColumn';
import { layOutSpans, type PlacedCell } from './layOutSpans';
import { TimesheetCell } from './TimesheetCell';
import type { TimesheetColumn, TimesheetGroup, TimesheetItem } from './TimesheetColumn';
import { TimesheetRow } from './TimesheetRow';
import type { TimesheetSetup } from './TimesheetSetup';

interface ItemRowsProps {
  setup: TimesheetSetup;
  day: TimesheetGroup;
  items: readonly TimesheetItem[];
  /** The date of the timesheet's day. The rows of its entries have it as the attribute `data-group-date`. */
  date?: unknown;
}

/** The rows with the entries of an expanded day. */
export function TimesheetItemRows({ setup, day, items, date }: ItemRowsProps) {
  const { columns } = setup;
  const common = { setup, items, 'data-group-date': date };
  // A single column with `rowSpan` or `colSpan` switches the whole day to this layout, and
  // `mergeRows`, `mergeColumns` and `rowRender` of all columns are then ignored.
  if (columns.some(({ rowSpan, colSpan }) => rowSpan || colSpan)) {
    const rows = layOutSpans(columns, items);
    return items.map((item, rowIndex) => (
      <TimesheetItemRow
        key={item.id}
        {...common}
        item={item}
        rowIndex={rowIndex}
        data-shift-id={item.shift_id}
        cells={rows[rowIndex] ?? []}
      />
    ));
  }

  const runs = columns.map((column) => column.mergeRows?.({ data: day }) ?? []);
  // Only the entry that starts a run gets a cell, which reaches down over the rest of the run.
  // With the run [a, b], a gets a cell with `rowSpan` 2 and b gets none, as a second cell would
  // push b's row out of line. An entry in no run gets no cell either, so the runs have to cover
  // the day. An entry with id 0 is exempt and has a cell in each column.
  const mergeCells = (item: TimesheetItem) =>
    columns.flatMap((column, columnIndex): PlacedCell[] => {
      const own = runs[columnIndex] ?? [];
      if (own.length === 0 || item.id === 0) return [{ column, columnIndex }];
      const run = own.find(([first]) => first?.id === item.id);
      return run ? [{ column, columnIndex, rowSpan: run.length }] : [];
    });
  // Only the first column with `mergeColumns` splits the day, and the heading comes from that same
  // column. Without one, the day is a single set with no heading.
  const splitting = columns.find(({ mergeColumns }) => mergeColumns);
  const sets = splitting?.mergeColumns?.({ data: day }) ?? [items];
  return sets.map((set) => {
    const key = set.map(({ id }) => id).join('_');
    const heading = splitting?.rowRender?.({ data: set });
    return [
      heading && (
        <tr
          key={`full_row_${key}`}
          className="c-table__desktop-view m-expanded"
          data-group-date={date}
        >
          <td colSpan={columns.length}>{heading}</td>
        </tr>
      ),
      ...set.map((item, index) => (
        <TimesheetItemRow
          key={item.id}
          {...common}
          item={item}
          rowIndex={splitting ? 0 : index}
          cells={mergeCells(item)}
        />
      )),
    ];
  });
}

interface ItemRowProps {
  setup: TimesheetSetup;
  item: TimesheetItem;
  /** All entries of the day. */
  items?: readonly TimesheetItem[];
  rowIndex: number;
  cells: readonly PlacedCell[];
  'data-group-date'?: unknown;
  'data-shift-id'?: unknown;
}

/**
 * `setup`, `items` and `cells` are taken out here so that only real attributes are left to spread
 * on the row. Entries outside of days pass no `items`.
 */
export const TimesheetItemRow = ({
  setup: { rowRef, onGroupExpandStateChange },
  item,
  items = [],
  rowIndex,
  cells,
  ...attributes
}: ItemRowProps) => (
  <TimesheetRow
    id={String(item.id)}
    rowId={item.id}
    rowRef={rowRef}
    className="c-table__desktop-view m-expanded"
    {...attributes}
  >
    {cells.map(({ column, columnIndex, rowSpan, colSpan, render }) => {
      // A placed cell with its own `render` gets the one entry if it spans columns, and otherwise
      // all entries of the day.
      const place = { rowIndex, columnIndex, onGroupExpandStateChange };
      return (
        <TimesheetCell
          key={column.id ?? column.name}
          column={column}
          columnIndex={columnIndex}
          rowSpan={rowSpan}
          colSpan={colSpan}
        >
          {render
            ? render({ ...place, data: colSpan ? item : items, isExpanded: true })
            : renderValue(column, item, place)}
        </TimesheetCell>
      );
    })}
  </TimesheetRow>
);

function renderValue(
  { cellRender, name }: TimesheetColumn,
  data: TimesheetItem,
  place: { rowIndex: number; columnIndex: number },
): ReactNode {
  return cellRender ? cellRender({ ...place, data }) : toContent(readField(data, name));
}
