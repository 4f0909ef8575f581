import { localize } from '@tovu/i18n';
import { type ReactNode, useMemo, useState } from 'react';
import { useIsMobileBreakpoint } from '../../core/react/hooks/modifierHooks';
import { DesktopCompactOn } from '../density/Density';
import { useIsCompact } from '../density/useDensity';
import { ContextBaseInputTableWidth } from '../formControls/baseInput/inputWidthContext';
import { ThemeOverride } from '../theming/ThemeOverride';
import { useFixedConfig } from './columnsConfig';
import { splitColumns } from './splitColumns';
import type { TableColumn, TableGrouping, TableSortItem } from './TableColumn';
import { TableFrame } from './TableFrame';
import { TableHeader } from './TableHeader';
import type { SelectionMode } from './TableSetup';
import { listEntries } from './tableEntries';
import { useAllRowsState, useTableSelection } from './tableSelection';
import { TableTotalsSection } from './totals/TableTotalsSection';
import { useGroupFolding } from './useGroupFolding';
import { useTabStop } from './useTabStop';
import '../wrappers/texts';
import './texts';

export { COLUMN_ALIGNMENT } from './tableConstants';

/** Lists and records have to stay the same objects until they change, or all rows are rendered again. */
export interface TableProps {
  columns: readonly TableColumn[];
  /** The rows or groups to show, which the parent component has sorted, filtered and divided into pages. */
  data?: readonly object[] | null;
  /** Names the field that identifies a row. */
  rowKey: string;
  /** Names the field that is set in rows that can't be selected. */
  rowDisabledKey?: string;
  grouping?: TableGrouping;

  /** Whether several rows can be selected. */
  isSelectableRows?: boolean;
  /** The keys of the selected rows. */
  selectedRows?: readonly unknown[] | null;
  /** Called with the keys of all selected rows. Without `isSelectableRows`, there is one at most. */
  onRowSelectionChange?: (keys: unknown[]) => void;
  /** Whether a single row is selected by a radio button in front of it, not by a click on the row. */
  isSingleRowRadioSelectable?: boolean;
  /** Whether the header has a checkbox that selects all rows. */
  isShowCheckboxForMultiSelect?: boolean;
  /** Replaces the checkbox for all rows, for tables where rows on other pages can be selected, too. */
  allRowsControl?: ReactNode;
  /** Whether clicks on rows have no effect. */
  isViewMode?: boolean;

  sorting?: readonly TableSortItem[];
  /** Called with the column by which the user wants to sort, or with an empty list. */
  onSortChange?: (sorting: TableSortItem[]) => void;
  onClearColumn?: (column: { name: string }) => void;

  noDataMessage?: ReactNode;
  isNoDataMessageVisible?: boolean;
  /** Renders content below the row. */
  renderCustomRow?(options: { row: object }): ReactNode;
  isShowPageTotals?: boolean;
  /** The heading of the totals of the current page. If it is empty, these totals have no heading. */
  pageTotalsLabel?: string;
  tableTotalsLabel?: string;

  /** Whether the table's header stays visible when the page scrolls. */
  isHeaderFixed?: boolean;
  /** Whether the first column stays visible when the table scrolls horizontally. */
  isFirstColumnFreeze?: boolean;
  hasInternalPaddingsMobile?: boolean;
  tableClasses?: string;
  className?: string;
}

const NONE: readonly never[] = [];

/** Shows the given rows. When the user sorts or selects, the callbacks have to change the props. */
export function Table(props: TableProps) {
  // Controls in the table are always compact, but the rows are low only on compact pages.
  const hasLowRows = useIsCompact();
  return (
    <DesktopCompactOn>
      {/* On a dark page, the table is a light card. */}
      <ThemeOverride newTheme={LIGHT}>
        <ContextBaseInputTableWidth>
          <TableState {...props} hasLowRows={hasLowRows} />
        </ContextBaseInputTableWidth>
      </ThemeOverride>
    </DesktopCompactOn>
  );
}
const LIGHT = { isDarkBackground: false };

