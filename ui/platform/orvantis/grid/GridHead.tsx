/*
 * Renders the header of the pivot table: corners with the names of the row fields, an optional row
 * with the column fields, and the heads of the columns below it. GridHead computes all positions,
 * and placeCell turns them into areas of one CSS grid. Filter buttons call their callback
 * directly. Fold and sort buttons have no handlers here: they carry `data-fold` or `data-sort`,
 * and their clicks bubble up to the table, where PivotGrid attaches its handlers. The buttons are
 * left out of the Tab order.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { Icon } from '../../components/icons/Icon';
import { freezeCell } from '../../components/table/longTable/cellProps';
import { classNames } from '../../core/dom/domUtils';
import type { DrawnField, TableDrawing } from '../table/DrawnTable';
import { countHeadColumns } from './drawRow';
import { type ColumnHead, type GridColumns, getCommonMetric } from './gridColumns';
import { listHeadColumns } from './gridLines';
import { getSortDirection } from './gridSorting';
import { getHeadText } from './headTexts';
import './texts';

interface GridHeadProps {
  drawing: TableDrawing;
  columns: GridColumns;
  /** Opens the filter of a field. Without this callback, headers have no filter buttons. */
  onFilterButtonClick?: (button: HTMLElement, uniqueName: string) => void;
}

interface HeadCellProps {
  /**
   * Counting starts at 0 here too, but at 1 in CSS grids: row 1 and column 2 with spans of 1 and 3
   * become "2 / 3 / span 1 / span 3".
   */
  row: number;
  rowSpan: number;
  /** The cell's first column. Counting starts at 0 with the columns of the row headers. */
  column: number;
  colSpan: number;
}

/** The cell's position. The header is a single CSS grid, as its cells can span several rows. */
const placeCell = ({ row, rowSpan, column, colSpan }: HeadCellProps) => ({
  rowSpan,
  colSpan,
  'aria-colindex': column + 1,
  'data-row': row,
  style: { gridArea: `${row + 1} / ${column + 1} / span ${rowSpan} / span ${colSpan}` },
});

/** The table's header: the names of the row fields, and the values above the columns, such as years. */
export function GridHead({ drawing, columns, onFilterButtonClick }: GridHeadProps) {
  const { fields, grid, isReadOnly } = drawing;
  const headCount = countHeadColumns(drawing);
  const common = getCommonMetric(drawing);
  const hasFieldsRow = fields.columns.length > 0;
  // The row with the column fields pushes the heads down by one: with 2 rows of heads there are 3
  // in total, and a head of row 0 is drawn in row 1.
  const rowCount = columns.rowCount + Number(hasFieldsRow);
  // In a read-only drawing the callback is withheld, so FieldName renders plain text.
  const renderFields = (shown: readonly DrawnField[]) =>
    shown.map((field) => (
      <FieldName
        key={field.uniqueName}
        field={field}
        onClick={isReadOnly ? undefined : onFilterButtonClick}
      />
    ));

  // The classic layout has a corner for each column of row headers. Its field numbers start at 1,
  // so 2 selects `slice(1, 2)`, the second field. The column of metrics gets an empty corner.
  // Other layouts put all fields in one corner. If the list is empty, a single blank corner is
  // still drawn.
  const corners: ReactNode[] =
    grid.type === 'classic'
      ? listHeadColumns(drawing).map((head) =>
          head === 'metric' ? null : renderFields(fields.rows.slice(head - 1, head)),
        )
      : [renderFields(fields.rows)];
  // A head above several columns doesn't say by which of them to sort, and without row fields
  // there are no rows to put in order.
  const isSortable = ({ colSpan, column }: ColumnHead) =>
    colSpan === 1 && fields.rows.length > 0 && Boolean(columns.columns[column]?.metric);
  // This ignores `isReadOnly`, so a read-only table still announces its sorting through
  // `aria-sort`, although it has no sort buttons.
  const getSorting = (head: ColumnHead) => {
    // `head.column` counts without the row headers, as this list does. `headCount` is added only
    // for the position on the page.
    const column = columns.columns[head.column];
    return column && isSortable(head) ? getSortDirection(drawing, column) : undefined;
  };
  // Each head is rendered in the row in which it begins, and its spans cover the rest. Corners
  // begin in row 0 and span all rows.
  return (
    <thead>
      {Array.from({ length: rowCount }, (_, row) => (
        <tr key={row}>
          {row === 0 &&
            (corners.length ? corners : [null]).map((content, column) => {
              // `style` is taken out because `placeCell` returns one as well. Spreading both
              // objects would lose one of them, so they are merged below.
              const { style, ...frozen } = freezeCell('left', column + 1, column === headCount - 1);
              const place = placeCell({ row, rowSpan: rowCount, column, colSpan: 1 });
              return (
                <th
                  key={column}
                  scope="col"
                  className="c-pivot-grid__corner"
                  {...frozen}
                  {...place}
                  style={{ ...place.style, ...style }}
                >
                  {content}
                </th>
              );
            })}
          {row === 0 && hasFieldsRow && columns.columns.length > 0 && (
            <th
              className="c-pivot-grid__fields"
              {...placeCell({
                row,
                rowSpan: 1,
                column: headCount,
                colSpan: columns.columns.length,
              })}
            >
              <span className="c-pivot-grid__stuck">
                {common && <MetricName {...common} />}
                {renderFields(fields.columns)}
              </span>
            </th>
          )}
          {columns.heads
            .filter((head) => head.row + Number(hasFieldsRow) === row)
            .map((head) => (
              <ColumnHeadCell
                key={head.column}
                head={head}
                text={getHeadText(drawing, 'columns', head)}
                place={{ ...head, row, column: head.column + headCount }}
                sorting={getSorting(head)}
                isSortable={!isReadOnly && isSortable(head)}
              />
            ))}
        </tr>
      ))}
    </thead>
  );
}

