import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { fillRow } from '../../../components/table/longTable/cellProps';
import { classNames } from '../../../core/dom/domUtils';
import { isEmpty } from '../../../runtime/objects/objectUtils';
import { ControlColumnsActionsPopover } from '../../converters/rowMenu/ControlColumnsActionsPopover';
import { getGroupLabel } from '../../model/columns/reportColumnUtils';
import type { ReportDataRow, ReportGroupInfo } from '../../model/reportRecords';
import { createGroupCellId } from '../grid/gridIds';
import { describeGroup, describeRow, listGroupColumns } from '../grid/rows/describeRow';
import { GroupRowLabelWrapper } from '../grid/rows/GroupRowLabel';
import { ToggleGroupVisibilityButton } from '../ToggleGroupVisibilityButton';
import { getFoldingProps } from './getFoldingProps';
import { NarrowSelectionCell } from './NarrowSelectionCell';
import type { SharedNarrowRowProps } from './narrowTypes';
import './texts';

interface GroupRowProps extends SharedNarrowRowProps {
  data: ReportDataRow;
  info: ReportGroupInfo;
  /** The ids of the heads of the groups around it. */
  groupIds: string;
  /** Each level stands further in. */
  hasIndents: boolean;
}

/** The head of a group: a press folds it. */
export const GroupRow = memo(function GroupRow(props: GroupRowProps) {
  const { data, info, groupIds, hasIndents, groupedColumns, layout } = props;
  const { convertersFactoryInstance, reportContext, hasRowSelectionColumn } = props;
  const { isCompactView, onToggleGroup, onShowGroupTotals } = props;
  const columns = listGroupColumns(groupedColumns, info.name);
  const values = columns.filter(({ control }) => !control);
  const groupLabel = getGroupLabel({ group: info, columns });
  const value = describeGroup(data, values, convertersFactoryInstance);
  const id = createGroupCellId(props.uniqueReportInstanceId, data);
  const groupLabelIds = { name: `${id}Name`, value: `${id}Value` };
  const toggle = () => onToggleGroup(data);
  return (
    <tr
      className={classNames('c-ot-group-row group-row', { 'with-group-level-indents': hasIndents })}
    >
      {hasRowSelectionColumn && (
        <NarrowSelectionCell
          {...props}
          rowDescription={describeRow(props)}
          className={classNames('c-ot-group-row-select', { 'm-tiny-mode': layout.isTinyMode })}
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
              'm-tiny-mode': layout.isTinyMode,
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
            level={info.level}
            groupNonControlColumns={values}
            isOverflowTable
            {...{ data, groupLabel, groupLabelIds, reportContext }}
            {...{ convertersFactoryInstance, isCompactView }}
          />
          <ControlColumnsActionsPopover
            rowData={data}
            onConvert={convertersFactoryInstance}
            controlColumns={columns.filter(({ control }) => control)}
            {...{ reportContext, groupLabelIds }}
          />
          {!isEmpty(data.totals) && (
            <IconButton
              iconName="icon-total"
              ariaLabel={`${localize('reports.groupTotals')} ${value}`.trim()}
              trackingId="d723ffa1-be69-45b4-8f1b-e52ea0b3dfca"
              onClick={() => onShowGroupTotals(data)}
            />
          )}
        </div>
      </th>
    </tr>
  );
});
