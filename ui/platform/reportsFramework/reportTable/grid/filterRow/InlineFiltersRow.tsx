import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { IconButton } from '../../../../components/buttons/IconButton';
import { isColumnFilterable } from '../../../filters/columns/isColumnFilterable';
import { LoadedColumnFilterLabelValue } from '../../../filters/columns/loadedFilters';
import type { PanelColumnFilter, PanelFilterMap } from '../../../filters/columns/panelFilters';
import { getFilterEditState } from '../../../model/filters/reportFilterUtils';
import type { ReportColumn } from '../../../model/reportRecords';
import { reportToggles } from '../../../model/reportToggles';
import { getFixedCellPosition, isColumnFixedLeft } from '../fixedCells';
import { GridCell, type GridCellProps } from '../GridCell';
import { createCellId } from '../gridIds';
import type { GridProps } from '../gridTypes';
import { isGroupCellLastFixed } from '../header/HeaderRow';
import type { GridFilters } from './useGridFilters';
import '../texts';
import './inlineFilters.css';

interface InlineFiltersRowProps
  extends Pick<
    GridProps,
    | ('groupedColumns' | 'hasRowSelectionColumn' | 'hasWideRowSelectionColumn')
    | ('isLoadingPrevented' | 'uniqueReportInstanceId')
  > {
  /** Those in sight. */
  columns: readonly ReportColumn[];
  /** As they are edited. */
  filters: PanelFilterMap;
  gridFilters: GridFilters;
  hasGroups: boolean;
  isDisabled: boolean;
  isGroupColumnFixed: boolean;
  lastFixedLeftColumnIndex?: number;
}

/** Below the head: what each column has to be for its row to show. */
export const InlineFiltersRow = memo(function InlineFiltersRow(props: InlineFiltersRowProps) {
  const { columns, filters, gridFilters, hasGroups, hasRowSelectionColumn, isDisabled } = props;
  const { lastFixedLeftColumnIndex, isGroupColumnFixed, groupedColumns } = props;
  const { uniqueReportInstanceId } = props;
  return (
    <tr className="c-grid-row m-header m-inline-filters">
      {hasRowSelectionColumn && (
        <GridCell
          variant="inline-filter"
          isControl
          hasWideControl={props.hasWideRowSelectionColumn}
          isFixedLeft
          isLastFixedLeft={lastFixedLeftColumnIndex === undefined && !hasGroups}
        />
      )}
      {hasGroups && (
        <GridCell
          variant="inline-filter"
          isFixedLeft={isGroupColumnFixed}
          fixedPosition={Number(hasRowSelectionColumn ?? 0)}
          isLastFixedLeft={isGroupCellLastFixed({
            ...{ lastFixedLeftColumnIndex, isGroupColumnFixed, groupedColumns },
          })}
        />
      )}
      {columns.map((column, index) => (
        <InlineFilterCell
          key={`${column.name}_filterCell`}
          {...{ column, gridFilters, isDisabled }}
          filter={filters[column.name]}
          cellId={createCellId(uniqueReportInstanceId, column.name)}
          isFixedLeft={isColumnFixedLeft(column, hasGroups)}
          {...getFixedCellPosition({
            ...{ index, lastFixedLeftColumnIndex, hasRowSelectionColumn, hasGroups },
            isFixedLeft: isColumnFixedLeft(column, hasGroups),
          })}
        />
      ))}
      <GridCell variant="inline-filter" isFixedRight isLastFixedRight>
        <InlineFilterButtons
          {...{ gridFilters, isDisabled }}
          isLoadingPrevented={props.isLoadingPrevented}
        />
      </GridCell>
    </tr>
  );
});

interface InlineFilterCellProps
  extends Pick<GridCellProps, 'isFixedLeft' | 'isLastFixedLeft' | 'fixedPosition'> {
  column: ReportColumn;
  filter?: PanelColumnFilter;
  gridFilters: GridFilters;
  cellId: string;
  isDisabled: boolean;
}

const InlineFilterCell = memo(function InlineFilterCell({
  column,
  filter,
  gridFilters,
  cellId,
  isDisabled,
  ...place
}: InlineFilterCellProps) {
  const { name, index, parentName, data_type, server_data_type } = column;
  const { filterValue, appliedOperator } = getFilterEditState(filter, column);
  const labelId = `${cellId}_headerCell`;
  const selectId = `${cellId}_inlineFilterSelect`;
  return (
    <GridCell
      {...place}
      variant="inline-filter"
      columnName={name}
      onClick={(event) => event.stopPropagation()}
    >
      {isColumnFilterable(column) && (
        <div className="c-inline-filter-cell">
          <div className="c-inline-filter-cell__content">
            <LoadedColumnFilterLabelValue
              isInline
              {...{ name, index, parentName, filterValue, selectId, isDisabled }}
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
  isLoadingPrevented: boolean;
}

const InlineFilterButtons = memo(function InlineFilterButtons({
  gridFilters,
  isDisabled,
  isLoadingPrevented,
}: InlineFilterButtonsProps) {
  const modifiers = reportToggles.isModern() ? ['m-compact', 'm-small-icon'] : ['m-box'];
  return (
    <div className="c-inline-filter-control">
      <IconButton
        iconName="icon-update"
        title={localize('reports.applyFilter')}
        ariaLabel={localize('reports.reloadWithFilters')}
        isDisabled={isLoadingPrevented || isDisabled}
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
