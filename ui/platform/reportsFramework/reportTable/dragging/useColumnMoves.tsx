import { localize } from '@tovu/i18n';
import { useMemo, useRef } from 'react';
import { useDragging } from '../../../components/dragging/useDragging';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import { reportToggles } from '../../model/reportToggles';
import type { ColumnDragAndDropApi, GridProps } from '../grid/gridTypes';
import { applyColumnDrop } from './applyColumnDrop';
import { createColumnRules, type MoveDirection } from './columnRules';
import { showDrag } from './showDrag';
import { selectByClick, useColumnSelection } from './useColumnSelection';
import './columnDragging.css';
import './texts';

type MovableTable = Pick<
  GridProps,
  | ('visibleColumns' | 'selectedFields' | 'frozenColumnsLimit' | 'isFreezeLimitReached')
  | ('groups' | 'hasRowSelectionColumn' | 'dataTableScrollableRef' | 'onColumnChangeFailure')
  | ('onSaveReportColumnSettings' | 'onColumnOperationAnnounce' | 'onAddPartialFreezeMessage')
>;

/** Columns that go elsewhere: dragged, alone or several at once, or step by step by their menu. */
export function useColumnMoves(table: MovableTable, isDndEnabled: boolean) {
  const { visibleColumns, isFreezeLimitReached, dataTableScrollableRef: tableRef } = table;
  const [selectedColumnNames, select] = useColumnSelection(tableRef);
  if (!isDndEnabled && selectedColumnNames.length > 0) select([]);

  // What was chosen first matters only to the older rules. Without it, all heads stay as they are.
  const firstSelectedName = reportToggles.hasPinnedDrops() ? undefined : selectedColumnNames[0];
  const rules = useMemo(
    () => createColumnRules({ visibleColumns, isFreezeLimitReached, firstSelectedName }),
    [visibleColumns, isFreezeLimitReached, firstSelectedName],
  );

  /** Fulfils with whether they have moved, and what to say about it. */
  const drop = async (
    draggedName: string,
    targetName: string,
    selectedNames: readonly string[],
  ) => {
    const { selectedFields: fields, frozenColumnsLimit } = table;
    const result = applyColumnDrop({
      ...{ draggedName, targetName, selectedNames, fields, visibleColumns, frozenColumnsLimit },
    });
    if (!result) return undefined;
    try {
      await table.onSaveReportColumnSettings(result.change);
    } catch (error) {
      table.onColumnChangeFailure(error);
      return undefined;
    }
    return result;
  };

  const shown = useRef<ReturnType<typeof showDrag>>(undefined);
  const { startDrag, dragLayer } = useDragging(isDndEnabled, {
    isSideways: true,
    className: 'c-column-drag-overlay__wrapper',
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
      if (!selectedColumnNames.includes(dragged)) select(rules.getColumnGroup(dragged));
    },
    onMove(dragged, { target, isAtHome }) {
      const isOther = target && !selectedColumnNames.includes(target);
      const side = target && rules.isBefore(dragged, target) ? 'right' : 'left';
      shown.current?.update({
        target: isOther ? { name: target, side } : undefined,
        isRefused: reportToggles.hasPinnedDrops() && !target && !isAtHome,
      });
    },
    async onDrop(dragged, target) {
      const result = target ? await drop(dragged, target, selectedColumnNames) : undefined;
      if (result?.message) table.onAddPartialFreezeMessage(result.message);
    },
    onEnd: () => shown.current?.end(),
  });

  const moveColumn = useEvent(async (name: string, direction: MoveDirection) => {
    const target = rules.findStepTarget(name, direction);
    select(rules.getColumnGroup(name));
    if (!target || !(await drop(name, target.name, [name]))) return;
    const cellsBefore = Number(table.hasRowSelectionColumn ?? 0) + (table.groups?.length ? 1 : 0);
    const position = target.place + 1 + cellsBefore;
    const label = getColumnLabel(visibleColumns.find((column) => column.name === name));
    table.onColumnOperationAnnounce?.(localize('reports.columnMovedToPosition', [position, label]));
  });
  const onColumnSelect = useEvent<Parameters<ColumnDragAndDropApi['onColumnSelect']>, void>(
    (name, event) =>
      select(
        selectByClick({ name, event, selectedNames: selectedColumnNames, visibleColumns, rules }),
      ),
  );
  const moves: ColumnDragAndDropApi = {
    ...{ selectedColumnNames, onColumnSelect, startDrag, moveColumn },
    isColumnSelectable: rules.isColumnSelectable,
    canMoveColumn: rules.canMoveColumn,
  };
  return { moves, dragLayer };
}
