import { localize } from '@tovu/i18n';
import { ActionsPopover } from '../../../../components/popovers/menus/ActionsPopover';
import { ActionsPopoverSeparator } from '../../../../components/popovers/menus/ActionsPopoverSeparator';
import { ELLIPSIS } from '../../../../core/text/punctuation';
import { FilterTab } from '../../../api/ReportActionsApi';
import type { ReportDataTableProps } from '../../../api/ReportDataTableProps';
import { ReportSortButton } from '../../../columns/ReportSortButton';
import type { ReportColumn, ReportSortItem } from '../../../model/reportRecords';
import type { SortItemHandler } from '../gridTypes';
import { getMenuLook, renderMenuItem } from './menuItem';
import '../texts';

interface GroupCellActionsPopoverProps {
  /** That of the group. */
  column: ReportColumn;
  groupName: string;
  groupLabel: string;
  appliedSorting?: ReportSortItem;
  isGroupingAllowed?: boolean;
  /** The group has no further columns. */
  isSimpleGrouping?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
  onSortItemChange?: SortItemHandler;
  onUngroup: (groupNames: readonly string[]) => void;
  onShowSettings?: (column: ReportColumn) => void;
  onShowFiltersPanel?: ReportDataTableProps['onShowFiltersPanel'];
}

/** What can be done with a level of groups, from the head of each. */
export function GroupCellActionsPopover({
  column,
  groupName,
  groupLabel,
  appliedSorting,
  isGroupingAllowed = true,
  isSimpleGrouping,
  onOpen,
  onClose,
  onSortItemChange,
  onUngroup,
  onShowSettings,
  onShowFiltersPanel,
}: GroupCellActionsPopoverProps) {
  const { sortable, groupable, name, index } = column;
  if (!sortable && !groupable) return null;
  const sort = (isDescending: boolean) => {
    const isOver = appliedSorting && Boolean(appliedSorting.isDescending) === isDescending;
    onSortItemChange?.({ newSortItem: isOver ? null : { name, index, isDescending }, column });
  };
  return (
    <ActionsPopover
      {...getMenuLook('group-cell-actions-popover')}
      ariaLabel={localize('reports.groupActions')}
      isUseAriaLabelForTitle={false}
      buttonClasses="m-box"
      iconClasses="icon-field-dpd"
      {...{ onOpen, onClose }}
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
          onClick: () => onUngroup([groupName]),
        })}
      <ActionsPopoverSeparator />
      {isSimpleGrouping &&
        onShowSettings &&
        renderMenuItem({
          label: `${localize('reports.columnSettings')}${ELLIPSIS}`,
          icon: 'icon-settings',
          trackingId: 'bc5a4db7-01e0-45cb-89e4-ffc09397a228',
          onClick: () => onShowSettings(column),
        })}
    </ActionsPopover>
  );
}