function TableState({
  columns: givenColumns,
  data: givenData,
  rowKey,
  rowDisabledKey,
  grouping: givenGrouping,
  isSelectableRows = false,
  selectedRows: givenSelection,
  onRowSelectionChange,
  isSingleRowRadioSelectable,
  isShowCheckboxForMultiSelect = true,
  allRowsControl,
  isViewMode,
  sorting = NONE,
  onSortChange,
  onClearColumn,
  noDataMessage,
  isNoDataMessageVisible = true,
  renderCustomRow,
  isShowPageTotals = true,
  pageTotalsLabel = localize('core.pageTotals'),
  tableTotalsLabel = localize('core.tableTotals'),
  isFirstColumnFreeze,
  ...look
}: TableProps & { hasLowRows: boolean }) {
  const isMobile = useIsMobileBreakpoint();
  // For an empty list, the service may send null.
  const data = givenData ?? undefined;
  const selectedRows = givenSelection ?? NONE;
  const { columns, grouping } = useFixedConfig(givenColumns, givenGrouping);
  const rows = { data, grouping, rowKey, rowDisabledKey };

  const [isSingle] = useState(() => Boolean(onRowSelectionChange) && !isSelectableRows);
  const singleMode = isSingleRowRadioSelectable ? 'radio' : 'press';
  const selection: SelectionMode = isSelectableRows ? 'checkbox' : isSingle ? singleMode : 'none';
  const { selectedKeys, selectRow, selectGroup, selectAll } = useTableSelection({
    ...rows,
    selectedRows,
    isSingle,
    onChange: onRowSelectionChange,
  });
  const allRows = useAllRowsState(rows, selectedKeys);

  const { collapsed, isAllCollapsed, toggleGroup, toggleAllGroups } = useGroupFolding(
    data,
    // The `grouping` prop itself: its corrected copy changes with the columns, and would reset groups.
    givenGrouping,
  );
  const message = noDataMessage || localize('core.noDataToDisplay');
  const entries = useMemo(() => {
    const messages = { noDataMessage: message, isNoDataMessageVisible };
    return listEntries({ data, grouping, rowKey, collapsed, ...messages });
  }, [data, grouping, rowKey, collapsed, message, isNoDataMessageVisible]);

  const { tabStop, focusRow } = useTabStop(entries, { selectedKeys, rowDisabledKey, selection });
  const setup = useMemo(
    () => ({
      ...splitColumns(columns, isMobile),
      rowKey,
      rowDisabledKey,
      grouping,
      selection,
      isFirstColumnFreeze,
      isViewMode,
      renderCustomRow,
      selectRow,
      selectGroup,
      toggleGroup,
      focusRow,
    }),
    [
      columns,
      isMobile,
      rowKey,
      rowDisabledKey,
      grouping,
      selection,
      isFirstColumnFreeze,
      isViewMode,
      renderCustomRow,
      selectRow,
      selectGroup,
      toggleGroup,
      focusRow,
    ],
  );
  const hasPageTotals =
    isShowPageTotals && columns.some(({ pageTotalsCellRender }) => pageTotalsCellRender);
  const hasTableTotals = columns.some(({ tableTotalsCellRender }) => tableTotalsCellRender);

  return (
    <TableFrame
      {...look}
      setup={setup}
      entries={entries}
      selectedKeys={selectedKeys}
      tabStop={tabStop}
      isMobile={isMobile}
      header={
        <TableHeader
          columns={setup.columns}
          selection={selection}
          sorting={sorting}
          isFirstColumnFreeze={isFirstColumnFreeze}
          isShowCheckboxForMultiSelect={isShowCheckboxForMultiSelect}
          allRowsControl={allRowsControl}
          isAllRowsSelected={allRows.isAllSelected}
          isSomeRowSelected={allRows.isSomeSelected}
          isDisableCheckbox={allRows.isDisabled}
          isGroupingEnabled={grouping?.isEnabled}
          isAllGroupsCollapsed={isAllCollapsed}
          onSelectAll={selectAll}
          onSortChange={onSortChange}
          onClearColumn={onClearColumn}
          onToggleAllGroups={toggleAllGroups}
        />
      }
    >
      {(hasPageTotals || hasTableTotals) && data && data.length > 0 && (
        <TableTotalsSection
          setup={setup}
          data={data}
          columns={columns}
          hasPageTotals={hasPageTotals}
          hasTableTotals={hasTableTotals}
          isMobile={isMobile}
          pageTotalsLabel={pageTotalsLabel}
          tableTotalsLabel={tableTotalsLabel}
        />
      )}
    </TableFrame>
  );
}
