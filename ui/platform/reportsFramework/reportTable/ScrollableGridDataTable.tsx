import { memo, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { CompactScopeToggle } from '../../components/density/Density';
import { useTableBox } from '../../components/table/longTable/useTableBox';
import { LightBackgroundThemingComp } from '../../components/theming/themeSurfaces';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { randomString } from '../../core/text/stringUtils';
import { withCustomColumnEditing } from '../columns/customColumns/withCustomColumnEditing';
import { isColumnFilterable } from '../filters/columns/isColumnFilterable';
import type { ReportDataRow } from '../model/reportRecords';
import { reportToggles } from '../model/reportToggles';
import { ReportTableBottomArea } from './bottomArea/ReportTableBottomArea';
import { markColumns } from './dragging/markColumns';
import { withReportDragAndDrop } from './dragging/withReportDragAndDrop';
import { useAllGroupsArrow } from './foldingArrows';
import { InlineFiltersRow } from './grid/filterRow/InlineFiltersRow';
import { InlineFiltersToggle } from './grid/filterRow/InlineFiltersToggle';
import { useGridFilters } from './grid/filterRow/useGridFilters';
import { findLastFixedLeftColumn } from './grid/fixedCells';
import type { GridProps } from './grid/gridTypes';
import { HeaderResizer } from './grid/header/HeaderResizer';
import { HeaderRow } from './grid/header/HeaderRow';
import { listColumnShapes } from './grid/listColumnShapes';
import { ReportRunButton } from './grid/ReportRunButton';
import { GridNoDataRow } from './grid/rows/GridNoDataRow';
import { GridSection } from './grid/rows/GridSection';
import type { SharedRowProps } from './grid/rows/MainRow';
import { TotalsRows } from './grid/rows/TotalsRows';
import { useCellPlans } from './grid/rows/useCellPlans';
import { useGridRows } from './grid/rows/useGridRows';
import { useLoadingArea } from './useLoadingArea';
import { withAggregatedControlColumns } from './withAggregatedControlColumns';
import { withReportTableFeatures } from './withReportTableFeatures';
import './grid/Grid.css';

const NO_ROWS: ReportDataRow[] = [];
const NO_NAMES: readonly string[] = [];

/** A page of a report on a large screen: all its rows and columns, scrolled both ways. */
function Grid(props: GridProps) {
  const { visibleColumns, groups, totals = [], isLoading, isLoadingPrevented } = props;
  const { isBackgroundExportInProcess: isDisabled, hasRowSelectionColumn } = props;
  const { uniqueReportInstanceId, gridTableTopRef, dataTableScrollableRef } = props;
  const { groupColumnWidth, isEmbeddedReport, isCompactView, settings } = props;
  const hasNoDataArea = reportToggles.isModern() || props.isRunFailed;
  const hasGroups = Boolean(groups?.length);
  const isGroupColumnFixed = reportToggles.hasFrozenFormats() || !isEmbeddedReport;
  const data = isLoadingPrevented || isDisabled ? NO_ROWS : props.data;
  const [id] = useState(() => `scrollableGridDataTable${randomString(5)}`);

  const hasFilters = visibleColumns.some(isColumnFilterable);
  const hasFilterRow = hasFilters && props.isFilterPanelVisible;
  const lastFixedLeftColumnIndex = findLastFixedLeftColumn({ visibleColumns, hasGroups });
  const shapes = useMemo(
    () =>
      listColumnShapes({
        ...{ visibleColumns, hasGroups, hasRowSelectionColumn, isGroupColumnFixed },
        ...{ groupColumnWidth, lastFixedLeftColumnIndex, isCompactView, hasFilterRow },
      }),
    [
      visibleColumns,
      hasGroups,
      hasRowSelectionColumn,
      isGroupColumnFixed,
      groupColumnWidth,
      lastFixedLeftColumnIndex,
      isCompactView,
      hasFilterRow,
    ],
  );
  const { sections, page, getKey } = useGridRows({
    ...{ data, settings, visibleColumns, uniqueReportInstanceId },
    onComplete: () => props.withDataTableScrollPosition.scroll(dataTableScrollableRef.current),
  });
  // Pages of few rows take the same form, so that widths and fixed columns need one way only.
  const box = useTableBox({
    columns: shapes,
    // A filter that leaves no rows still marks its head, which needs the room.
    page: data.length ? page : `${page} empty`,
    ...{ isLong: true, isScrolledBothWays: true },
  });
  const top = useRef<HTMLDivElement>(null);
  const resizerLineRef = useRef<HTMLDivElement>(null);
  const loadingArea = useLoadingArea(top, isLoading);

  const isAllGroupsArrowCollapsed = useAllGroupsArrow(props.data);
  const onToggleAllGroupsExpand = useEvent(() =>
    props.onToggleGroupsExpand({ isCollapsed: !isAllGroupsArrowCollapsed }),
  );
  const shared = { hasGroups, isGroupColumnFixed, lastFixedLeftColumnIndex };
  const plans = useCellPlans({
    ...{ visibleColumns, hasRowSelectionColumn, hasGroups, lastFixedLeftColumnIndex },
    ...{ uniqueReportInstanceId, isCompactView, actionsColumn: props.actionsColumn },
  });
  const rowProps: SharedRowProps = { ...pickRowProps(props), ...shared, ...plans };
  const { selectedColumnNames = NO_NAMES } = props;
  // By hand, or all cells would be drawn anew. Those that were get it again.
  useLayoutEffect(() => markColumns(box.current, selectedColumnNames, ['m-column-selected']));
  const columnNames = useMemo(
    () =>
      shapes
        .map(({ name }) => name)
        .sort()
        .join(),
    [shapes],
  );
  const hasData = data.length > 0 || totals.length > 0;
  const hasColumns = visibleColumns.length > 0;
  const { shown, gridFilters } = useGridFilters(props);
  // What is typed there is no concern of the head.
  const { filterEdits: _, ...headProps } = props;
  return (
    // On a dark page it is a light card.
    <LightBackgroundThemingComp>
      <div
        ref={(element) => {
          top.current = element;
          if (gridTableTopRef) gridTableTopRef.current = element;
        }}
        id={id}
        tabIndex={-1}
        className={classNames('c-scrollable-grid-data-table', {
          'm-filter-collapsed': !props.isFilterPanelVisible,
          'm-embedded-report': isEmbeddedReport,
          'm-no-data-columns': !hasColumns,
          'm-loading': isLoading,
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
              <thead>
                <HeaderRow
                  {...headProps}
                  {...{ ...shared, isDisabled, isAllGroupsArrowCollapsed, onToggleAllGroupsExpand }}
                  {...{ resizerLineRef, gridFilters }}
                />
                {hasFilterRow && (
                  <InlineFiltersRow
                    {...pickFilterRowProps(props)}
                    {...{ ...shared, isDisabled, gridFilters }}
                    filters={shown}
                  />
                )}
                {hasFilters && (
                  <InlineFiltersToggle
                    {...{ isDisabled }}
                    isFilterPanelVisible={props.isFilterPanelVisible}
                    onToggleFilterPanelVisible={props.onToggleFilterPanelVisible}
                  />
                )}
              </thead>
            )}
            <GridRows {...rowProps} {...{ sections, getKey, columnNames }} />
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
                {totals.map(({ label, hasBoldValues, data: values }, index) => (
                  <TotalsRows
                    key={`report-totals-${index}`}
                    {...{ label, visibleColumns, hasRowSelectionColumn }}
                    {...{ hasGroups, lastFixedLeftColumnIndex }}
                    totals={values}
                    isBoldValues={hasBoldValues}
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
            isLoadingVisuallyHidden={props.isLoadingVisuallyHidden}
          />
        )}
        {/* It stays while rows load: one turns pages faster than they come. */}
        <ReportTableBottomArea
          isStickyFooter
          isFooterVisible={hasData}
          isNoData={hasNoDataArea && !hasData && !isLoading && !isLoadingPrevented && !isDisabled}
          onTryAgain={props.isRunFailed ? () => void props.onRunReport() : undefined}
          pagingSettings={props.pagingSettings}
          onPaginationChange={props.onPaginationChange}
        />
        <ReportRunButton
          isLoadingPrevented={isLoadingPrevented}
          onRunReport={() => void props.onRunReport()}
        />
      </div>
    </LightBackgroundThemingComp>
  );
}

type GridRowsProps = SharedRowProps &
  Pick<ReturnType<typeof useGridRows>, 'sections' | 'getKey'> & { columnNames: string };

/** Filters that are typed above them leave all rows alone. */
const GridRows = memo(function GridRows({
  sections,
  getKey,
  columnNames,
  ...rowProps
}: GridRowsProps) {
  return (
    <CompactScopeToggle scope="ICON_BUTTON" isToggleOn>
      {sections.map((section) => (
        <GridSection key={section.id} {...{ section, getKey, rowProps, columnNames }} />
      ))}
    </CompactScopeToggle>
  );
});

/** Each is the same until it changes, or all rows would be drawn anew. */
const pickRowProps = (props: GridProps) => ({
  visibleColumns: props.visibleColumns,
  groupedColumns: props.groupedColumns,
  groupColumnWidth: props.groupColumnWidth,
  sorting: props.sorting,
  convertersFactoryInstance: props.convertersFactoryInstance,
  reportContext: props.reportContext,
  reportRowSelectionMode: props.reportRowSelectionMode,
  hasRowSelectionColumn: props.hasRowSelectionColumn,
  hasWideRowSelectionColumn: props.hasWideRowSelectionColumn,
  isGroupingAllowed: props.isGroupingAllowed,
  isCompactView: props.isCompactView,
  uniqueReportInstanceId: props.uniqueReportInstanceId,
  onRowCheck: props.onRowCheck,
  onToggleGroupsExpand: props.onToggleGroupsExpand,
  onUngroup: props.onUngroup,
  onSortItemChange: props.onSortItemChange,
  onShowSettings: props.onShowSettings,
  onShowFiltersPanel: props.onShowFiltersPanel,
});

const pickFilterRowProps = (props: GridProps) => ({
  columns: props.visibleColumns,
  groupedColumns: props.groupedColumns,
  hasRowSelectionColumn: props.hasRowSelectionColumn,
  hasWideRowSelectionColumn: props.hasWideRowSelectionColumn,
  isLoadingPrevented: props.isLoadingPrevented,
  uniqueReportInstanceId: props.uniqueReportInstanceId,
});

export const ScrollableGridDataTable = withReportTableFeatures()(
  withAggregatedControlColumns()(withCustomColumnEditing()(withReportDragAndDrop(Grid))),
);
