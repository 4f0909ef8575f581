/*
 * Connects selecting, dragging and stepping columns with the saved settings of the report. The
 * rules decide what may move where, and are built anew when the visible columns, the pin limit or
 * a relevant selection change. Drags and menu steps both end in `drop`, which works out the
 * change, saves it, and gives `undefined` if nothing was saved. What follows a move, a message
 * about pinning or an announcement, therefore waits for a successful save. During a drag,
 * `showDrag` marks the landing place directly in the page.
 */
import { localize } from '@tovu/i18n';
import { type MouseEvent, useMemo, useRef } from 'react';
import { type DragStart, useDragging } from '../../../components/dragging/useDragging';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useWidthBreakpoints } from '../../../core/react/hooks/windowResizeHooks';
import { useOwnedReport, useReport, useReportFrame } from '../../api/useReport';
import { useStable } from '../../api/useStable';
import { showColumnFailure } from '../../columns/columnOperations';
import { isFreezeLimitReached } from '../../model/columns/columnFreeze';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import { reportToggles } from '../../model/reportToggles';
import type { RowPlan } from '../useRowPlan';
import { applyColumnDrop } from './applyColumnDrop';
import { createColumnRules, type MoveDirection } from './columnRules';
import { showDrag } from './showDrag';
import { selectByClick, useColumnSelection } from './useColumnSelection';
import './columnDragging.css';
import './texts';

/** What the headers need so that the user can select and move columns. */
export interface ColumnMoves {
  /**
   * A click without Ctrl, Cmd or Shift leaves the selection as it is.
   */
  onColumnSelect: (name: string, event: MouseEvent) => void;
  isColumnSelectable: (name: string) => boolean;
  /** Called when the user holds down the part of a header by which the column can be dragged. */
  startDrag: DragStart;
  canMoveColumn: (name: string, direction: MoveDirection) => boolean;
  /**
   * Also selects the column with its group, even if it can't move.
   */
  moveColumn: (name: string, direction: MoveDirection) => void;
}

/**
 * One shared array, so that the empty selection stays the same object from render to render.
 */
const NONE: readonly string[] = [];

/**
 * Lets the user move columns, by dragging one or several of them, or step by step from a column's menu.
 * `moves` is `undefined` where the window is too narrow.
 */
