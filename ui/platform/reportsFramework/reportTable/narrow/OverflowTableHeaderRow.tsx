/*
 * Renders the header of the narrow table: the selector for rows, a header cell for each shown
 * column and a cell that folds groups or rows. Sorting and filters come from the report's state
 * and are broken down per column here, so that the memoized cells get only what concerns them.
 * Folding is handled in useFolding, which derives the present state from the data and also closes
 * the rows when the last open group closes.
 */
import { localize } from '@tovu/i18n';
import { memo, useEffect, useRef } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { Icon } from '../../../components/icons/Icon';
import { classNames } from '../../../core/dom/domUtils';
import { useReport, useReportActions } from '../../api/useReport';
import type { SortItemChange } from '../../columns/columnOperations';
import { columnAlignment } from '../../model/columns/columnAlignment';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import { isAppliedFilter } from '../../model/filters/reportFilterUtils';
import { isBackgroundExportInProcess } from '../../model/ReportState';
import type { ReportColumn } from '../../model/reportRecords';
import { RowSelectionMode } from '../../model/reportRecords';
import { useAllGroupsArrow, useAllRowsArrow } from '../foldingArrows';
import { createCellId } from '../grid/gridIds';
import {
  type ColumnSorting,
  getColumnSorting,
  HeaderSortButton,
} from '../grid/header/HeaderSortButton';
import { ReportRowsSelector } from '../rowSelection/ReportRowsSelector';
import { ExpandCollapseGroupsRowsControl } from './ExpandCollapseGroupsRowsControl';
import type { NarrowPlan } from './useNarrowPlan';
import '../grid/texts';
import './texts';

interface HeaderRowProps {
  plan: NarrowPlan;
  /** Whether there are no rows, and so nothing to select or expand. */
  isEmpty: boolean;
  /**
   * Handed down to the sort button of each sortable column.
   */
  onSortItemChange: (change: SortItemChange) => void;
}

/** The header of the narrow table that shows a report's rows on phones. */
export const OverflowTableHeaderRow = memo(function HeaderRow(props: HeaderRowProps) {
  const { plan, isEmpty, onSortItemChange } = props;
  const { layout, uniqueReportInstanceId } = plan;
  const { filters, sorting } = useReport(({ filters, sorting }) => ({ filters, sorting }));
  // While a background export runs, all column headers are marked as disabled.
  const isDisabled = useReport(isBackgroundExportInProcess);
  // Selecting across all pages gets a wider cell, the same condition as for the wide selection
  // column in useGridPlan.
  const isWide = plan.reportRowSelectionMode === RowSelectionMode.MULTI_SELECT_ALL_PAGES;
  return (
    <tr>
      {plan.hasRowSelectionColumn && (
        <td
          className={classNames(
            'c-ot-column c-ot-column__rows-select fixed-column overflow-table-checkbox',
            { 'm-tiny-mode': layout.isTinyMode, 'm-wide': isWide },
          )}
        >
          {!isEmpty && <ReportRowsSelector />}
        </td>
      )}
      {layout.shownColumns.map((column) => {
        // A column may have no filter entry, or one that isn't applied. Neither shows the filter
        // icon.
        const filter = filters[column.name];
        return (
          <OverflowTableHeaderCell
            key={column.name}
            column={column}
            uniqueReportInstanceId={uniqueReportInstanceId}
            isDisabled={isDisabled}
            onSortItemChange={onSortItemChange}
            {...getColumnSorting(sorting, column)}
            isTinyMode={layout.isTinyMode}
            isFiltered={Boolean(filter && isAppliedFilter(filter))}
          />
        );
      })}
      {layout.hasFoldingColumn && <FoldingCell plan={plan} isEmpty={isEmpty} />}
    </tr>
  );
});

/** The header cell that expands and collapses all groups, all rows, or both in turn. */
function FoldingCell({ plan, isEmpty }: Pick<HeaderRowProps, 'plan' | 'isEmpty'>) {
  const { layout, hasGroups } = plan;
  // The cell has three cases. With groups and folded columns, the control steps through groups,
  // rows and both. With groups alone, a plain button folds the groups, and without groups it folds
  // the rows.
  const folding = useFolding(hasGroups);
  // With groups, "expand all" is offered only once all of them are collapsed. Without groups, a
  // single collapsed row is enough, so one click first opens the rest.
  const canOpen = hasGroups ? folding.isAllGroupsCollapsed : !folding.isAllRowsExpanded;
  return (
    <td
      className={classNames(`c-ot-column c-ot-column__${hasGroups ? 'groups' : 'rows'}-expand`, {
        'm-tiny-mode': layout.isTinyMode,
      })}
    >
      {!isEmpty && hasGroups && layout.hasDataRowOverflow && (
        <ExpandCollapseGroupsRowsControl {...folding} />
      )}
      {!isEmpty && !(hasGroups && layout.hasDataRowOverflow) && (
        <IconButton
          iconName={canOpen ? 'icon-link-arrow' : 'icon-show'}
          modifiers="m-small-icon"
          ariaLabel={localize(canOpen ? 'reports.expandAll' : 'reports.collapseAll')}
          trackingId="d3703dc4-a8bc-43c2-bb84-57a2260fb33d"
          onClick={hasGroups ? folding.onToggleAllGroups : folding.onToggleAllRows}
        />
      )}
    </td>
  );
}

