/*
 * Renders the overall totals at the end of the grid's columns as one or two table rows.
 * `TotalsRows` looks for the first column with a total, which tells how many cells before it are
 * free for the label. If none are, `LabelRow` puts the label in a row above; otherwise `ValueRow`
 * shows it in its first free cell. Both rows have to fill the same columns: selection, group, one
 * for each planned cell, and one at the right edge.
 */
import { memo } from 'react';
import { classNames } from '../../../../core/dom/domUtils';
import type { ReportTotalsRow } from '../../../model/reportRecords';
import { reportToggles } from '../../../model/reportToggles';
import { findEdgeIndent } from '../cellIndent';
import { GridCell } from '../GridCell';
import type { GridPlan } from '../useGridPlan';
import { hasTotalsIn, TotalValue } from './GroupTotalCell';

interface TotalsRowsProps
  extends Pick<
    GridPlan,
    'actionsCell' | 'cells' | 'hasGroups' | 'hasRowSelectionColumn' | 'lastFixedLeftColumnIndex'
  > {
  totals: ReportTotalsRow;
}

/** The totals of all columns. Their label has a row of its own if the first column has a total. */
export const TotalsRows = memo(function TotalsRows(props: TotalsRowsProps) {
  const { cells, totals, hasGroups } = props;
  // Columns are tested one by one, since the position of the first total is needed, not just
  // whether there is one.
  const firstTotal = cells.findIndex(({ column }) => hasTotalsIn([column], totals));
  if (firstTotal < 0) return null;
  // The group column never shows a total here, so it counts as free. If the very first column has
  // a total, the result is 1 with groups and 0 without, and 0 means a row for the label alone.
  const columnsOfName = reportToggles.isModern() ? firstTotal + Number(hasGroups) : 0;
  return (
    <>
      {columnsOfName === 0 && <LabelRow {...props} />}
      <ValueRow {...props} columnsOfName={columnsOfName} />
    </>
  );
});

function LabelRow({ totals: { label = '' }, ...props }: TotalsRowsProps) {
  const { cells, hasGroups, hasRowSelectionColumn, lastFixedLeftColumnIndex } = props;
  const isNew = reportToggles.hasFrozenFormats();
  const firstCells = Number(hasGroups) + Number(hasRowSelectionColumn);
  // Leaves out the cell at the right edge, which is rendered on its own.
  const all = cells.length + firstCells;
  const lastPinned = cells.findLastIndex(({ isFixedLeft }) => isFixedLeft);
  // Whether pinned columns stay in place while the others scroll. If all are pinned, all of them scroll.
  const hasPinned = lastFixedLeftColumnIndex !== undefined && lastPinned >= 0;
  // With selection, groups and five columns of which the first two are pinned, `lastPinned` is 1
  // and `firstCells` is 2. So 4 of 7 cells are pinned, and the label spans 4 and the filler 3.
  const pinned = lastPinned + 1 + firstCells;
  // If every column is pinned, `pinned` equals `all`. A single cell then spans the row, and no
  // filler with a `colSpan` of 0 arises.
  const isSplit = isNew && hasPinned && pinned < all;
  const rowClass = classNames('c-totals-row__label', {
    'm-left-border': isNew && hasPinned,
    'm-reports-modernization-102-disabled': !isNew,
  });
  return (
    <tr className="c-grid-row m-totals">
      <GridCell
        variant="totals-label"
        colSpan={isSplit ? pinned : all}
        isFixedLeft={isSplit}
        isLastFixedLeft={isSplit}
        fixedPosition={isSplit ? 0 : undefined}
        indent={findEdgeIndent()}
        isNoLeftBorder={isNew && !hasPinned}
      >
        <div className={rowClass}>{label}</div>
      </GridCell>
      {isSplit && (
        <GridCell variant="totals-label" colSpan={all - pinned}>
          <span />
        </GridCell>
      )}
      <GridCell
        variant="totals-label"
        isFixedRight
        isLastFixedRight
        isActions={Boolean(props.actionsCell)}
      />
    </tr>
  );
}

interface ValueRowProps extends TotalsRowsProps {
  /** The number of first columns without a total, whose cells leave room for the label of the totals. */
  columnsOfName: number;
}

/** The number of columns without a total in which any label of the totals fits. */
const ENOUGH_FOR_NAME = 2;

function ValueRow({ totals, columnsOfName, ...props }: ValueRowProps) {
  const { cells, hasGroups, hasRowSelectionColumn, lastFixedLeftColumnIndex } = props;
  const { data, hasBoldValues, label } = totals;
  const isNew = reportToggles.hasFrozenFormats();
  const empty = <span />;
  // Placed in one cell at most: that of the group column, or of the first column if there are no
  // groups. With `columnsOfName` at 0 it goes unused, as `LabelRow` shows the label.
  const name = (
    <div
      className={classNames('c-totals-row__name', {
        'm-room-after': columnsOfName >= ENOUGH_FOR_NAME,
        'm-at-edge': isNew && lastFixedLeftColumnIndex === 0,
      })}
    >
      {label}
    </div>
  );
  return (
    <tr className="c-grid-row m-totals">
      {hasRowSelectionColumn && (
        <GridCell
          variant="totals-value"
          isControl
          isFixedLeft={isNew}
          isLastFixedLeft={isNew && !hasGroups && lastFixedLeftColumnIndex === undefined}
          fixedPosition={0}
        >
          {empty}
        </GridCell>
      )}
      {hasGroups && (
        <GridCell
          variant="totals-value"
          isFixedLeft={isNew}
          isLastFixedLeft={isNew && lastFixedLeftColumnIndex === 0}
          fixedPosition={isNew ? Number(hasRowSelectionColumn) : 0}
          indent={findEdgeIndent(hasRowSelectionColumn)}
        >
          {columnsOfName ? name : empty}
        </GridCell>
      )}
      {cells.map(({ column, indent, isFixedLeft, isLastFixedLeft, fixedPosition }, index) => {
        // For a column that isn't pinned this is `false`, and spreading it adds no props.
        const fixed = isNew && isFixedLeft && { isFixedLeft, isLastFixedLeft, fixedPosition };
        // Hides no total: without groups, `columnsOfName` is the index of the first total, so
        // above 0 the first column has none.
        if (index === 0 && columnsOfName && !hasGroups) {
          return (
            <GridCell key={column.name} variant="totals-value" indent={indent} {...fixed}>
              {name}
            </GridCell>
          );
        }
        // `data` exists here, since `TotalsRows` renders nothing unless it has found a total in
        // it. A column without a total keeps its empty cell, or later values would move under the
        // wrong heads.
        const total = data[column.name];
        return (
          <GridCell key={column.name} variant="totals-value" align="right" {...fixed}>
            <div className={classNames('c-totals-row__value', { 'm-bold': hasBoldValues })}>
              {total && <TotalValue {...total} />}
            </div>
          </GridCell>
        );
      })}
      <GridCell
        variant="totals-value"
        isFixedRight
        isLastFixedRight
        isActions={Boolean(props.actionsCell)}
      />
    </tr>
  );
}
