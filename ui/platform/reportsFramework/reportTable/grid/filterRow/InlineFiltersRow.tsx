/*
 * Renders the grid's row of inline filters: optional cells for checkboxes and groups, a cell for
 * each planned column, and a cell with the buttons at the right. The applied filters, overlaid
 * with unapplied edits, are read from the report's state and handed down by column name. What the
 * user types goes back through `gridFilters.edit`, which stores it without applying it. Enter or
 * the reload button then applies the edits together.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { IconButton } from '../../../../components/buttons/IconButton';
import { useReport } from '../../../api/useReport';
import { isColumnFilterable } from '../../../filters/columns/isColumnFilterable';
import { LoadedColumnFilterLabelValue } from '../../../filters/columns/loadedFilters';
import type { PanelColumnFilter } from '../../../filters/columns/panelFilters';
import { getFilterEditState } from '../../../model/filters/reportFilterUtils';
import { isBackgroundExportInProcess, isLoadingPrevented } from '../../../model/ReportState';
import { reportToggles } from '../../../model/reportToggles';
import { GridCell } from '../GridCell';
import type { CellPlan } from '../rows/useCellPlans';
import type { GridPlan } from '../useGridPlan';
import { type GridFilters, listGridFilters, useGridFilters } from './useGridFilters';
import '../texts';
import './inlineFilters.css';

/** The row below the headers with a filter for each column. */
export const InlineFiltersRow = memo(function InlineFiltersRow({ plan }: { plan: GridPlan }) {
  // The checkbox cell is the last fixed one only if there is neither a fixed column nor a groups'
  // column. It gets no `fixedPosition`, so it has no inline offset. The groups' cell takes
  // position 1 behind checkboxes and 0 without them.
  const { hasGroups, hasRowSelectionColumn, lastFixedLeftColumnIndex } = plan;
  // The same object is returned until the report, the checker or the embedded flag changes. The
  // memoized cells and buttons rely on this to skip renders.
  const gridFilters = useGridFilters();
  // While an export runs in the background, the editors and both buttons are disabled.
  const isDisabled = useReport(isBackgroundExportInProcess);
  // Edits override applied filters of the same column. An unchanged filter is converted to the
  // same object as before, so typing in one column needn't render the editors of the others. A new
  // `columns` array makes all filters convert again.
  const filters = listGridFilters(
    useReport(({ filters, filterEdits, columns }) => ({ filters, filterEdits, columns })),
  );
  return (
    <tr className="c-grid-row m-header m-inline-filters">
      {hasRowSelectionColumn && (
        <GridCell
          variant="inline-filter"
          isControl
          hasWideControl={plan.hasWideRowSelectionColumn}
          isFixedLeft
          isLastFixedLeft={lastFixedLeftColumnIndex === undefined && !hasGroups}
        />
      )}
      {hasGroups && (
        <GridCell
          variant="inline-filter"
          isFixedLeft={plan.isGroupColumnFixed}
          fixedPosition={Number(hasRowSelectionColumn)}
          isLastFixedLeft={plan.isGroupColumnLastFixed}
        />
      )}
      {plan.cells.map((cell) => (
        <InlineFilterCell
          key={`${cell.column.name}_filterCell`}
          cell={cell}
          gridFilters={gridFilters}
          isDisabled={isDisabled}
          filter={filters[cell.column.name]}
        />
      ))}
      <GridCell variant="inline-filter" isFixedRight isLastFixedRight>
        <InlineFilterButtons gridFilters={gridFilters} isDisabled={isDisabled} />
      </GridCell>
    </tr>
  );
});

interface InlineFilterCellProps {
  cell: CellPlan;
  /**
   * Undefined if the column has neither an applied filter nor an edit.
   */
  filter?: PanelColumnFilter;
  gridFilters: GridFilters;
  isDisabled: boolean;
}

/**
 * The cell is there even for a column that can't be filtered, but then stays empty, so that the
 * columns keep their places. Clicks stop here and don't reach React handlers further up.
 */
const InlineFilterCell = memo(function InlineFilterCell({
  cell: { column, headId, isFixedLeft, isLastFixedLeft, fixedPosition },
  filter,
  gridFilters,
  isDisabled,
}: InlineFilterCellProps) {
  const { name, index, parentName, data_type, server_data_type } = column;
  const { filterValue, appliedOperator } = getFilterEditState(filter, column);
  const labelId = `${headId}_headerCell`;
  // The value's input is labelled by the header cell and this select together, so its accessible
  // name has both the column and the operator, as in "Name like". Both ids must match those of the
  // rendered elements.
  const selectId = `${headId}_inlineFilterSelect`;
  return (
    <GridCell
      isFixedLeft={isFixedLeft}
      isLastFixedLeft={isLastFixedLeft}
      fixedPosition={fixedPosition}
      variant="inline-filter"
      columnName={name}
      onClick={(event) => event.stopPropagation()}
    >
      {isColumnFilterable(column) && (
        <div className="c-inline-filter-cell">
          <div className="c-inline-filter-cell__content">
            <LoadedColumnFilterLabelValue
              isInline
              name={name}
              index={index}
              parentName={parentName}
              filterValue={filterValue}
              selectId={selectId}
              isDisabled={isDisabled}
              dataType={data_type}
              serverDataType={server_data_type}
              selectedOperator={appliedOperator}
              allSupportedOperators={column.filter?.operators}
              filtersAppliedChecker={gridFilters.filtersAppliedChecker}
              isOnFocusChangeDisabled
              isErrorHiddenFromOuterScope
              selectAriaLabelledBy={labelId}
              inputAriaLabelledBy={`${labelId} ${selectId}`}
              onChange={gridFilters.edit}
              onOperatorChange={gridFilters.edit}
              onEnterPress={() => void gridFilters.apply(name)}
            />
          </div>
        </div>
      )}
    </GridCell>
  );
});

interface InlineFilterButtonsProps {
  gridFilters: GridFilters;
  isDisabled: boolean;
}

/**
 * The reload button calls `apply` through an arrow function, because the click event would
 * otherwise arrive as the column name. Without a name, no single column's errors hold back the
 * others, whereas Enter passes its column and stops if that filter is invalid.
 */
const InlineFilterButtons = memo(function InlineFilterButtons({
  gridFilters,
  isDisabled,
}: InlineFilterButtonsProps) {
  // Blocks just the reload button: while loading is prevented, the filters can still be cleared.
  const isWaiting = useReport(isLoadingPrevented);
  const modifiers = reportToggles.isModern() ? ['m-compact', 'm-small-icon'] : ['m-box'];
  return (
    <div className="c-inline-filter-control">
      <IconButton
        iconName="icon-update"
        title={localize('reports.applyFilter')}
        ariaLabel={localize('reports.reloadWithFilters')}
        isDisabled={isWaiting || isDisabled}
        trackingId="64c92a1c-c146-46fe-9088-ac7b0f54bd2b"
        modifiers={modifiers}
        onClick={() => gridFilters.apply()}
      />
      <IconButton
        iconName="icon-clear-field"
        title={localize('reports.clearValues')}
        ariaLabel={localize('reports.clearColumnFilters')}
        isDisabled={isDisabled}
        trackingId="a5b6acc0-e199-4cab-94a6-b52590533191"
        modifiers={modifiers}
        onClick={gridFilters.clearAll}
      />
    </div>
  );
});
