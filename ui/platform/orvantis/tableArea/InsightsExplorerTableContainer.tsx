/*
 * Renders the card around the pivot table: a toolbar, the grid and, if needed, a chart or a notice
 * for an empty table. useTable fills the table object with data and registers handlers for its
 * events, which update the state that the card shows: completion, report filters and height. In
 * the other direction, the user's actions go to the table object's popups or to the functions for
 * printing and export. The saved view, the view type and the dirty flag belong to the parent,
 * which learns of changes through callbacks.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { PivotCard } from '../../charts/cards/PivotCard';
import {
  modifiersToClassNames,
  useNewBrandingModifiers,
} from '../../components/theming/themeModifiers';
import { classNames as join } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { DEFAULT_CONTENT_HEIGHT } from '../contract/exploreSettings';
import type { TableSliceField } from '../contract/TableApi';
import type { SavedTableView } from '../contract/tableRecords';
import type { ExportSettings } from '../controls/menuEntries';
import type { PivotData } from '../engine/PivotData';
import { PivotGrid, type PivotGridProps } from '../grid/PivotGrid';
import { withFilterPopover } from '../popups/filters/withFilterPopover';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';
import { EXPLORE_ACTION_IDS, EXPLORE_CONSTANTS } from '../rules/exploreConstants';
import { heightUnitsToPx } from '../rules/exploreUtils';
import { getDefaultExportTitle } from '../rules/exportTitles';
import type { ExplorerTable } from '../table/ExplorerTable';
import { type TableChartView, withIEChart } from './chart/withIEChart';
import { EmptyPivotArea } from './EmptyPivotArea';
import { exportTable, printTable } from './exports/exportTable';
import { type ExploreViewType, InsightsExplorerTableToolbar } from './InsightsExplorerTableToolbar';
import { listCellActions } from './listCellActions';
import type { HeightChange } from './PivotTableActions';
import { buildTableActions, type TableAction } from './tableActions';
import './InsightsExplorerTable.css';

interface InsightsExplorerTableProps extends TableChartView {
  tableApi: ExplorerTable;
  classNames?: string;
  /**
   * Passing another object fills the table again, so the parent should keep the object while the
   * data is the same.
   */
  reportData: PivotData;
  /** The table as it was last saved. */
  tableViewData?: SavedTableView | null;
  exportSettings: ExportSettings;
  viewType: ExploreViewType;
  isFullScreen?: boolean;
  isContentDirty: boolean;
  isReadOnly?: boolean;
  /** Whether the table has no fields yet. */
  isPivotTableEmpty: boolean;
  /** The id of the highlighted chart. */
  spotlightId?: number;
  /** Opens the filter of a field. Without this callback, headers have no filter buttons. */
  onFilterButtonClick?: PivotGridProps['onFilterButtonClick'];
  /** Opens guided analysis, which creates a view from the user's answers. If missing, it isn't offered. */
  onOpenGuidedAnalysis?: () => void;
  onSetViewType: (viewType: ExploreViewType) => void;
  onToggleFullScreen: () => void;
  onSavePivotTable: (table: SavedTableView) => unknown;
  onSetIsContentDirty: (isDirty: boolean) => void;
  onSetIsReportCompleted: (isCompleted: boolean) => void;
  onSetIsPivotTableEmpty: (isEmpty: boolean) => void;
  /** Highlights a chart. Ends the highlighting if the chart is highlighted already, or without an id. */
  onToggleSpotlight: (chartId?: number) => void;
}

const CONTAINER_ID = 'analyticsTable';
const { GRID, CHART } = EXPLORE_CONSTANTS.EXPLORE_VIEW_TYPES;

/** The card with the pivot explorer's table, or with the chart that shows the table's data instead. */
export const InsightsExplorerTableContainer = withIEChart(withFilterPopover(InsightsExplorerTable));

/**
 * Has to be a function declaration, because these are hoisted: the constant above already passes
 * it to the wrappers while the module loads.
 */
