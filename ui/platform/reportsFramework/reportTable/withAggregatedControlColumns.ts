/*
 * Wraps a table so that its rows get a menu cell and its columns a matching menu column. Control
 * columns are first split from the others, then the menu's settings go into an adder that copies
 * the rows. The narrow table gets the menu column in place of its control columns, while the wide
 * one keeps all its columns and receives the menu column separately. The memoized steps depend on
 * each other's results, so each input has to keep its identity while its content stays the same.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { COLUMN_ALIGNMENT } from '../../components/table/tableConstants';
import { pureWrapper } from '../../components/wrappers/pureWrapper';
import { useSameWhileEqual } from '../../core/react/hooks/useSameWhileEqual';
import { CONV_TYPE } from '../converters/cellTypes';
import type { ControlColumnsData } from '../converters/rowMenu/AggregatedControlColumnsConverter';
import type { ReportColumn, ReportDataRow } from '../model/reportRecords';
import { reportToggles } from '../model/reportToggles';
import './texts';

const NAME = 'AGGREGATED_CONTROL_AND_ROW_ACTIONS_COLUMN';
const CLASS = 'aggregated-control-columns-column';

interface TableWithActions {
  visibleColumns?: readonly ReportColumn[];
  data?: readonly ReportDataRow[];
  isRenderMobileVersion?: boolean;
  isRowActionsAvailable?: boolean;
  isCompactView?: boolean;
}

interface TableWithMenus {
  visibleColumns: readonly ReportColumn[];
  data: readonly ReportDataRow[];
  /** Of the grid: it stands behind all others. */
  actionsColumn?: ReportColumn;
  /** Of the narrow table: it is the last of the visible ones. */
  hasAggregatedControlColumnsColumn?: boolean;
}

/**
 * A shared constant rather than a new `[]` per render, which would make the memoized values below
 * be computed again each time.
 */
const NONE: readonly never[] = [];

/** Gives each row one menu. In the narrow table it also has what stands in the control columns. */
export const withAggregatedControlColumns = () =>
  pureWrapper('withAggregatedControlColumns', (table: TableWithActions): TableWithMenus => {
    const { visibleColumns = NONE, data = NONE } = table;
    const { isRenderMobileVersion = false, isRowActionsAvailable = false, isCompactView } = table;
    const { controls, others } = useMemo(() => {
      const isControl = ({ control }: ReportColumn) => Boolean(control);
      return {
        controls: isRenderMobileVersion ? visibleColumns.filter(isControl) : NONE,
        others: visibleColumns.filter((column) => !isControl(column)),
      };
    }, [visibleColumns, isRenderMobileVersion]);
    // `filter` returns a new array whenever `visibleColumns` changes. Keeping the former one while
    // the contents are equal avoids a new adder, and with it new copies of the rows.
    const controlColumns = useSameWhileEqual(controls);
    const hasMenu = isRowActionsAvailable || controlColumns.length > 0;

    const addMenu = useMemo(
      () =>
        createMenuAdder({
          controlColumns: isRenderMobileVersion ? controlColumns : undefined,
          ...{ isRowActionsAvailable, isRenderMobileVersion, isCompactView },
        }),
      [controlColumns, isRowActionsAvailable, isRenderMobileVersion, isCompactView],
    );
    const rows = useMemo(() => (hasMenu ? data.map(addMenu) : data), [hasMenu, data, addMenu]);
    const label = isRenderMobileVersion && !reportToggles.isModern() ? 'core.actions' : '';
    const menuColumn = useMemo(
      () => (hasMenu ? createColumn(label && localize(label), isRenderMobileVersion) : undefined),
      [hasMenu, label, isRenderMobileVersion],
    );
    // In a narrow table with the columns name, edit and date, where edit is a control, this gives
    // name, date and the menu.
    const narrowColumns = useMemo(
      () => (menuColumn ? [...others, menuColumn] : others),
      [others, menuColumn],
    );
    // Returns after all hooks, since these must run in the same order in both versions.
    if (!isRenderMobileVersion) return { visibleColumns, data: rows, actionsColumn: menuColumn };
    return {
      visibleColumns: narrowColumns,
      data: rows,
      hasAggregatedControlColumnsColumn: hasMenu,
    };
  });

/** Keeps one copy of each row, so that rows whose menu stays the same aren't drawn again. */
function createMenuAdder(controlColumnsData: ControlColumnsData) {
  const copies = new WeakMap<ReportDataRow, ReportDataRow>();
  // The rows of one adder share this object. Other settings create a new adder with an empty map,
  // so the rows are copied again and receive the new cell.
  const cell = {
    isAggregatedControlActionsColumn: true,
    type: CONV_TYPE.AGGREGATED_CONTROL_COLUMNS,
    controlColumnsData,
  };
  return (row: ReportDataRow) => {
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