function FieldName({
  field: { uniqueName, caption, isFiltered },
  onClick,
}: {
  field: DrawnField;
  onClick?: GridHeadProps['onFilterButtonClick'];
}) {
  // Without a callback there is nothing to click, so the name isn't a button.
  if (!onClick) return <span className="c-pivot-grid__field">{caption}</span>;
  // CellMenu reads `data-unique-name` to find out which fields a corner shows. The label replaces
  // the visible name for screen readers, so it includes the caption.
  return (
    <button
      type="button"
      tabIndex={-1}
      className={classNames('c-pivot-grid__field', { 'm-active': isFiltered })}
      data-unique-name={uniqueName}
      aria-haspopup="dialog"
      aria-label={localize('insights_explorer.grid.filterField', [caption])}
      onClick={({ currentTarget }) => onClick(currentTarget, uniqueName)}
    >
      {/* The filter's popover is positioned next to this element, as it is the first one in the button. */}
      <span>{caption}</span>
      <Icon icon="icon-filter" />
    </button>
  );
}

/** If a metric has no values, the reason is shown with its name. */
const MetricName = ({ caption, error }: { caption: string; error?: string }) => (
  <span className="c-pivot-grid__metric">
    {caption}
    {error && <span className="c-pivot-grid__error">{error}</span>}
  </span>
);

interface ColumnHeadCellProps {
  head: ColumnHead;
  text: string;
  /**
   * Unlike `head`, this position includes the columns of the row headers and the row of column
   * fields.
   */
  place: HeadCellProps;
  /**
   * Can be set even if `isSortable` is false, as in read-only tables.
   */
  sorting?: 'asc' | 'desc';
  isSortable: boolean;
}

const SORTING = {
  asc: { icon: 'icon-ascending', ariaSort: 'ascending' },
  desc: { icon: 'icon-descending', ariaSort: 'descending' },
} as const;

function ColumnHeadCell({ head, text, place, sorting, isSortable }: ColumnHeadCellProps) {
  const { kind, metric, isOpen } = head;
  // `false` means a folded group, and `undefined` a head that can't be folded. A check for
  // truthiness would take the button away from folded groups, which then couldn't be opened with
  // it.
  const isFoldable = isOpen !== undefined;
  // Only the head of the metric itself shows the error. Heads of totals or values can refer to a
  // metric too, but don't repeat it.
  const content = (
    <MetricName caption={text} error={kind === 'metric' ? metric?.error : undefined} />
  );
  return (
    <th
      scope={head.colSpan > 1 ? 'colgroup' : 'col'}
      className={classNames('c-pivot-grid__column-head', {
        'm-total': kind === 'total' || kind === 'grandTotal',
        'm-group': head.colSpan > 1,
      })}
      aria-expanded={isOpen}
      aria-sort={sorting && SORTING[sorting].ariaSort}
      {...placeCell(place)}
    >
      <span className="c-pivot-grid__stuck">
        {isFoldable && (
          <button
            type="button"
            tabIndex={-1}
            className="c-pivot-grid__fold"
            data-fold
            aria-label={localize(`insights_explorer.grid.${isOpen ? 'fold' : 'unfold'}`, [text])}
          >
            <Icon icon="icon-link-arrow" />
          </button>
        )}
        {isSortable ? (
          <button type="button" tabIndex={-1} className="c-pivot-grid__sort" data-sort>
            {content}
            <Icon icon={sorting ? SORTING[sorting].icon : 'icon-sorting'} />
          </button>
        ) : (
          content
        )}
      </span>
    </th>
  );
}