function InsightsExplorerTable(props: InsightsExplorerTableProps) {
  const { tableApi, isFullScreen, isReadOnly, isPivotTableEmpty, onSetIsContentDirty } = props;
  const { chartType, viewType, spotlightId, exportSettings } = props;
  const place = useRef<HTMLDivElement>(null);
  // Shared by the toolbar, the button in the notice for an empty table, and the automatic opening
  // after an empty table has loaded.
  const openFieldsList = useEvent(() => {
    const { onOpenGuidedAnalysis, onSetIsPivotTableEmpty } = props;
    void tableApi.popupsService.openFieldsListPopup({
      onOpenGuidedAnalysis,
      onSetIsContentDirty,
      onSetIsPivotTableEmpty,
    });
  });
  const { isCompleted, contentHeight, setContentHeight, reportFilters } = useTable(
    props,
    openFieldsList,
  );
  // A chart needs both the view type and a chart type. While the chart type is missing, the grid
  // stays visible, and PIVOT_CHART_TYPE_CONFIG isn't accessed without a key.
  const isChart = viewType === CHART && chartType !== undefined;
  // Compares with undefined, so that a chart with the id 0 would count as highlighted too.
  const isInert = spotlightId !== undefined;

  const changeSize = (change: HeightChange) => {
    // A change other than growing makes the table one unit lower, such as from 8 to 7.
    const step = change === EXPLORE_ACTION_IDS.CHART_SIZE_ACTIONS.HEIGHT_GROW ? 1 : -1;
    // The height is kept in two places: the state sets the size on the screen, while the data
    // model keeps it with the table, where useTable reads it on the next mount. Both have to
    // change together.
    tableApi.setDataModelProp('contentHeight', contentHeight + step);
    setContentHeight(contentHeight + step);
    onSetIsContentDirty(true);
  };
  const act = (action: TableAction) => {
    // Settings open a popup, and what is left after printing counts as an export, with the action
    // itself as its type. A new action that isn't an export therefore needs its own branch before
    // the last one.
    if (action === 'FORMAT_METRICS') void tableApi.popupsService.openFormatMetricsPopup();
    else if (action === 'CONDITIONAL_FORMATTING') {
      void tableApi.popupsService.openConditionalFormattingPopup();
    } else if (action === 'LAYOUT') void tableApi.popupsService.openLayoutOptionsPopup();
    else if (action === 'PRINT') void printTable(tableApi, getDefaultExportTitle());
    else {
      const name = getDefaultExportTitle({ isEscapeSpecialChart: true });
      // The ref is read when the action runs, as it is still empty during the first render.
      void exportTable(tableApi, { type: action, name, element: place.current });
    }
  };

  // Only the content is inert, not the outer element. While a chart is highlighted, clicks on the
  // content therefore land on the outer element and end the highlighting. The grid stays mounted
  // next to a chart or the empty notice and just gets another class, so it needn't be created
  // again when the view changes back.
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the highlighted chart has a button for this action.
    // biome-ignore lint/a11y/noStaticElementInteractions: the highlighted chart has a button for this action.
    <div
      className={join(
        'c-insights-explorer-table',
        props.classNames,
        {
          'm-blurred': isInert,
          'm-relative': isPivotTableEmpty || isInert,
          'm-full-screen': isFullScreen,
        },
        modifiersToClassNames(useNewBrandingModifiers()),
      )}
      data-print={!isPivotTableEmpty}
      data-chart-name={isChart ? PIVOT_CHART_TYPE_CONFIG[chartType].chartNameForPrint : GRID}
      onClick={() => isInert && props.onToggleSpotlight()}
    >
      <div className="c-insights-explorer-table__inert-wrapper" inert={isInert}>
        <PivotCard
          className={isPivotTableEmpty ? 'm-empty' : undefined}
          isBodyFullSize={isFullScreen}
          renderActions={() => (
            <InsightsExplorerTableToolbar
              tableApi={tableApi}
              isReadOnly={isReadOnly}
              reportFilters={reportFilters}
              contentHeight={contentHeight}
              chartType={isChart ? chartType : undefined}
              isContentDirty={props.isContentDirty}
              isPivotFullScreen={isFullScreen}
              collapsedActions={
                isChart
                  ? props.collapsedChartActions
                  : buildTableActions({ tableApi, exportSettings, isReadOnly, onAction: act })
              }
              onSetViewType={props.onSetViewType}
              onChartTypeChange={props.onChartTypeChange}
              onToggleFullScreen={props.onToggleFullScreen}
              onSavePivotTable={() =>
                props.onSavePivotTable(tableApi.tableApiAdapterService.buildTableDataForSave())
              }
              onKeepChart={props.onKeepChart}
              onChangeSize={changeSize}
              onOpenFieldsListPopup={openFieldsList}
            />
          )}
        >
          <div
            ref={place}
            id={CONTAINER_ID}
            className="c-insights-explorer-table__analytics_table_wrapper"
            style={{ height: isFullScreen ? '100%' : heightUnitsToPx(contentHeight) }}
          >
            <PivotGrid
              table={tableApi}
              className={isPivotTableEmpty || isChart ? 'm-empty' : undefined}
              onFilterButtonClick={props.onFilterButtonClick}
              listMenuEntries={(subject) => (isReadOnly ? [] : listCellActions(tableApi, subject))}
            />
            {isChart && (
              <div className="c-insights-explorer-table__chart">{props.renderChart()}</div>
            )}
            {isPivotTableEmpty && (
              <EmptyPivotArea
                isEmptyReportCompleted={isCompleted}
                onEdit={isReadOnly ? undefined : openFieldsList}
              />
            )}
          </div>
        </PivotCard>
      </div>
    </div>
  );
}

