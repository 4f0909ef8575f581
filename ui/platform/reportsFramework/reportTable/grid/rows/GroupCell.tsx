import { useState } from 'react';
import type { ReportContext } from '../../../../components/lookupsReportBased/common/reportContract';
import { classNames } from '../../../../core/dom/domUtils';
import type { ReportDataTableProps } from '../../../api/ReportDataTableProps';
import type { ConvertersFactory } from '../../../converters/ConvertersFactory';
import { ControlColumnsActionsPopover } from '../../../converters/rowMenu/ControlColumnsActionsPopover';
import { getGroupLabel } from '../../../model/columns/reportColumnUtils';
import type { ReportColumn, ReportDataRow, ReportSortItem } from '../../../model/reportRecords';
import { findSortingIndex } from '../../../model/sortingUtils';
import { ToggleGroupVisibilityButton } from '../../ToggleGroupVisibilityButton';
import { GridCell } from '../GridCell';
import type { SortItemHandler } from '../gridTypes';
import { GroupCellActionsPopover } from '../menus/GroupCellActionsPopover';
import { describeGroup, listGroupColumns } from './describeRow';
import { GroupRowLabelWrapper } from './GroupRowLabel';

export interface GroupCellProps {
  data: ReportDataRow;
  cellId?: string;
  headers: string;
  sorting: readonly ReportSortItem[];
  /** The grouped ones. */
  columns: readonly ReportColumn[];
  isCollapsed: boolean;
  isGroupingAllowed?: boolean;
  isSelected: boolean;
  isHighlighted: boolean;
  isLastRowCell: boolean;
  isGroupColumnFixed: boolean;
  isLastFixedLeft: boolean;
  fixedPosition: number;
  convertersFactoryInstance: ConvertersFactory;
  reportContext: ReportContext;
  groupColumnWidth?: number | null;
  isCompactView?: boolean;
  onUngroup: (groupNames: readonly string[]) => void;
  onSortItemChange: SortItemHandler;
  onToggleGroupsExpand: (change: { dataItem: ReportDataRow }) => void;
  onActionsOpen: (key: string) => void;
  onActionsClose: (key: string) => void;
  onShowSettings?: (column: ReportColumn) => void;
  onShowFiltersPanel?: ReportDataTableProps['onShowFiltersPanel'];
}

/** The cell of the groups' column: the head of a group, or the empty place below it. */
export function GroupCell(props: GroupCellProps) {
  const { data, isGroupColumnFixed, isLastFixedLeft, fixedPosition, isHighlighted } = props;
  const { isSelected, isLastRowCell, cellId, headers, isCompactView } = props;
  return (
    <GridCell
      variant={data._groupInfo ? 'group' : 'data'}
      isFixedLeft={isGroupColumnFixed}
      isActive={isSelected}
      isGroupingExtraCell
      {...{ isLastFixedLeft, fixedPosition, isHighlighted, isLastRowCell, isCompactView }}
      {...(data._groupInfo && { cellId, headers })}
    >
      {data._groupInfo ? <GroupHead {...props} info={data._groupInfo} /> : <span />}
    </GridCell>
  );
}

interface GroupHeadProps extends GroupCellProps {
  info: NonNullable<ReportDataRow['_groupInfo']>;
}

function GroupHead(props: GroupHeadProps) {
  const { data, info, columns, sorting, convertersFactoryInstance, reportContext } = props;
  const { isCollapsed, groupColumnWidth, isCompactView, onToggleGroupsExpand } = props;
  const { onActionsOpen, onActionsClose } = props;
  const [isOpen, setIsOpen] = useState(false);
  const groupColumns = listGroupColumns(columns, info.name);
  const values = groupColumns.filter(({ control }) => !control);
  const column = groupColumns.find(({ sortable }) => sortable) ?? groupColumns[0];
  const groupLabel = getGroupLabel({ group: info, columns });
  const value = describeGroup(data, values, convertersFactoryInstance);
  const follow = (key: string) => ({
    onOpen: () => {
      setIsOpen(true);
      onActionsOpen(key);
    },
    onClose: () => {
      setIsOpen(false);
      onActionsClose(key);
    },
  });
  return (
    <div
      className={classNames('c-group-cell', { 'm-unrestricted-width': groupColumnWidth })}
      style={info.level ? { marginInlineStart: 24 * info.level } : undefined}
    >
      <ToggleGroupVisibilityButton
        isCollapsed={isCollapsed}
        name={`${groupLabel} ${value}`.trim()}
        onToggleGroupVisibility={() => onToggleGroupsExpand({ dataItem: data })}
      />
      <GroupRowLabelWrapper
        level={info.level}
        groupNonControlColumns={values}
        {...{ data, groupLabel, reportContext, convertersFactoryInstance, isCompactView }}
      />
      <div className={classNames('c-group-cell__actions', { 'm-visible-by-default': isOpen })}>
        <ControlColumnsActionsPopover
          rowData={data}
          onConvert={convertersFactoryInstance}
          controlColumns={groupColumns.filter(({ control }) => control)}
          buttonClasses="m-box"
          {...{ reportContext }}
          {...follow('isControlActionPopoverOpen')}
        />
        {column && (
          <GroupCellActionsPopover
            {...{ column, groupLabel }}
            groupName={info.name}
            appliedSorting={sorting[findSortingIndex(sorting, column)]}
            isGroupingAllowed={props.isGroupingAllowed}
            isSimpleGrouping={values.length <= 1}
            onSortItemChange={props.onSortItemChange}
            onUngroup={props.onUngroup}
            onShowSettings={props.onShowSettings}
            onShowFiltersPanel={props.onShowFiltersPanel}
            {...follow('isGroupCellPopoverOpen')}
          />
        )}
      </div>
    </div>
  );
}
