import { memo, useMemo, useState } from 'react';
import type { ReportCellValue } from '../../../../components/lookupsReportBased/common/reportContract';
import { classNames } from '../../../../core/dom/domUtils';
import type { ReportDataRow } from '../../../model/reportRecords';
import { RowSelection } from '../../rowSelection/RowSelection';
import { GridCell } from '../GridCell';
import { createCellId, createGroupCellId, GROUP_HEADER_CELL_ID } from '../gridIds';
import type { GridProps } from '../gridTypes';
import { isGroupCellLastFixed } from '../header/HeaderRow';
import { describeRow } from './describeRow';
import { GroupCell } from './GroupCell';
import { MainRowCell, type RowLook } from './MainRowCell';
import { type CellPlan, getControlPlace } from './useCellPlans';

export type SharedRowProps = Pick<
  GridProps,
  | ('visibleColumns' | 'groupedColumns' | 'groupColumnWidth' | 'sorting')
  | ('convertersFactoryInstance' | 'reportContext' | 'reportRowSelectionMode')
  | ('hasRowSelectionColumn' | 'hasWideRowSelectionColumn' | 'isGroupingAllowed')
  | ('isCompactView' | 'uniqueReportInstanceId' | 'onRowCheck' | 'onToggleGroupsExpand')
  | ('onUngroup' | 'onSortItemChange' | 'onShowSettings' | 'onShowFiltersPanel')
> & {
  cells: readonly CellPlan[];
  actionsCell?: CellPlan;
  hasGroups: boolean;
  isGroupColumnFixed: boolean;
  lastFixedLeftColumnIndex?: number;
};

interface MainRowProps extends SharedRowProps {
  data: ReportDataRow;
  /** The ids of the heads of its groups. */
  groupIds: string;
  isLastRow: boolean;
}

/** A row of data, or the head of a group. */
export const MainRow = memo(function MainRow(props: MainRowProps) {
  const { data, isLastRow, hasGroups, isCompactView, cells, actionsCell, groupIds } = props;
  const { hasRowSelectionColumn, lastFixedLeftColumnIndex, uniqueReportInstanceId } = props;
  const { visibleColumns, groupedColumns, reportContext, isGroupColumnFixed } = props;
  const { convertersFactoryInstance: convert } = props;
  const [openPopovers, setOpenPopovers] = useState<readonly string[]>([]);

  const isGroup = Boolean(data._groupInfo);
  const isSelected = Boolean(data.__rowSelectionParams?.isSelected);
  const isEven = !hasGroups && data.rowKey % 2 === 0;
  const rowDescription = describeRow({
    ...{ data, visibleColumns, groupedColumns },
    convertersFactoryInstance: convert,
  });
  const highlighterColor = getHighlighterColor(data);
  const look = useMemo(
    (): RowLook => ({
      variant: isGroup ? 'group' : 'data',
      isActive: isSelected,
      isInEvenRow: isEven,
      isLastRowCell: isLastRow,
      isGroupingApplied: hasGroups,
      isCompactView,
    }),
    [isGroup, isSelected, isEven, isLastRow, hasGroups, isCompactView],
  );
  const groupHeaders = hasGroups
    ? `${groupIds} ${createCellId(uniqueReportInstanceId, GROUP_HEADER_CELL_ID)}`.trim()
    : '';
  const renderCell = (plan: CellPlan, color?: string) => (
    <MainRowCell
      key={plan.column.name}
      {...{ data, plan, look, reportContext, rowDescription, groupHeaders }}
      converter={convert(data[plan.column.name] as ReportCellValue)}
      highlighterColor={color}
    />
  );
  return (
    <tr
      className={classNames('c-grid-row', {
        'm-group': isGroup,
        'm-active': isSelected,
        'm-even': isEven,
      })}
    >
      {hasRowSelectionColumn && (
        <GridCell
          {...look}
          {...getControlPlace()}
          isControl
          hasWideControl={props.hasWideRowSelectionColumn}
          isFixedLeft
          isLastFixedLeft={lastFixedLeftColumnIndex === undefined && !hasGroups}
          align="center"
          isHighlighted={openPopovers.length > 0}
          highlighterColor={highlighterColor}
        >
          <RowSelection
            reportRowSelectionMode={props.reportRowSelectionMode}
            rowSelectionParams={data.__rowSelectionParams}
            isChecked={isSelected}
            {...{ isGroup, rowDescription }}
            onChange={(isChecked) => props.onRowCheck(data, isChecked)}
          />
        </GridCell>
      )}
      {hasGroups && (
        <GroupCell
          {...props}
          isSelected={isSelected}
          columns={groupedColumns}
          sorting={props.sorting ?? []}
          cellId={isGroup ? createGroupCellId(uniqueReportInstanceId, data) : undefined}
          headers={groupHeaders}
          isCollapsed={Boolean(data._groupInfo?.isCollapsed)}
          isHighlighted={openPopovers.length > 0}
          isLastRowCell={isLastRow}
          fixedPosition={Number(hasRowSelectionColumn ?? 0)}
          isLastFixedLeft={isGroupCellLastFixed({
            ...{ lastFixedLeftColumnIndex, isGroupColumnFixed, groupedColumns },
          })}
          onActionsOpen={(key) => setOpenPopovers((keys) => [...keys, key])}
          onActionsClose={(key) => setOpenPopovers((keys) => keys.filter((one) => one !== key))}
        />
      )}
      {cells.map((plan, index) =>
        renderCell(plan, index === 0 && !hasRowSelectionColumn ? highlighterColor : undefined),
      )}
      {actionsCell && !isGroup ? (
        renderCell(actionsCell)
      ) : (
        <GridCell
          {...look}
          isFixedRight
          isLastFixedRight
          isActive={isSelected && !isGroup}
          isInEvenRow={isEven || isGroup}
        />
      )}
    </tr>
  );
});

function getHighlighterColor({ __rowStyle: style }: ReportDataRow) {
  const color = Object(style)['background-color'];
  return typeof color === 'string' && color ? color : undefined;
}
