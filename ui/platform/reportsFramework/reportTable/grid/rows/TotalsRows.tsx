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
    'cells' | 'hasGroups' | 'hasRowSelectionColumn' | 'lastFixedLeftColumnIndex'
  > {
  totals: ReportTotalsRow;
}

/** What the columns sum up to, below its name. */
export const TotalsRows = memo(function TotalsRows(props: TotalsRowsProps) {
  const columns = props.cells.map(({ column }) => column);
  if (!hasTotalsIn(columns, props.totals)) return null;
  return (
    <>
      <LabelRow {...props} />
      <ValueRow {...props} />
    </>
  );
});

function LabelRow({ totals: { label = '' }, ...props }: TotalsRowsProps) {
  const { cells, hasGroups, hasRowSelectionColumn, lastFixedLeftColumnIndex } = props;
  const isNew = reportToggles.hasFrozenFormats();
  const firstCells = Number(hasGroups) + Number(hasRowSelectionColumn);
  const all = cells.length + firstCells;
  const lastPinned = cells.findLastIndex(({ isFixedLeft }) => isFixedLeft);
  // Where all columns are pinned, none sticks.
  const hasPinned = lastFixedLeftColumnIndex !== undefined && lastPinned >= 0;
  const pinned = lastPinned + 1 + firstCells;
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
      <GridCell variant="totals-label" isFixedRight isLastFixedRight />
    </tr>
  );
}

function ValueRow({ totals: { data, hasBoldValues }, ...props }: TotalsRowsProps) {
  const { cells, hasGroups, hasRowSelectionColumn, lastFixedLeftColumnIndex } = props;
  const isNew = reportToggles.hasFrozenFormats();
  const empty = <span />;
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
        >
          {empty}
        </GridCell>
      )}
      {cells.map(({ column, isFixedLeft, isLastFixedLeft, fixedPosition }) => {
        const total = data[column.name];
        return (
          <GridCell
            key={column.name}
            variant="totals-value"
            align="right"
            {...(isNew && isFixedLeft && { isFixedLeft, isLastFixedLeft, fixedPosition })}
          >
            <div className={classNames('c-totals-row__value', { 'm-bold': hasBoldValues })}>
              {total && <TotalValue {...total} />}
            </div>
          </GridCell>
        );
      })}
      <GridCell variant="totals-value" isFixedRight isLastFixedRight />
    </tr>
  );
}