/** Loads data into the table, and reacts to the table's events. */
function useTable(
  {
    tableApi,
    reportData,
    tableViewData,
    isReadOnly,
    isPivotTableEmpty,
    onSetIsReportCompleted,
    onSetIsContentDirty,
  }: InsightsExplorerTableProps,
  openFieldsListPopup: () => void,
) {
  const [isCompleted, setIsCompleted] = useState(false);
  const [reportFilters, setReportFilters] = useState<readonly TableSliceField[]>([]);
  // A missing height, or one of 0, gives the default. This is just the start value, as the
  // handlers registered in fill also receive the setter.
  const [contentHeight, setContentHeight] = useState(
    () => tableApi.getDataModel().contentHeight || DEFAULT_CONTENT_HEIGHT,
  );
  // Completion is needed twice: here to replace the spinner with the notice for an empty table,
  // and in the parent.
  const setIsReportCompleted = useEvent((isNowCompleted: boolean) => {
    setIsCompleted(isNowCompleted);
    onSetIsReportCompleted(isNowCompleted);
  });
  // The layout effect below calls this before the browser paints, on mount and again for another
  // table, other data or a changed isReadOnly. Each call renders the table and then registers the
  // handlers that pass the table's events on to this state and to the parent.
  const fill = useEvent(() => {
    tableApi.renderTable({ tableViewData, reportData, isReadOnly });
    tableApi.tableEventsService
      .setProps({ isPivotTableEmpty })
      .setTableInitializedAfterReportCompleted({ setIsReportCompleted })
      .setContentHeightAfterReportCompleted({ setContentHeight })
      .openEditFieldsPopupAfterEmptyReportCompleted({
        // A read-only table that is empty shows just the notice, without opening the selection of
        // fields.
        openFieldsListPopup: () => !isReadOnly && openFieldsListPopup(),
      })
      .setDirtyOnReportChange({ isReadOnly, onSetIsContentDirty })
      .getReportFiltersBeforeGridDraw({ setReportFilters })
      .updateStoreAfterGridDraw();
  });
  // The table already contains what the user has saved, so only other data fills it again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a saved view doesn't fill the table again.
  useLayoutEffect(fill, [fill, tableApi, reportData, isReadOnly]);
  return { isCompleted, reportFilters, contentHeight, setContentHeight };
}
