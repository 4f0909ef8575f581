/*
 * Renders the cell of a row in the groups' column. GroupCell decides by the row's _groupInfo
 * whether the row heads a group, and if so passes its props on to GroupHead. GroupHead finds the
 * columns of the group's level, splits them into values and controls, and shows the toggle button,
 * the label and up to two menus. Opening or closing a menu is recorded in GroupHead and reported
 * to the caller.
 */
import { useState } from 'react';
import { classNames } from '../../../../core/dom/domUtils';
import { useReportActions } from '../../../api/useReport';
import { ControlColumnsActionsPopover } from '../../../converters/rowMenu/ControlColumnsActionsPopover';
import { getGroupLabel } from '../../../model/columns/reportColumnUtils';
import type { ReportDataRow, ReportGroupInfo } from '../../../model/reportRecords';
import { ToggleGroupVisibilityButton } from '../../ToggleGroupVisibilityButton';
import { GridCell } from '../GridCell';
import { createGroupCellId } from '../gridIds';
import { GroupCellActionsPopover } from '../menus/GroupCellActionsPopover';
import type { GridPlan } from '../useGridPlan';
import { describeGroup, listGroupColumns } from './describeRow';
import { GroupRowLabelWrapper } from './GroupRowLabel';
import type { RowLook } from './useRowCells';

interface GroupCellProps {
  plan: GridPlan;
  data: ReportDataRow;
  look: RowLook;
  isHighlighted: boolean;
  /** The ids of the header cells of all groups that contain the row. */
  groupHeaders: string;
  /**
   * The key tells the caller which of the cell's two menus opened, and onActionsClose gets the
   * same key.
   */
  onActionsOpen: (key: string) => void;
  onActionsClose: (key: string) => void;
}

/** A cell in the groups' column: the header of a group, or an empty cell in the rows below it. */
export function GroupCell(props: GroupCellProps) {
  const { plan, data, look, isHighlighted, groupHeaders } = props;
  const { _groupInfo: info } = data;
  // The id and the headers are set only on the header of a group; the empty cells below it have
  // none.
  return (
    <GridCell
      variant={look.variant}
      isFixedLeft={plan.isGroupColumnFixed}
      isLastFixedLeft={plan.isGroupColumnLastFixed}
      fixedPosition={Number(plan.hasRowSelectionColumn)}
      isActive={look.isActive}
      isLastRowCell={look.isLastRowCell}
      isCompactView={look.isCompactView}
      isGroupingExtraCell
      indent={plan.groupIndent}
      isHighlighted={isHighlighted}
      {...(info && {
        cellId: createGroupCellId(plan.uniqueReportInstanceId, data),
        headers: groupHeaders,
      })}
    >
      {info ? <GroupHead {...props} info={info} /> : <span />}
    </GridCell>
  );
}

interface GroupHeadProps extends GroupCellProps {
  info: ReportGroupInfo;
}

function GroupHead({ plan, data, info, onActionsOpen, onActionsClose }: GroupHeadProps) {
  const { groupedColumns, groupColumnWidth, convert, reportContext } = plan;
  const { onToggleGroupsExpand } = useReportActions();
  // Shared by both menus, and keeps the actions visible while one of them is open.
  const [isOpen, setIsOpen] = useState(false);
  const columns = listGroupColumns(groupedColumns, info.name);
  const values = columns.filter(({ control }) => !control);
  // Prefers a sortable column, so that the menu can offer sorting even if the level's first column
  // can't be sorted. Without any column the result is undefined, and the group's menu is left out.
  const column = columns.find(({ sortable }) => sortable) ?? columns[0];
  const groupLabel = getGroupLabel({ group: info, columns: groupedColumns });
  const value = describeGroup(data, values, convert);
  // Ties the local state and the caller's callbacks together for one menu.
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
  // Each level is indented by 24 pixels, so level 2 gets 48, and level 0 gets no style at all.
  return (
    <div
      className={classNames('c-group-cell', { 'm-unrestricted-width': groupColumnWidth })}
      style={info.level ? { marginInlineStart: 24 * info.level } : undefined}
    >
      <ToggleGroupVisibilityButton
        isCollapsed={Boolean(info.isCollapsed)}
        name={`${groupLabel} ${value}`.trim()}
        onToggleGroupVisibility={() => onToggleGroupsExpand({ dataItem: data })}
      />
      <GroupRowLabelWrapper plan={plan} data={data} groupLabel={groupLabel} columns={values} />
      <div className={classNames('c-group-cell__actions', { 'm-visible-by-default': isOpen })}>
        <ControlColumnsActionsPopover
          rowData={data}
          onConvert={convert}
          controlColumns={columns.filter(({ control }) => control)}
          buttonClasses="m-box"
          reportContext={reportContext}
          {...follow('isControlActionPopoverOpen')}
        />
        {column && (
          <GroupCellActionsPopover
            column={column}
            groupLabel={groupLabel}
            plan={plan}
            groupName={info.name}
            isSimpleGrouping={values.length <= 1}
            {...follow('isGroupCellPopoverOpen')}
          />
        )}
      </div>
    </div>
  );
}
