import { useMemo, useState } from 'react';
import { classNames } from '../../../../core/dom/domUtils';
import { columnAlignment, hasFigures } from '../../../model/columns/columnAlignment';
import type { ReportColumn } from '../../../model/reportRecords';
import { reportToggles } from '../../../model/reportToggles';
import type { RowPlan } from '../../useRowPlan';
import { type CellIndent, findCellIndent } from '../cellIndent';
import { getFixedCellPosition, isColumnFixedLeft } from '../fixedCells';
import { createCellId } from '../gridIds';

/** In px. Wider columns break their texts. */
const TRUNCATED_BELOW = 250;

/** What all cells of a column share. It is the same for as long as nothing in it changes. */
export interface CellPlan {
  column: ReportColumn;
  /** The id of the column's head. */
  headId: string;
  align?: string;
  indent?: CellIndent;
  isFixedLeft: boolean;
  isLastFixedLeft: boolean;
  fixedPosition?: number;
  isControl: boolean;
  isActions: boolean;
  contentClasses: string;
  /** Its texts take one line, and end in "…" where that is too short. */
  isCut: boolean;
}

interface PlannedColumns
  extends Pick<
    RowPlan,
    | 'visibleColumns'
    | 'uniqueReportInstanceId'
    | 'hasRowSelectionColumn'
    | 'hasGroups'
    | 'isCompactView'
  > {
  actionsColumn?: ReportColumn;
  lastFixedLeftColumnIndex?: number;
}

/** So that a column that moves or changes leaves the cells of all others alone. */
export function useCellPlans(options: PlannedColumns) {
  const [known] = useState(() => new WeakMap<ReportColumn, CellPlan>());
  const { visibleColumns, actionsColumn, uniqueReportInstanceId, hasRowSelectionColumn } = options;
  const { hasGroups, lastFixedLeftColumnIndex, isCompactView } = options;
  return useMemo(() => {
    const plan = (column: ReportColumn, index = -1) => {
      const isFixedLeft = isColumnFixedLeft(column, hasGroups);
      const fresh: CellPlan = {
        ...planContent(column, { isActions: index < 0, isCompactView }),
        indent: findCellIndent(visibleColumns, index, hasRowSelectionColumn || hasGroups),
        headId: createCellId(uniqueReportInstanceId, column.name),
        isFixedLeft,
        ...getFixedCellPosition({
          index,
          lastFixedLeftColumnIndex,
          hasRowSelectionColumn,
          hasGroups,
          isFixedLeft,
        }),
      };
      const before = known.get(column);
      if (before && isSamePlan(before, fresh)) return before;
      known.set(column, fresh);
      return fresh;
    };
    const cells = visibleColumns.map((column, index) => plan(column, index));
    const actionsCell = actionsColumn && plan(actionsColumn);
    return { cells, actionsCell, cellsOfRow: actionsCell ? [...cells, actionsCell] : cells };
  }, [
    known,
    visibleColumns,
    actionsColumn,
    uniqueReportInstanceId,
    hasRowSelectionColumn,
    hasGroups,
    lastFixedLeftColumnIndex,
    isCompactView,
  ]);
}

const isSamePlan = (before: CellPlan, after: CellPlan) =>
  (Object.keys(after) as (keyof CellPlan)[]).every((key) => before[key] === after[key]);

function planContent(
  column: ReportColumn,
  { isActions, isCompactView }: { isActions: boolean; isCompactView: boolean },
) {
  const isControl = isActions || Boolean(column.control);
  const width = Number(column.format?.width) || 0;
  const isWhole = !isControl && hasFigures(column);
  const isNarrow = width < TRUNCATED_BELOW && (width > 0 || reportToggles.isModern());
  return {
    column,
    isControl,
    isActions,
    align: columnAlignment(column),
    isCut: isNarrow && !isWhole && !isControl,
    contentClasses: classNames('c-main-row-cell__content', {
      'm-no-padding': isControl,
      'm-unrestricted-width': width > 0,
      'm-whole': isWhole,
      'm-compact': isCompactView,
    }),
  };
}

/** Boxes and buttons stand beside the first line of the texts, and in the older looks in the middle. */
export const getControlPlace = () => ({
  paddingTop: reportToggles.hasFrozenFormats(),
  verticalAlign:
    reportToggles.isModern() && !reportToggles.hasFrozenFormats() ? ('center' as const) : undefined,
});
