import { memo, type RefObject, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { CompactScopeToggle } from '../../components/density/Density';
import { useTableBox } from '../../components/table/longTable/useTableBox';
import { LightBackgroundThemingComp } from '../../components/theming/themeSurfaces';
import { classNames } from '../../core/dom/domUtils';
import { whenPainted } from '../../core/dom/whenPainted';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { randomString } from '../../core/text/stringUtils';
import { useOwnedReport, useReport, useReportFrame } from '../api/useReport';
import { useStable } from '../api/useStable';
import { isColumnFilterable } from '../filters/columns/isColumnFilterable';
import type { ReportColumn, ReportDataRow } from '../model/reportRecords';
import { reportToggles } from '../model/reportToggles';
import { ReportTableBottomArea } from './bottomArea/ReportTableBottomArea';
import { markColumns } from './dragging/markColumns';
import { useColumnMoves } from './dragging/useColumnMoves';
import { InlineFiltersRow } from './grid/filterRow/InlineFiltersRow';
import { InlineFiltersToggle } from './grid/filterRow/InlineFiltersToggle';
import { useFilteredNames } from './grid/filterRow/useFilteredNames';
import { HeaderResizer } from './grid/header/HeaderResizer';
import { HeaderRow } from './grid/header/HeaderRow';
import { listColumnShapes } from './grid/listColumnShapes';
import { ReportRunButton } from './grid/ReportRunButton';
import { GridNoDataRow } from './grid/rows/GridNoDataRow';
import { GridSection } from './grid/rows/GridSection';
import { hasTotalsIn } from './grid/rows/GroupTotalCell';
import { TotalsRows } from './grid/rows/TotalsRows';
import { useGridRows } from './grid/rows/useGridRows';
import { type GridPlan, useGridPlan } from './grid/useGridPlan';
import { tellTotalsApart } from './tellTotalsApart';
import { useLoadingArea } from './useLoadingArea';
import { useReturnToFirstRows } from './useReturnToFirstRows';
import { useRoomAbove } from './useRoomAbove';
import { useRowMenus } from './useRowMenus';
import { useTableState } from './useTableState';
import './grid/Grid.css';
import './grid/ClassicGrid.css';

const NO_ROWS: ReportDataRow[] = [];

interface GridProps {
  /** Receives the element around the table, whose height the user can change. */
  gridTableTopRef?: RefObject<HTMLElement | null>;
}

/** A page of a report on a large screen: all its rows and columns, scrolled both ways. */
export const ScrollableGridDataTable = memo(function Grid({ gridTableTopRef }: GridProps) {
  const { isEmbeddedReport, isCompactView, noRowsTitle } = useReportFrame();
  const { dataTableScrollableRef, actions } = useOwnedReport();
  const { isLoading, isLoadingPrevented, isDataSpinnerHidden, ...state } = useTableState();
  const { isBackgroundExportInProcess: isDisabled, isRunFailed, paging, searchText } = state;
  const totals = useMemo(() => tellTotalsApart(state.totals), [state.totals]);
  const isFilterPanelVisible = useReport((state) => state.isFilterPanelVisible);
  const isModern = reportToggles.isModern();
  const hasNoDataArea = isModern || isRunFailed;
  const { data: rows, menuColumn } = useRowMenus();
  const data = isLoadingPrevented || isDisabled ? NO_ROWS : rows;
  const plan = useGridPlan(menuColumn);
  const { visibleColumns, hasGroups, hasRowSelectionColumn, isGroupColumnFixed } = plan;
  const { groupColumnWidth, lastFixedLeftColumnIndex } = plan;
  const [id] = useState(() => `scrollableGridDataTable${randomString(5)}`);

  const hasFilters = visibleColumns.some(isColumnFilterable);
  const hasFilterRow = hasFilters && isFilterPanelVisible;
  const shape = useStable({
    visibleColumns,
    hasGroups,
    hasRowSelectionColumn,
    isGroupColumnFixed,
    groupColumnWidth,
    lastFixedLeftColumnIndex,
    isCompactView,
    hasFilters,
    hasFilterRow,
    filteredNames: useFilteredNames(),
  });
  const shapes = useMemo(() => listColumnShapes(shape), [shape]);
  const leadToTop = () => dataTableScrollableRef.current?.scrollTo({ top: 0 });
  useReturnToFirstRows(leadToTop);
  const { sections, page, getKey } = useGridRows({ ...plan, data });
  // `isLong` is always set, so that column widths are found in the same way for few and for many rows.
  const box = useTableBox({
    columns: shapes,
    // If a filter leaves no rows, the table is measured again: the filter's icon needs room.
    page: data.length ? page : `${page} empty`,
    isLong: true,
    isScrolledBothWays: true,
    isRoomShared: true,
  });
  const changePage = useEvent((page: Parameters<typeof actions.onPaginationChange>[0]) => {
    actions.onPaginationChange(page);
    leadToTop();
  });
  const showTotals = useEvent(() => void leadToTotals(box.current));
  const top = useRef<HTMLDivElement>(null);
  const resizerLineRef = useRef<HTMLDivElement>(null);
  const loadingArea = useLoadingArea(top, isLoading);
  useRoomAbove(top);
  const { selectedColumnNames, moves, dragLayer } = useColumnMoves(plan);
  // Marks the selected columns without rendering all cells. Cells that did render get the class again.
  useLayoutEffect(() => markColumns(box.current, selectedColumnNames, ['m-column-selected']));
  const columnNames = useMemo(
    () =>
      shapes
        .map(({ name }) => name)
        .sort()
        .join(),
    [shapes],
  );
  useAddedColumnInSight(box, visibleColumns, isLoading);
  const hasData = data.length > 0 || totals.length > 0;
  const hasTotals = totals.some((row) => hasTotalsIn(visibleColumns, row));
  const hasColumns = visibleColumns.length > 0;
  const onTryAgain = isRunFailed ? () => void actions.onRunReport() : undefined;
  return (
    <>
      {/* The table is a light card, also on a dark page. */}
      <LightBackgroundThemingComp>
        <div
          ref={(element) => {
            top.current = element;
            if (gridTableTopRef) gridTableTopRef.current = element;
          }}
          id={id}
          tabIndex={-1}
          className={classNames('c-scrollable-grid-data-table', {
            'm-filter-collapsed': !isFilterPanelVisible,
            'm-embedded-report': isEmbeddedReport,
            'm-no-data-columns': !hasColumns,
            'm-loading': isLoading,
            'm-awaiting-rows': isLoading && data.length === 0,
            'm-classic': !isModern,
          })}
          aria-busy={isLoading || undefined}
        >
          <div
            ref={(element) => {
              box.current = element;
              dataTableScrollableRef.current = element;
            }}
            className="c-scrollable-grid-data-table__table-wrapper c-report-grid-scrollable c-table-box"
            data-test="ReportDataTable-ScrollableElement"
          >
            {hasColumns && <HeaderResizer.Line ref={resizerLineRef} />}
            <table
              className={classNames('c-scrollable-grid-data-table__table c-measured-table', {
                'm-grouped': hasGroups,
                'm-compact': isCompactView,
              })}
            >
              {hasColumns && (
                <thead className={isModern && hasFilterRow ? 'm-filtered-head' : undefined}>
                  <HeaderRow
                    plan={plan}
                    moves={moves}
                    selectedColumnNames={selectedColumnNames}
                    resizerLineRef={resizerLineRef}
                    hasFilterButton={isModern && hasFilters}
                  />
                  {hasFilterRow && <InlineFiltersRow plan={plan} />}
                  {!isModern && hasFilters && <InlineFiltersToggle />}
                </thead>
              )}
              <GridRows plan={plan} sections={sections} getKey={getKey} columnNames={columnNames} />
              {!hasNoDataArea && !hasData && !isLoadingPrevented && !isDisabled && (
                <tbody>
                  <GridNoDataRow
                    columnsNumber={visibleColumns.length + Number(hasGroups)}
                    hasFixedRightColumn={hasColumns}
                  />
                </tbody>
              )}
              {!isLoadingPrevented && (
                <tfoot className="c-scrollable-grid-data-table__table-foot">
                  {totals.map((row, index) => (
                    <TotalsRows
                      key={`report-totals-${index}`}
                      hasGroups={hasGroups}
                      hasRowSelectionColumn={hasRowSelectionColumn}
                      lastFixedLeftColumnIndex={lastFixedLeftColumnIndex}
                      cells={plan.cells}
                      actionsCell={plan.actionsCell}
                      totals={row}
                    />
                  ))}
                </tfoot>
              )}
            </table>
          </div>
          {isLoading && (
            <ReportTableBottomArea
              isAbsolutePos
              topIndent={loadingArea?.top}
              areaLoadingHeight={loadingArea?.height}
              isFooterVisible={false}
              isLoading
              isLoadingVisuallyHidden={isDataSpinnerHidden}
            />
          )}
          {/* The pager stays while rows load, so that the user can go on to the next page at once. */}
          <ReportTableBottomArea
            isStickyFooter
            isFooterVisible={hasData}
            isNoData={hasNoDataArea && !hasData && !isLoading && !isLoadingPrevented && !isDisabled}
            noRowsTitle={noRowsTitle}
            searchText={searchText}
            onTryAgain={onTryAgain}
            pagingSettings={paging}
            onPaginationChange={changePage}
            onShowTotals={hasTotals && !isLoading ? showTotals : undefined}
          />
          <ReportRunButton />
        </div>
      </LightBackgroundThemingComp>
      {dragLayer}
    </>
  );
});

/**
 * Scrolls to a column that the user has added, which is often beyond the table's edge. Some pages of rows
 * have more columns that repeat, such as "Job 3". These don't count as added.
 */
function useAddedColumnInSight(
  box: RefObject<HTMLElement | null>,
  columns: readonly ReportColumn[],
  isLoading?: boolean,
) {
  const { settingsId, fields } = useReport((state) => ({
    settingsId: state.settingsId,
    fields: state.fields,
  }));
  const seen = useRef<{ settingsId?: number; fields: readonly string[] }>({ fields: [] });
  useEffect(() => {
    if (isLoading) return;
    const before = seen.current;
    seen.current = { settingsId, fields };
    const isSameView = before.settingsId === settingsId && before.fields.length > 0;
    if (!isSameView || !before.fields.every((name) => fields.includes(name))) return;
    const names = fields.filter((name) => !before.fields.includes(name));
    const added = columns.find(({ name, parentName = name }) => names.includes(parentName));
    const heads = box.current?.querySelectorAll<HTMLElement>('thead th') ?? [];
    const head = [...heads].find(({ dataset }) => added && dataset.columnName === added.name);
    head?.scrollIntoView({ block: 'nearest', inline: 'center' });
  }, [box, columns, settingsId, fields, isLoading]);
}

/** Scrolls to the first column with totals, which are below the last row, and often beyond the table's edge. */
async function leadToTotals(table: HTMLElement | null) {
  if (!table) return;
  const totals = table.querySelectorAll('tfoot tr:last-child .c-totals-row__value');
  const first = [...totals].find(({ textContent }) => textContent);
  // Scrolls to the whole cell, as another currency's total may be longer.
  first?.parentElement?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  // Rows that come into view may be higher than the browser has estimated, and push the totals down again.
  for (let frames = SETTLING_FRAMES; frames > 0; frames--) {
    table.scrollTo({ top: table.scrollHeight });
    await whenPainted();
  }
}

/** How many frames browsers need at most to learn the heights of the rows that come into view. */
const SETTLING_FRAMES = 10;

interface GridRowsProps extends Pick<ReturnType<typeof useGridRows>, 'sections' | 'getKey'> {
  plan: GridPlan;
  columnNames: string;
}

/** A component of its own, so that typing in the filter row doesn't render the rows again. */
const GridRows = memo(function GridRows({ sections, getKey, plan, columnNames }: GridRowsProps) {
  return (
    <CompactScopeToggle scope="ICON_BUTTON" isToggleOn>
      {sections.map((section) => (
        <GridSection
          key={section.id}
          section={section}
          getKey={getKey}
          plan={plan}
          columnNames={columnNames}
        />
      ))}
    </CompactScopeToggle>
  );
});
