/*
 * Renders a single body cell as a memoized component. The column's plan and the look of the row
 * are merged into the props of `GridCell`, and `_groupInfo` decides whether the content is a
 * group's totals or the record's value. Tooltip and value get the same converter, wrapped as a
 * factory.
 */
import { memo, useCallback } from 'react';
import type {
  BasicReportContext,
  CellConverterContract,
  ReportCellValue,
} from '../../../../components/lookupsReportBased/common/reportContract';
import { CellValueSingle } from '../../../converters/CellValue';
import { getCellTooltip } from '../../../converters/cellContent';
import type { ReportDataRow } from '../../../model/reportRecords';
import { GridCell, type GridCellProps } from '../GridCell';
import type { GridPlan } from '../useGridPlan';
import { GroupTotalCell } from './GroupTotalCell';
import { type CellPlan, getControlPlace } from './useCellPlans';

/** What all cells of a row share. */
export const getRowLook = (plan: GridPlan, data: ReportDataRow, isLastRow: boolean) =>
  ({
    variant: data._groupInfo ? 'group' : 'data',
    isActive: Boolean(data.__rowSelectionParams?.isSelected),
    isInEvenRow: !plan.hasGroups && data.rowKey % 2 === 0,
    isLastRowCell: isLastRow,
    isGroupingApplied: plan.hasGroups,
    isCompactView: plan.isCompactView,
  }) satisfies GridCellProps;
/**
 * Derived from the function, so a prop added there is in the type as well. Rows alternate by key:
 * 0 is even, 1 isn't, and with groups no row counts as even.
 */
export type RowLook = ReturnType<typeof getRowLook>;

interface MainRowCellProps {
  data: ReportDataRow;
  cell: CellPlan;
  /**
   * Has to stay the same object between renders for `memo` to skip the cell, since each call of
   * `getRowLook` creates a new one.
   */
  look: RowLook;
  /** Of the cell's value, so that others may come and go. */
  converter: CellConverterContract;
  reportContext: BasicReportContext;
  rowDescription: string;
  /** The ids of the heads above the row. */
  groupHeaders: string;
  highlighterColor?: string;
}

/** A cell of the body: what a row has to say in one column, or what its group sums up to. */
export const MainRowCell = memo(function MainRowCell({
  data,
  cell,
  look,
  converter,
  reportContext,
  rowDescription,
  groupHeaders,
  highlighterColor,
}: MainRowCellProps) {
  // Whatever isn't taken out here ends up in `place` and is handed to `GridCell`, including fields
  // added to `CellPlan` later.
  const { column, headId, contentClasses, isControl, isActions, ...place } = cell;
  // The factory ignores the value it is asked about, and stays the same function until the
  // converter changes.
  const convertersFactoryInstance = useCallback(() => converter, [converter]);
  // The order of the spreads matters: the plan overrides the look, and the place of controls
  // overrides both.
  return (
    <GridCell
      {...look}
      {...place}
      {...(isControl && getControlPlace())}
      isActions={isActions}
      isFixedRight={isActions}
      isLastFixedRight={isActions}
      columnName={column.name}
      headers={groupHeaders ? `${groupHeaders} ${headId}` : headId}
      highlighterColor={highlighterColor}
    >
      <span
        className={contentClasses}
        title={getCellTooltip({
          cell: data[column.name] as ReportCellValue,
          convertersFactoryInstance,
        })}
      >
        {data._groupInfo ? (
          <GroupTotalCell columnName={column.name} dataTotals={data.totals} />
        ) : (
          <CellValueSingle
            data={data}
            column={column}
            reportContext={reportContext}
            rowDescription={rowDescription}
            convertersFactoryInstance={convertersFactoryInstance}
            isCompactView={look.isCompactView}
            isOverflowTable={false}
          />
        )}
      </span>
    </GridCell>
  );
});
