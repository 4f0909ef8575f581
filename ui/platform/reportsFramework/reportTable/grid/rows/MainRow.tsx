/*
 * Builds one table row from the grid's plan and a record. What the whole row shares is worked out
 * first: its look, description, header ids and highlighter colour. `useRowCells` turns this into
 * the cells of the columns, and the cells for selection, group and right edge are put around them.
 * The row's own state is the list of open popovers. Since the component is memoized, a change
 * within a record shows only if the record arrives as a new object.
 */
import { memo, useState } from 'react';
import { classNames } from '../../../../core/dom/domUtils';
import { useOwnedReport } from '../../../api/useReport';
import type { ReportDataRow } from '../../../model/reportRecords';
import { isLabelOfButton, pressButtonOfRow } from '../../rowSelection/labelRow';
import { RowSelection } from '../../rowSelection/RowSelection';
import { selectRow } from '../../rowSelection/selectRow';
import { GridCell } from '../GridCell';
import { createCellId, GROUP_HEADER_CELL_ID } from '../gridIds';
import type { GridPlan } from '../useGridPlan';
import { describeRow } from './describeRow';
import { GroupCell } from './GroupCell';
import { getControlPlace } from './useCellPlans';
import { getRowLook, useRowCells } from './useRowCells';

interface MainRowProps {
  plan: GridPlan;
  data: ReportDataRow;
  /** The ids of the header cells of all groups that contain the row. */
  groupIds: string;
  isLastRow: boolean;
}

/** A row of data, or the header row of a group. */
export const MainRow = memo(function MainRow({ plan, data, groupIds, isLastRow }: MainRowProps) {
  const { hasRowSelectionColumn, hasGroups, cells, actionsCell, cellsOfRow } = plan;
  const report = useOwnedReport();
  // A list rather than a flag, since several popovers may be open at once. The highlight goes when
  // the last key is removed.
  const [openPopovers, setOpenPopovers] = useState<readonly string[]>([]);
  const look = getRowLook(plan, data, isLastRow);
  const { isActive, isInEvenRow } = look;

  const isGroup = Boolean(data._groupInfo);
  // Reaches only the selection and group cells. It isn't passed to `useRowCells`, so opening a
  // popover changes nothing for the cells of the columns.
  const isHighlighted = openPopovers.length > 0;
  const isLabel = isLabelOfButton(plan.reportRowSelectionMode, data);
  const rowDescription = describeRow(data, plan);
  const highlighterColor = getHighlighterColor(data);
  // Ids go from the outermost group to the group column's own header. At the top level `groupIds`
  // is empty, and `trim` removes the space that would be left in front. Without groups the text
  // stays empty, and each cell then names just its column's header.
  const groupHeaders = hasGroups
    ? `${groupIds} ${createCellId(plan.uniqueReportInstanceId, GROUP_HEADER_CELL_ID)}`.trim()
    : '';
  // The header row of a group gets no actions cell; the empty cell at the end of the row stands in
  // for it. The first column carries the coloured mark only if there is no selection column, whose
  // cell would show it otherwise.
  const rowCells = useRowCells(isGroup ? cells : cellsOfRow, {
    data,
    isLastRow,
    hasGroups,
    isCompactView: plan.isCompactView,
    convert: plan.convert,
    reportContext: plan.reportContext,
    rowDescription,
    groupHeaders,
    markedCell: highlighterColor && !hasRowSelectionColumn ? cells[0] : undefined,
    highlighterColor,
  });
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
      {rowCells}
      {(!actionsCell || isGroup) && (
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
  // `Object` turns a missing style into an empty object, so that reading the colour can't throw.
  const color = Object(style)['background-color'];
  return typeof color === 'string' && color ? color : undefined;
}
