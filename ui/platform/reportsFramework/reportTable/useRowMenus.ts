/*
 * Builds the rows and the extra column through which a report's table shows a menu per row. The
 * hook reads rows and settings from the report, decides whether there is a menu at all, and then
 * puts the same cell under `NAME` into copies of the rows. The column it returns has that name
 * too, which links it to the cells. Without a menu, the report's own rows come back and
 * `menuColumn` is `undefined`.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { COLUMN_ALIGNMENT } from '../../components/table/tableConstants';
import { useReport, useReportFrame } from '../api/useReport';
import { CONV_TYPE } from '../converters/cellTypes';
import type { ControlColumnsData } from '../converters/rowMenu/AggregatedControlColumnsConverter';
import type { ReportState } from '../model/ReportState';
import type { ReportColumn, ReportDataRow } from '../model/reportRecords';
import { reportToggles } from '../model/reportToggles';
import './texts';

const NAME = 'AGGREGATED_CONTROL_AND_ROW_ACTIONS_COLUMN';
const CLASS = 'aggregated-control-columns-column';

/** Whether any row has actions. Without actions and columns of buttons, rows have no menu. */
const hasRowActions = ({ show_actions_menu, data }: ReportState) =>
  reportToggles.hasRowActions() &&
  show_actions_menu === true &&
  data.some(({ rowActions }) => rowActions);

/** Adds a menu to each row. In the narrow table, the menu also replaces columns of buttons and links. */
export function useRowMenus(controlColumns?: readonly ReportColumn[]) {
  const { isCompactView } = useReportFrame();
  const data = useReport((state) => state.data);
  const isRowActionsAvailable = useReport(hasRowActions);
  // An empty array also means the narrow table. Only a missing one stands for the wide table.
  const isRenderMobileVersion = controlColumns !== undefined;
  const hasMenu = isRowActionsAvailable || Boolean(controlColumns?.length);

  const addMenu = useMemo(
    () =>
      createMenuAdder({
        controlColumns,
        isRowActionsAvailable,
        isRenderMobileVersion,
        isCompactView,
      }),
    [controlColumns, isRowActionsAvailable, isRenderMobileVersion, isCompactView],
  );
  const rows = useMemo(() => (hasMenu ? data.map(addMenu) : data), [hasMenu, data, addMenu]);
  // An empty label skips `localize` below, so the header stays without text.
  const label = isRenderMobileVersion && !reportToggles.isModern() ? 'core.actions' : '';
  const menuColumn = useMemo(
    () => (hasMenu ? createColumn(label && localize(label), isRenderMobileVersion) : undefined),
    [hasMenu, label, isRenderMobileVersion],
  );
  return { data: rows, menuColumn };
}

/** Keeps one copy of each row, so that rows whose menu stays the same aren't rendered again. */
function createMenuAdder(controlColumnsData: ControlColumnsData) {
  // The keys are the report's own row objects: a row that is still the same object in a new `data`
  // array gets its earlier copy. Weak keys let copies go together with their rows.
  const copies = new WeakMap<ReportDataRow, ReportDataRow>();
  const cell = {
    isAggregatedControlActionsColumn: true,
    type: CONV_TYPE.AGGREGATED_CONTROL_COLUMNS,
    controlColumnsData,
  };
  return (row: ReportDataRow) => {
    // Rows with `_groupInfo` stay as they are, without a menu cell.
    if (row._groupInfo) return row;
    const copy = copies.get(row) ?? { ...row, [NAME]: cell };
    copies.set(row, copy);
    return copy;
  };
}

const createColumn = (label: string, isAggregatedControlColumn: boolean): ReportColumn => ({
  name: NAME,
  label,
  data_type: 'STRING',
  server_data_type: 'string',
  alignment: COLUMN_ALIGNMENT.RIGHT,
  isFixed: false,
  isVisible: true,
  control: false,
  columnClassName: CLASS,
  headerCellClassName: CLASS,
  ...(isAggregatedControlColumn && { isAggregatedControlColumn }),
});
