/*
 * Renders the header row of a group in the narrow table: an optional checkbox, the folding button,
 * the group's label and value, the actions of control columns and a button for the totals. The
 * group's columns are split once, so that controls go to the popover and the rest make up the
 * value. Folding goes through the report's actions, while the totals open in a side panel that
 * gets its data as props when the button is clicked.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { fillRow } from '../../../components/table/longTable/cellProps';
import { classNames } from '../../../core/dom/domUtils';
import { isEmpty } from '../../../runtime/objects/objectUtils';
import { useOwnedReport } from '../../api/useReport';
import { ControlColumnsActionsPopover } from '../../converters/rowMenu/ControlColumnsActionsPopover';
import { getGroupLabel } from '../../model/columns/reportColumnUtils';
import type { ReportDataRow, ReportGroupInfo } from '../../model/reportRecords';
import { createGroupCellId } from '../grid/gridIds';
import { describeGroup, describeRow, listGroupColumns } from '../grid/rows/describeRow';
import { GroupRowLabelWrapper } from '../grid/rows/GroupRowLabel';
import { ToggleGroupVisibilityButton } from '../ToggleGroupVisibilityButton';
import { GroupTotalsPanel } from './GroupTotalsPanel';
import { getFoldingProps } from './getFoldingProps';
import { NarrowSelectionCell } from './NarrowSelectionCell';
import type { NarrowPlan } from './useNarrowPlan';
import './texts';

interface GroupRowProps {
  plan: NarrowPlan;
  data: ReportDataRow;
  /**
   * The caller passes the group's info on its own, so the row needs no check for a missing
   * _groupInfo.
   */
  info: ReportGroupInfo;
  /** The ids of the header cells of all groups that contain this group. */
  groupIds: string;
  /** Whether each group level is indented further than the one above. */
  hasIndents: boolean;
}

/** The header row of a group. A click expands or collapses the group. */
export const GroupRow = memo(function GroupRow(props: GroupRowProps) {
  const { plan, data, info, groupIds, hasIndents } = props;
  const { groupedColumns, convert, reportContext, hasRowSelectionColumn } = plan;
  const { isTinyMode } = plan.layout;
  const { getState, actions } = useOwnedReport();
  // A group can cover several columns. The label is built from all of them, but the described
  // value only from those that aren't controls.
  const columns = listGroupColumns(groupedColumns, info.name);
  const values = columns.filter(({ control }) => !control);
  const groupLabel = getGroupLabel({ group: info, columns });
  const value = describeGroup(data, values, convert);
  // The cell's id is also the base of the ids for the label and the value, which the label wrapper
  // and the actions popover must share.
  const id = createGroupCellId(plan.uniqueReportInstanceId, data);
  const groupLabelIds = { name: `${id}Name`, value: `${id}Value` };
  const toggle = () => actions.onToggleGroupsExpand({ dataItem: data });
  // The state is read with getState at the click and not through a subscription, so changes to the
  // data don't render this row again. The panel keeps the groups and totals of that moment.
  const showTotals = () =>
    SidePanelService.showSidePanel({
      id: 'reportGroupTotals',
      context: 'totals-side-panel',
      componentElement: (
        <GroupTotalsPanel
          popupTitle={localize('reports.groupTotals')}
          groupsStack={listGroupsAround(getState().data, data)}
          totals={data.totals}
          plan={plan}
        />
      ),
    });
  // Levels count from 0 but the indent classes and the button's level from 1, so a group of level
  // 0 gets indent-1. The totals button is left out if the group has no totals.
  return (
    <tr
      className={classNames('c-ot-group-row group-row', { 'with-group-level-indents': hasIndents })}
    >
      {hasRowSelectionColumn && (
        <NarrowSelectionCell
          plan={plan}
          data={data}
          rowDescription={describeRow(data, plan)}
          className={classNames('c-ot-group-row-select', { 'm-tiny-mode': isTinyMode })}
        />
      )}
      <th
        id={id}
        headers={groupIds || undefined}
        className={classNames('c-ot-group-row-cell', { 'm-use-indents': hasIndents })}
        {...fillRow(hasRowSelectionColumn ? 2 : 1)}
        {...getFoldingProps(toggle)}
      >
        <div className="group-row-content">
          <div className={`indent indent-${info.level + 1}`} />
          <div
            className={classNames('c-expand-group', {
              'm-tiny-mode': isTinyMode,
              'm-use-indents': hasIndents,
            })}
          >
            <ToggleGroupVisibilityButton
              isCollapsed={Boolean(info.isCollapsed)}
              groupLevel={info.level + 1}
              name={`${groupLabel} ${value}`.trim()}
              onToggleGroupVisibility={toggle}
            />
          </div>
          <GroupRowLabelWrapper
            plan={plan}
            data={data}
            groupLabel={groupLabel}
            groupLabelIds={groupLabelIds}
            columns={values}
            isOverflowTable
          />
          <ControlColumnsActionsPopover
            rowData={data}
            onConvert={convert}
            controlColumns={columns.filter(({ control }) => control)}
            reportContext={reportContext}
            groupLabelIds={groupLabelIds}
          />
          {!isEmpty(data.totals) && (
            <IconButton
              iconName="icon-total"
              ariaLabel={`${localize('reports.groupTotals')} ${value}`.trim()}
              trackingId="d723ffa1-be69-45b4-8f1b-e52ea0b3dfca"
              onClick={showTotals}
            />
          )}
        </div>
      </th>
    </tr>
  );
});

/** The header rows of all groups around a group, from the outermost, and its own. */
function listGroupsAround(data: readonly ReportDataRow[], group: ReportDataRow) {
  const around = [group];
  // A row without a level counts as outermost, and the result is then the row alone.
  let level = group._groupInfo?.level ?? 0;
  // The place is -1 if the group is no longer in the data. Math.max turns this into an empty
  // slice, where slice(0, -1) would take nearly all rows.
  const place = data.findIndex(({ rowKey }) => rowKey === group.rowKey);
  // Walks upwards from the group and takes a header only if its level is lower than the last one
  // taken. For A (0), A1 (1), A2 (1) and a group of level 2 below A2, it takes A2, skips A1 as 1
  // >= 1, and takes A, which gives A, A2, group. The slice is a copy, so reverse leaves the
  // report's data as it is.
  for (const row of data.slice(0, Math.max(0, place)).reverse()) {
    if (!row._groupInfo || row._groupInfo.level >= level) continue;
    around.unshift(row);
    level = row._groupInfo.level;
  }
  return around;
}
