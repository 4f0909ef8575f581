import { localize } from '@tovu/i18n';
import { type FocusEvent, memo, type RefObject, useLayoutEffect, useRef } from 'react';
import { focusWithoutScroll } from '../../../../core/scrolling/focusWithoutScroll';
import { useReport } from '../../../api/useReport';
import { isBackgroundExportInProcess } from '../../../model/ReportState';
import { reportToggles } from '../../../model/reportToggles';
import type { ColumnMoves } from '../../dragging/useColumnMoves';
import { ReportRowsSelector } from '../../rowSelection/ReportRowsSelector';
import { InlineFiltersButton } from '../filterRow/InlineFiltersToggle';
import { GridCell } from '../GridCell';
import { HeaderRowActionsMenu } from '../menus/HeaderRowActionsMenu';
import type { GridPlan } from '../useGridPlan';
import { GroupHeaderCell } from './GroupHeaderCell';
import { HeaderCell } from './HeaderCell';
import '../texts';

interface HeaderRowProps {
  plan: GridPlan;
  /** Lets the user select and move columns. `undefined` if columns can't be moved. */
  moves?: ColumnMoves;
  /** The names of the columns that the user has selected to move together. */
  selectedColumnNames: readonly string[];
  resizerLineRef: RefObject<HTMLDivElement | null>;
  /** Whether columns can be filtered, in a row that a button in the header shows. */
  hasFilterButton: boolean;
}

export const HeaderRow = memo(function HeaderRow({
  plan,
  moves,
  selectedColumnNames,
  resizerLineRef,
  hasFilterButton,
}: HeaderRowProps) {
  const { hasRowSelectionColumn, hasGroups, cells, actionsCell } = plan;
  const isDisabled = useReport(isBackgroundExportInProcess);
  const hasMenu = reportToggles.hasPinnedDrops();
  return (
    <tr className="c-grid-row m-header" {...useNextHead()}>
      {hasRowSelectionColumn && (
        <GridCell
          variant="header"
          isControl
          hasWideControl={plan.hasWideRowSelectionColumn}
          isFixedLeft
          isLastFixedLeft={plan.lastFixedLeftColumnIndex === undefined && !hasGroups}
          align="center"
          verticalAlign="center"
        >
          <ReportRowsSelector />
        </GridCell>
      )}
      {hasGroups && (
        <GroupHeaderCell plan={plan} isDisabled={isDisabled} resizerLineRef={resizerLineRef} />
      )}
      {cells.map((cell) => (
        <HeaderCell
          key={`${cell.column.name}_headerCell`}
          cell={cell}
          plan={plan}
          moves={moves}
          isDisabled={isDisabled}
          resizerLineRef={resizerLineRef}
          isSelected={selectedColumnNames.includes(cell.column.name)}
        />
      ))}
      <GridCell
        variant="header"
        cellId={actionsCell?.headId}
        isControl
        isActions={Boolean(actionsCell)}
        isFixedRight
        isLastFixedRight
        verticalAlign="center"
        {...(hasMenu && { columnName: localize('reports.actionsColumnName') })}
      >
        <div className="c-header-end">
          {hasFilterButton && <InlineFiltersButton />}
          {hasMenu && <HeaderRowActionsMenu isDisabled={isDisabled} />}
        </div>
      </GridCell>
    </tr>
  );
});
HeaderRow.displayName = 'HeaderRow';

/** When the user hides a column by its menu, focuses the menu of the column that takes its position. */
function useNextHead() {
  const row = useRef<HTMLTableRowElement>(null);
  const last = useRef<{ button: Element; place: number }>(null);
  useLayoutEffect(() => {
    const { button, place = 0 } = last.current ?? {};
    if (!button || button.isConnected) return;
    last.current = null;
    if (document.activeElement !== document.body) return;
    const heads = row.current?.cells;
    const find = (index: number) => heads?.[index]?.querySelector('[aria-haspopup]:enabled');
    focusWithoutScroll(find(place) ?? find(place - 1));
  });
  const onFocus = ({ target }: FocusEvent<HTMLTableRowElement>) => {
    const head = target.closest('th');
    // Ignores focus events of open menus: React passes them on, though menus stand outside of the row.
    if (head?.parentElement === row.current)
      last.current = { button: target, place: head.cellIndex };
  };
  return { ref: row, onFocus };
}