/**
 * ColumnSorting adds the fields that getColumnSorting returns, which the header row spreads into
 * the cell.
 */
interface HeaderCellProps extends ColumnSorting, Pick<HeaderRowProps, 'onSortItemChange'> {
  column: ReportColumn;
  uniqueReportInstanceId: string;
  isDisabled: boolean;
  isTinyMode: boolean;
  isFiltered: boolean;
}

/** The header of a column. A click sorts by the column, as there is no room for a menu. */
const OverflowTableHeaderCell = memo(function HeaderCell({
  uniqueReportInstanceId,
  isTinyMode,
  ...props
}: HeaderCellProps) {
  // These props also go on to HeaderSortButton as a whole. The two taken out above serve only this
  // cell.
  const { column, isFiltered, isDisabled, appliedSorting } = props;
  const label = getColumnLabel(column);
  const content = (
    <>
      {isFiltered && (
        <span className="c-ot-column-icon-wrapper m-ot-column-icn-left">
          <Icon icon="icon-filter" title={localize('core.filters')} />
        </span>
      )}
      <span className="c-ot-column__label">{label}</span>
    </>
  );
  // Without an applied sorting this reads "ascending", so aria-sort below must check
  // appliedSorting first and is left out for an unsorted column.
  const direction = appliedSorting?.isDescending ? 'descending' : 'ascending';
  return (
    <th
      id={createCellId(uniqueReportInstanceId, column.name)}
      scope="col"
      className={classNames(
        `c-ot-column c-ot-column__default m-align-${columnAlignment(column)}`,
        column.headerCellClassName,
        {
          'fixed-column': column.isFixed,
          'm-tiny-mode': isTinyMode,
          'm-disabled': isDisabled,
          'm-active': isFiltered,
        },
      )}
      aria-label={label || undefined}
      aria-sort={appliedSorting && direction}
    >
      <div className="c-ot-wrap">
        {column.sortable ? <HeaderSortButton {...props}>{content}</HeaderSortButton> : content}
      </div>
    </th>
  );
});

/** Expands and collapses all groups or all rows at once. */
function useFolding(hasGroups: boolean) {
  const { onToggleGroupsExpand, onToggleRowsExpand } = useReportActions();
  // The whole data is needed, as both arrows are derived from its rows.
  const data = useReport((state) => state.data);
  const isAllGroupsCollapsed = useAllGroupsArrow(data);
  const isAllRowsExpanded = useAllRowsArrow(data);
  // An empty report doesn't count as closed. If it is then filled with collapsed groups only, that
  // is a change to closed, and the effect below runs its action.
  const isAllClosed = hasGroups && data.length > 0 && isAllGroupsCollapsed;
  // Starts with the present value, so a report that is closed when first rendered triggers
  // nothing.
  const wasAllClosed = useRef(isAllClosed);
  // Acts only on the step from not closed to closed, whichever way it came about, such as a click
  // on the last open group. While the groups stay closed, further renders send nothing.
  useEffect(() => {
    // Collapsing all groups also collapses their rows, which stay so when a group is expanded again.
    if (isAllClosed && !wasAllClosed.current) onToggleRowsExpand({ isExpanded: false });
    // Must come after the comparison, which would otherwise see the new value and never find a
    // change.
    wasAllClosed.current = isAllClosed;
  }, [isAllClosed, onToggleRowsExpand]);
  // The names match the props of ExpandCollapseGroupsRowsControl, since the result is spread into
  // it.
  return {
    isAllGroupsCollapsed,
    isAllRowsExpanded,
    // Both handlers send the wanted state and not a mere flip. When the control calls them in one
    // click, each uses the flags of the same render: with everything open, the groups get
    // isCollapsed true and the rows isExpanded false.
    onToggleAllGroups: () => onToggleGroupsExpand({ isCollapsed: !isAllGroupsCollapsed }),
    onToggleAllRows: () => onToggleRowsExpand({ isExpanded: !isAllRowsExpanded }),
  };
}
