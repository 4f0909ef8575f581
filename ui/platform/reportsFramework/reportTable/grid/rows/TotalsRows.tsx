import { memo } from 'react';
import { classNames } from '../../../../core/dom/domUtils';
import type { ReportColumn, ReportTotalsRow } from '../../../model/reportRecords';
import { reportToggles } from '../../../model/reportToggles';
import { getFixedCellPosition, isColumnFixedLeft } from '../fixedCells';
import { GridCell } from '../GridCell';
import { TotalValue } from './GroupTotalCell';

interface TotalsRowsProps {
  label?: string;
  visibleColumns?: readonly ReportColumn[];
  /** By column. */
  totals?: ReportTotalsRow['data'];
  isBoldValues?: boolean;
  hasGroups: boolean;
  hasRowSelectionColumn?: boolean;
  lastFixedLeftColumnIndex?: number;
}

/** What the columns sum up to, below its name. */
export const TotalsRows = memo(function TotalsRows(props: TotalsRowsProps) {
  if (!props.totals) return null;
  return (
    <>
      <LabelRow {...props} />
      <ValueRow {...props} totals={props.totals} />
    </>
  );
});

const countFirstCells = ({ hasGroups, hasRowSelectionColumn }: TotalsRowsProps) =>
  Number(hasGroups) + Number(hasRowSelectionColumn ?? 0);

function LabelRow(props: TotalsRowsProps) {
  const { label = '', visibleColumns = [], lastFixedLeftColumnIndex } = props;
  const isNew = reportToggles.hasFrozenFormats();
  const isPinned = (column: ReportColumn) => isColumnFixedLeft(column, props.hasGroups);
  const all = visibleColumns.length + countFirstCells(props);
  // Where all columns are pinned, none sticks.
  const hasPinned = lastFixedLeftColumnIndex !== undefined && visibleColumns.some(isPinned);
  const pinned = visibleColumns.findLastIndex(isPinned) + 1 + countFirstCells(props);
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

function ValueRow(props: TotalsRowsProps & { totals: ReportTotalsRow['data'] }) {
  const { visibleColumns = [], totals, isBoldValues = false, hasGroups } = props;
  const { hasRowSelectionColumn, lastFixedLeftColumnIndex } = props;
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
          fixedPosition={isNew ? Number(hasRowSelectionColumn ?? 0) : 0}
        >
          {empty}
        </GridCell>
      )}
      {visibleColumns.map((column, index) => {
        const total = totals[column.name];
        const isPinned = isNew && isColumnFixedLeft(column, hasGroups);
        return (
          <GridCell
            key={column.name}
            variant="totals-value"
            align="right"
            isFixedLeft={isPinned}
            {...(isPinned &&
              getFixedCellPosition({
                ...{ index, lastFixedLeftColumnIndex, hasRowSelectionColumn, hasGroups },
                isFixedLeft: true,
              }))}
          >
            <div className={classNames('c-totals-row__value', { 'm-bold': isBoldValues })}>
              {total && <TotalValue {...total} />}
            </div>
          </GridCell>
        );
      })}
      <GridCell variant="totals-value" isFixedRight isLastFixedRight />
    </tr>
  );
}