export function useColumnMoves({
  visibleColumns,
  hasGroups,
  hasRowSelectionColumn,
}: Pick<RowPlan, 'visibleColumns' | 'hasGroups' | 'hasRowSelectionColumn'>) {
  const report = useOwnedReport();
  const { getState, actions, dataTableScrollableRef: tableRef } = report;
  const { onColumnOperationAnnounce } = useReportFrame();
  const isLimitReached = useReport(isFreezeLimitReached);
  // Counts as narrow as long as no breakpoint has given a value.
  const [isWide = false] = useWidthBreakpoints({ 639.98: true });
  const isEnabled = isWide && reportToggles.hasColumnMoves();
  const [selectedColumnNames, select] = useColumnSelection(tableRef);
  // Sets state while rendering, which React answers by rendering again at once. The check of the
  // length is needed, as a new empty array each time would make this endless.
  if (!isEnabled && selectedColumnNames.length > 0) select([]);

  // Needed only if drops can't pin columns. Omitted otherwise, so that headers don't render again.
  const firstSelectedName = reportToggles.hasPinnedDrops() ? undefined : selectedColumnNames[0];
  const rules = useMemo(
    () =>
      createColumnRules({
        visibleColumns,
        firstSelectedName,
        isFreezeLimitReached: isLimitReached,
      }),
    [visibleColumns, isLimitReached, firstSelectedName],
  );

  /** Saves the new order. Resolves with the result, or with `undefined` if no column has moved. */
  const drop = async (
    draggedName: string,
    targetName: string,
    selectedNames: readonly string[],
  ) => {
    // Read at the time of the drop, so that the change builds on the current fields rather than on
    // those of the last render.
    const { fields, frozenColumnsLimit } = getState();
    const result = applyColumnDrop({
      draggedName,
      targetName,
      selectedNames,
      fields,
      visibleColumns,
      frozenColumnsLimit,
    });
    if (!result) return undefined;
    try {
      await actions.onSaveReportColumnSettings(result.change);
    } catch (error) {
      // The failure is shown here. Callers get `undefined`, as if nothing had moved, and so add no
      // message or announcement of their own.
      showColumnFailure(report, error);
      return undefined;
    }
    return result;
  };

  // Lives from `onStart` to `onEnd`. A ref is enough, since the marks are set in the page and need
  // no render.
  const shown = useRef<ReturnType<typeof showDrag>>(undefined);
  const { startDrag, dragLayer } = useDragging(isEnabled, {
    isSideways: true,
    className: 'c-column-drag-overlay__wrapper',
    // Looks up the header under the mouse. Headers outside of this table are ignored, and one that
    // can't take the dragged column counts as no target, so a drop there changes nothing.
    findTarget({ x, y }, dragged) {
      const head = document.elementFromPoint(x, y)?.closest<HTMLElement>('thead th');
      const name = head?.dataset.columnName;
      if (!name || !tableRef.current?.contains(head)) return undefined;
      return rules.isColumnDroppable(name, dragged) ? name : undefined;
    },
    renderLabel: (dragged) => (
      <div className="c-column-drag-overlay c-drag-label">
        {selectedColumnNames.length > 1
          ? localize('reports.movingNColumns', [selectedColumnNames.length])
          : getColumnLabel(visibleColumns.find(({ name }) => name === dragged))}
      </div>
    ),
    onStart(dragged) {
      shown.current = showDrag(tableRef.current);
      // Dragging a column outside of the selection replaces the selection with that column and its
      // group; dragging a selected one takes all selected columns along.
      if (!selectedColumnNames.includes(dragged)) select(rules.getColumnGroup(dragged));
    },
    onMove(dragged, { target, isAtHome }) {
      // A selected column gets no mark, as it is itself being moved.
      const isOther = target && !selectedColumnNames.includes(target);
      // A column that comes from the left lands after its target, one from the right before it.
      const side = target && rules.isBefore(dragged, target) ? 'right' : 'left';
      shown.current?.update({
        target: isOther ? { name: target, side } : undefined,
        isRefused: reportToggles.hasPinnedDrops() && !target && !isAtHome,
      });
    },
    // The message is set if only some of the dropped columns could be pinned. It waits for the
    // save, so a failed drop shows just the failure.
    async onDrop(dragged, target) {
      const result = target ? await drop(dragged, target, selectedColumnNames) : undefined;
      if (result?.message) actions.onAddPartialFreezeMessage(result.message);
    },
    onEnd: () => shown.current?.end(),
  });

  const moveColumn = useEvent(async (name: string, direction: MoveDirection) => {
    const target = rules.findStepTarget(name, direction);
    select(rules.getColumnGroup(name));
    if (!target || !(await drop(name, target.name, [name]))) return;
    // Cells that come before the first visible column, for selecting rows and for groups, count in
    // the position that is read out.
    const cellsBefore = Number(hasRowSelectionColumn) + Number(hasGroups);
    // `place` counts from zero: index 1 with a column for selecting rows and no groups gives 1 + 1
    // + 1 = 3.
    const position = target.place + 1 + cellsBefore;
    const label = getColumnLabel(visibleColumns.find((column) => column.name === name));
    onColumnOperationAnnounce?.(localize('reports.columnMovedToPosition', [position, label]));
  });
  const onColumnSelect = useEvent<Parameters<ColumnMoves['onColumnSelect']>, void>((name, event) =>
    select(
      selectByClick({ name, event, selectedNames: selectedColumnNames, visibleColumns, rules }),
    ),
  );
  const moves: ColumnMoves = useStable({
    onColumnSelect,
    startDrag,
    moveColumn,
    isColumnSelectable: rules.isColumnSelectable,
    canMoveColumn: rules.canMoveColumn,
  });
  // Without `moves`, headers have nothing to call. `dragLayer` is returned in both cases, so the
  // caller can render it in the same place.
  return isEnabled
    ? { selectedColumnNames, moves, dragLayer }
    : { selectedColumnNames: NONE, moves: undefined, dragLayer };
}
