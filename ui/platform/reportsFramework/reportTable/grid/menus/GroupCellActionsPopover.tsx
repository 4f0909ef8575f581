/*
 * Renders the menu of a group level, with entries to sort, filter, ungroup and open the column's
 * settings. What it offers depends on its props: sorting needs a sortable column, filtering a
 * filterable one and a handler for the filter panel, and settings a level with a single column.
 * Sorting acts on the column, while filtering and ungrouping pass on the name of the group level.
 */
import { localize } from '@tovu/i18n';
import { ActionsPopover } from '../../../../components/popovers/menus/ActionsPopover';
import { ActionsPopoverSeparator } from '../../../../components/popovers/menus/ActionsPopoverSeparator';
import { ELLIPSIS } from '../../../../core/text/punctuation';
import { useOwnedReport, useReportFrame } from '../../../api/useReport';
import { showColumnSettings, sortByColumn } from '../../../columns/columnOperations';
import { ReportSortButton } from '../../../columns/ReportSortButton';
import { FilterTab } from '../../../model/filters/FilterTab';
import type { ReportColumn } from '../../../model/reportRecords';
import { getColumnSorting } from '../header/HeaderSortButton';
import type { GridPlan } from '../useGridPlan';
import { getMenuLook, renderMenuItem } from './menuItem';
import '../texts';

interface GroupCellActionsPopoverProps {
  /** The column by which the rows are grouped. */
  column: ReportColumn;
  /**
   * Identifies the level for the filter panel and for ungrouping, while groupLabel is what the
   * menu shows as its heading.
   */
  groupName: string;
  groupLabel: string;
  plan: GridPlan;
  /** Whether the group level consists of a single column. */
  isSimpleGrouping: boolean;
  onOpen: () => void;
  onClose: () => void;
}

/** The menu of a group level, in the header row of each of its groups. */
export function GroupCellActionsPopover({
  column,
  groupName,
  groupLabel,
  plan,
  isSimpleGrouping,
  onOpen,
  onClose,
}: GroupCellActionsPopoverProps) {
  const report = useOwnedReport();
  const { reportKey, onShowFiltersPanel } = useReportFrame();
  const { sortable, groupable, name, index } = column;
  // Comes after the hooks, which have to be called at each render. A column that is only
  // filterable gets no menu at all.
  if (!sortable && !groupable) return null;
  // Only undefined turns into true; with false, the ungroup entry stays in the menu but is
  // disabled.
  const { groupable: isGroupingAllowed = true } = plan;
  const { appliedSorting } = getColumnSorting(plan.sorting, column);
  const sort = (isDescending: boolean) => {
    // True if the chosen direction is already applied. With a descending sorting, choosing
    // descending passes null, and choosing ascending passes an item with isDescending set to
    // false.
    const isOver = appliedSorting && Boolean(appliedSorting.isDescending) === isDescending;
    const newSortItem = isOver ? null : { name, index, isDescending };
    sortByColumn(report, { newSortItem, column });
  };
  return (
    <ActionsPopover
      {...getMenuLook('group-cell-actions-popover')}
      ariaLabel={localize('reports.groupActions')}
      isUseAriaLabelForTitle={false}
      buttonClasses="m-box"
      iconClasses="icon-field-dpd"
      onOpen={onOpen}
      onClose={onClose}
    >
      <ActionsPopoverSeparator text={groupLabel} />
      {sortable &&
        (['asc', 'desc'] as const).map((direction) => (
          <ReportSortButton
            key={direction}
            direction={direction}
            isIconsLeft
            isSelected={
              appliedSorting && Boolean(appliedSorting.isDescending) === (direction === 'desc')
            }
            trackingIdPostfix={name}
            onClick={() => sort(direction === 'desc')}
          />
        ))}
      {column.filterable &&
        onShowFiltersPanel &&
        renderMenuItem({
          label: localize('reports.filterColumn'),
          icon: 'icon-filter',
          trackingId: '4305af06-4fc7-4784-9f8d-e9c4a11c4dc1',
          onClick: () => onShowFiltersPanel({ tab: FilterTab.COLUMN, groupName }),
        })}
      {sortable && groupable && <ActionsPopoverSeparator />}
      {groupable &&
        renderMenuItem({
          label: localize('reports.ungroup'),
          icon: 'icon-group',
          trackingId: '77fb93c1-ded8-4f82-ae4b-359468b29057',
          isDisabled: !isGroupingAllowed,
          // The action takes a list of group names, so a single level goes in as an array with one
          // entry.
          onClick: () => report.actions.onUngroup([groupName]),
        })}
      <ActionsPopoverSeparator />
      {isSimpleGrouping &&
        renderMenuItem({
          label: `${localize('reports.columnSettings')}${ELLIPSIS}`,
          icon: 'icon-settings',
          trackingId: 'bc5a4db7-01e0-45cb-89e4-ffc09397a228',
          onClick: () => void showColumnSettings(report, reportKey, column),
        })}
    </ActionsPopover>
  );
}
