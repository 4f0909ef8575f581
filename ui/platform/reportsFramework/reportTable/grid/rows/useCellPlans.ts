/*
 * Works out for each column what its cells have in common, so that rows needn't repeat it. A plan
 * is built afresh when an option changes, compared with the column's last one, and dropped if both
 * are equal. `useRowCells` depends on this: it recognizes cells by the identity of their plan when
 * it reuses elements, and caches attributes by it. Plans must therefore be replaced, never
 * altered.
 */
import { useMemo, useState } from 'react';
import { classNames } from '../../../../core/dom/domUtils';
import { columnAlignment, hasFigures } from '../../../model/columns/columnAlignment';
import type { ReportColumn } from '../../../model/reportRecords';
import { reportToggles } from '../../../model/reportToggles';
import type { RowPlan } from '../../useRowPlan';
import { type CellIndent, findCellIndent } from '../cellIndent';
import { getFixedCellPosition, isColumnFixedLeft } from '../fixedCells';
import { createCellId } from '../gridIds';

/** In px. Texts in wider columns wrap. */
const TRUNCATED_BELOW = 250;

/** What all cells of a column share. The object stays the same until one of its values changes. */
export interface CellPlan {
  column: ReportColumn;
  headId: string;
  align?: string;
  indent?: CellIndent;
  isFixedLeft: boolean;
  isLastFixedLeft: boolean;
  fixedPosition?: number;
  /**
   * Also true for the actions column, so `isActions` implies it.
   */
  isControl: boolean;
  isActions: boolean;
  contentClasses: string;
  /** Whether texts stay on one line, and end in "…" if they are too long. */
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

/** How the cells of each column are rendered. When a column changes, the other plans stay the same. */
export function useCellPlans(options: PlannedColumns) {
  // Kept in state to outlast renders, and weak so that plans go with their columns. A column that
  // arrives as a new object gets a new plan, even if its values are equal.
  const [known] = useState(() => new WeakMap<ReportColumn, CellPlan>());
  const { visibleColumns, actionsColumn, uniqueReportInstanceId, hasRowSelectionColumn } = options;
  const { hasGroups, lastFixedLeftColumnIndex, isCompactView } = options;
  return useMemo(() => {
    // The index of -1 marks the actions column, which isn't among the visible ones.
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
    // Both lists stay the same arrays until an option changes, which lets `renderRow` return an
    // unchanged row at once. The actions cell has to come last, at the right edge.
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

/**
 * Compares with `===`, so a field that holds a newly built object makes the plan count as changed.
 */
const isSamePlan = (before: CellPlan, after: CellPlan) =>
  (Object.keys(after) as (keyof CellPlan)[]).every((key) => before[key] === after[key]);

function planContent(
  column: ReportColumn,
  { isActions, isCompactView }: { isActions: boolean; isCompactView: boolean },
) {
  const isControl = isActions || Boolean(column.control);
  // A width that is missing or not a number becomes 0, which stands for no width of its own.
  const width = Number(column.format?.width) || 0;
  const isWhole = !isControl && hasFigures(column);
  // A width of 120 is narrow and one of 250 isn't. Without a width, only the modern look treats
  // the column as narrow. Figures and controls are never cut, however narrow the column.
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

/** Checkboxes and buttons stand beside the first line of texts. In the classic looks, they are centred. */
export const getControlPlace = () => ({
  paddingTop: reportToggles.hasFrozenFormats(),
  verticalAlign:
    reportToggles.isModern() && !reportToggles.hasFrozenFormats() ? ('center' as const) : undefined,
});
