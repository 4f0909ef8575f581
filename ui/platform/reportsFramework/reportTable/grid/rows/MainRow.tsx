import { memo, useState } from 'react';
import type { ReportCellValue } from '../../../../components/lookupsReportBased/common/reportContract';
import { classNames } from '../../../../core/dom/domUtils';
import { useOwnedReport } from '../../../api/useReport';
import { useStable } from '../../../api/useStable';
import type { ReportDataRow } from '../../../model/reportRecords';
import { isLabelOfButton, pressButtonOfRow } from '../../rowSelection/labelRow';
import { RowSelection } from '../../rowSelection/RowSelection';
import { selectRow } from '../../rowSelection/selectRow';
import { GridCell } from '../GridCell';
import { createCellId, GROUP_HEADER_CELL_ID } from '../gridIds';
import type { GridPlan } from '../useGridPlan';
import { describeRow } from './describeRow';
import { GroupCell } from './GroupCell';
import { getRowLook, MainRowCell } from './MainRowCell';
import { type CellPlan, getControlPlace } from './useCellPlans';

interface MainRowProps {
  plan: GridPlan;
  data: ReportDataRow;
  /** The ids of the heads of its groups. */
  groupIds: string;
  isLastRow: boolean;
}

/** A row of data, or the head of a group. */
export const MainRow = memo(function MainRow({ plan, data, groupIds, isLastRow }: MainRowProps) {
  const { hasRowSelectionColumn, hasGroups, cells, actionsCell, convert } = plan;
  const report = useOwnedReport();
  const [openPopovers, setOpenPopovers] = useState<readonly string[]>([]);
  const look = useStable(getRowLook(plan, data, isLastRow));
  const { isActive, isInEvenRow } = look;

  const isGroup = Boolean(data._groupInfo);
  const isHighlighted = openPopovers.length > 0;
  const isLabel = isLabelOfButton(plan.reportRowSelectionMode, data);
  const rowDescription = describeRow(data, plan);
  const highlighterColor = getHighlighterColor(data);
  const groupHeaders = hasGroups
    ? `${groupIds} ${createCellId(plan.uniqueReportInstanceId, GROUP_HEADER_CELL_ID)}`.trim()
    : '';
  const renderCell = (cell: CellPlan, color?: string) => (
    <MainRowCell
      key={cell.column.name}
      data={data}
      cell={cell}
      look={look}
      rowDescription={rowDescription}
      groupHeaders={groupHeaders}
      reportContext={plan.reportContext}
      converter={convert(data[cell.column.name] as ReportCellValue)}
      highlighterColor={color}
    />
  );
  return (
    <tr
      className={classNames('c-grid-row', {
        'm-group': isGroup,
        'm-active': isActive,
        'm-even': isInEvenRow,
        'm-label': isLabel,
      })}
      onClick={isLabel ? pressButtonOfRow : undefined}
    >
      {hasRowSelectionColumn && (
        <GridCell
          {...look}
          {...getControlPlace()}
          isControl
          hasWideControl={plan.hasWideRowSelectionColumn}
          isFixedLeft
          isLastFixedLeft={plan.lastFixedLeftColumnIndex === undefined && !hasGroups}
          align="center"
          isHighlighted={isHighlighted}
          highlighterColor={highlighterColor}
        >
          <RowSelection
            reportRowSelectionMode={plan.reportRowSelectionMode}
            rowSelectionParams={data.__rowSelectionParams}
            isChecked={isActive}
            isGroup={isGroup}
            rowDescription={rowDescription}
            onChange={(isChecked) => selectRow(report, data, isChecked)}
          />
        </GridCell>
      )}
      {hasGroups && (
        <GroupCell
          plan={plan}
          data={data}
          look={look}
          isHighlighted={isHighlighted}
          groupHeaders={groupHeaders}
          onActionsOpen={(key) => setOpenPopovers((keys) => [...keys, key])}
          onActionsClose={(key) => setOpenPopovers((keys) => keys.filter((one) => one !== key))}
        />
      )}
      {cells.map((cell, index) =>
        renderCell(cell, index === 0 && !hasRowSelectionColumn ? highlighterColor : undefined),
      )}
      {actionsCell && !isGroup ? (
        renderCell(actionsCell)
      ) : (
        <GridCell
          {...look}
          isFixedRight
          isLastFixedRight
          isActive={isActive && !isGroup}
          isInEvenRow={isInEvenRow || isGroup}
        />
      )}
    </tr>
  );
});

function getHighlighterColor({ __rowStyle: style }: ReportDataRow) {
  const color = Object(style)['background-color'];
  return typeof color === 'string' && color ? color : undefined;
}
