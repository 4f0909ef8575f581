/*
 * Lists the filters of a report's columns in one tab. Repeatable columns are flattened first, then
 * columns that can't be filtered drop out, and the rest is split into grouped and ungrouped ones.
 * The tab stores no filters: an item finds its own in `filters` by column name and reports each
 * edit to `onChange` without a typing pause. To stay quick with many columns, the ungrouped items
 * are mounted in steps and all items are memoized.
 */
import { localize } from '@tovu/i18n';
import { memo, startTransition, useEffect, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { NoData } from '../../../components/display/NoData';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { flattenRepeatableColumns } from '../../model/columns/repeatableColumnsUtils';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import { getFilterEditState } from '../../model/filters/reportFilterUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { ColumnFilterLabelValue } from './ColumnFilterLabelValue';
import type { ColumnFiltersTabProps } from './columnFilterProps';
import { isColumnFilterable } from './isColumnFilterable';
import type { PanelColumnFilter } from './panelFilters';
import '../texts';
import './columnFilters.css';

/** The filters of all columns that support one. Columns by which the report is grouped come first. */
export function ColumnFiltersTab({
  filters,
  columns,
  groups,
  focusedFieldName,
  onClearAll,
  onChange,
}: ColumnFiltersTabProps) {
  const groupedNames = (groups ?? []).flatMap(({ field_names = [] }) => field_names);
  const filterable = flattenRepeatableColumns({ columns }).filter(isColumnFilterable);
  // Follows the order of the groups, not that of the columns. A grouped name without a filterable
  // column gives `[]`, which `flatMap` removes.
  const grouped = groupedNames.flatMap(
    (name) => filterable.find((column) => column.name === name) ?? [],
  );
  const ungrouped = filterable.filter((column) => !grouped.includes(column));
  // Owners may pass a new function on each render, as an inline arrow does. Given directly to the
  // items, it would defeat their memoization.
  const change = useEvent(onChange);
  // Counts only ungrouped columns; the grouped ones are rendered in full from the start.
  const rendered = useGrowingCount(ungrouped.length);
  // `focusedFieldName` takes effect only in the grouped part. A column that is merely ungrouped
  // doesn't take the focus.
  const render = (column: ReportColumn, isGrouped: boolean) => (
    <ColumnFilterItem
      key={column.name}
      column={column}
      isGrouped={isGrouped}
      filter={filters[column.name]}
      isFocused={isGrouped && column.name === focusedFieldName}
      onChange={change}
    />
  );
  return (
    <div className="c-column-filters-tab">
      {filterable.length > 0 && (
        <StyledButton
          label={localize('reports.clearFilters')}
          buttonClasses="btn-ctrl capitalize m-right-offset u-float-right"
          onClick={onClearAll}
        />
      )}
      {filterable.length === 0 && <NoData message={localize('reports.noColumnFilters')} />}
      <ul className="c-column-filters-tab__filters-list">
        {grouped.length > 0 && (
          <li className="column-filter-label">{localize('reports.groupedColumns')}</li>
        )}
        {grouped.map((column) => render(column, true))}
        {ungrouped.slice(0, rendered).map((column) => render(column, false))}
      </ul>
    </div>
  );
}

/** The number of filters to render: at first enough to fill the screen, then more step by step. */
function useGrowingCount(total: number) {
  const [count, setCount] = useState(20);
  useEffect(() => {
    // The count may pass the total: for 50 columns it goes 20, 40, 60 and stops, and `slice`
    // ignores the excess. If columns are added later, it grows on from where it was.
    if (count >= total) return undefined;
    // The timer lets the browser paint between two steps, and the transition lets React put urgent
    // updates such as typing before the new items.
    const timer = setTimeout(() => startTransition(() => setCount(count + 20)));
    return () => clearTimeout(timer);
  }, [count, total]);
  return count;
}

interface ItemProps extends Pick<ColumnFiltersTabProps, 'onChange'> {
  column: ReportColumn;
  /**
   * Undefined while the column has no filter.
   */
  filter?: PanelColumnFilter;
  isGrouped: boolean;
  isFocused: boolean;
}

/** Memoized, so that typing renders only the filter that changes. */
const ColumnFilterItem = memo(function ColumnFilterItem({
  column,
  filter,
  isGrouped,
  isFocused,
  onChange,
}: ItemProps) {
  const { name, parentName, index, data_type, server_data_type } = column;
  const { filterValue, appliedOperator } = getFilterEditState(filter, column);
  // The `Tab` in both ids keeps them apart from those of `ColumnFilter`, so the same column's menu
  // and this tab can be on the page together. The two ids joined also label the value's input.
  const labelId = `${name}_columnFilterTabLabel`;
  const selectId = `${name}_columnFilterTabSelect`;
  return (
    <li className={`column-filter-single ${isGrouped ? 'grouped' : 'ungrouped'}`}>
      <ColumnFilterLabelValue
        name={name}
        parentName={parentName}
        index={index}
        filterValue={filterValue}
        labelId={labelId}
        selectId={selectId}
        isFocused={isFocused}
        label={getColumnLabel(column)}
        dataType={data_type}
        serverDataType={server_data_type}
        selectedOperator={appliedOperator}
        allSupportedOperators={column.filter?.operators}
        inputAriaLabelledBy={`${labelId} ${selectId}`}
        isApplyOnChangeImmediately
        onChange={onChange}
        onOperatorChange={onChange}
      />
    </li>
  );
});
