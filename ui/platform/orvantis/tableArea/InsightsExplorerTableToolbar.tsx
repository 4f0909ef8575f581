/*
 * Renders the bar above the pivot table: the switch between table and charts, the filters, and the
 * buttons for editing, saving and resizing. It holds no state of its own, so what it shows comes
 * from its props and each click goes back to the parent through a callback. `chartType` decides
 * the mode: without it the table counts as shown, with it the chosen chart type is marked and a
 * button to keep the chart appears. The remaining actions go to `PivotTableActions`, which appends
 * the size items to the given menu items.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../components/buttons/IconButton';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ActionsPopover } from '../../components/popovers/menus/ActionsPopover';
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import { classicHost } from '../../core/navigation/classicHost';
import { PIVOT_CHART_TYPES, type PivotChartType } from '../contract/chartRecords';
import type { TableApi, TableSliceField } from '../contract/TableApi';
import { PivotFilters } from '../controls/PivotFilters';
import { PivotFullScreenButton } from '../controls/PivotFullScreenButton';
import { openFilterPanel } from '../popups/filters/openFilterPanel';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';
import { EXPLORE_CONSTANTS, EXPLORE_TRACKING_IDS } from '../rules/exploreConstants';
import { type HeightChange, PivotTableActions } from './PivotTableActions';
import './InsightsExplorerTableToolbar.css';
import './texts';

const { GRID, CHART } = EXPLORE_CONSTANTS.EXPLORE_VIEW_TYPES;
/**
 * The union follows the constants, so a value that is neither of the two fails to compile.
 */
export type ExploreViewType = typeof GRID | typeof CHART;

interface InsightsExplorerTableToolbarProps {
  tableApi: TableApi;
  /**
   * Disables the view switch, editing, both save buttons and the resizing. The filters and the
   * full-screen button don't receive it.
   */
  isReadOnly?: boolean;
  /** The type of the chart that replaces the table. `undefined` while the table itself is shown. */
  chartType?: PivotChartType;
  /**
   * Passed to the full-screen button as its state, and to the actions menu, which then offers no
   * resizing.
   */
  isPivotFullScreen?: boolean;
  /**
   * The save button works only while this is true, so the parent has to reset it after saving.
   */
  isContentDirty: boolean;
  reportFilters: readonly TableSliceField[];
  contentHeight: number;
  /**
   * Shown first in the actions menu, and still shown when the toolbar is read-only.
   */
  collapsedActions: readonly MenuItem[];
  onSetViewType: (viewType: ExploreViewType) => void;
  /**
   * Called without a type to go back to the table.
   */
  onChartTypeChange: (type?: PivotChartType) => void;
  onToggleFullScreen: () => void;
  /**
   * The result is ignored, so an asynchronous function fits too, but the toolbar neither waits for
   * it nor handles its failure.
   */
  onSavePivotTable: () => unknown;
  /** Stores the chart with the view. `undefined` while no chart is shown. */
  onKeepChart?: () => void;
  onChangeSize: (change: HeightChange) => void;
  onOpenFieldsListPopup: () => void;
}

export function InsightsExplorerTableToolbar({
  tableApi,
  isReadOnly,
  chartType,
  isPivotFullScreen,
  isContentDirty,
  reportFilters,
  contentHeight,
  collapsedActions,
  onSetViewType,
  onChartTypeChange,
  onToggleFullScreen,
  onSavePivotTable,
  onKeepChart,
  onChangeSize,
  onOpenFieldsListPopup,
}: InsightsExplorerTableToolbarProps) {
  // Reports the view type and the chart type together, so that the two can't drift apart. `show()`
  // gives the grid and an undefined type, while `show(type)` gives the chart view and that type.
  const show = (type?: PivotChartType) => {
    onSetViewType(type ? CHART : GRID);
    onChartTypeChange(type);
  };
  // Inside the classic host, both the full-screen button and the line beside it are left out, so
  // that no separator stands there alone.
  const isInHost = classicHost.isInClassicHost();
  return (
    <div className="c-explorer-table-toolbar">
      <div className="c-explorer-table-toolbar__views">
        <StyledButton
          noPresetStyles
          buttonClasses="btn-meta low"
          attrs={{ 'aria-pressed': !chartType }}
          label={localize('reports.grid')}
          disabled={isReadOnly}
          trackingId={EXPLORE_TRACKING_IDS.TABLE_TOOLBAR.GRID}
          onClick={() => show()}
        />
        <ActionsPopover
          label={localize('reports.charts')}
          iconClasses="icon-field-dpd"
          disabled={isReadOnly}
        >
          {Object.values(PIVOT_CHART_TYPES).map((type) => (
            <StyledButton
              key={type}
              iconClasses={PIVOT_CHART_TYPE_CONFIG[type].icon}
              label={PIVOT_CHART_TYPE_CONFIG[type].displayName}
              buttonClasses={type === chartType ? 'selected' : ''}
              trackingId={`CHARTS_${type}`}
              onClick={() => show(type)}
            />
          ))}
        </ActionsPopover>
      </div>
      <div className="c-explorer-table-toolbar__filters">
        <PivotFilters
          reportFilters={reportFilters}
          filterService={tableApi}
          metaFields={tableApi.getDataModel().metaFields}
          onOpenPanel={openFilterPanel}
        />
      </div>
      <div className="c-explorer-table-toolbar__actions">
        <PivotFullScreenButton
          isVisible={!isInHost}
          isFullScreenApplied={isPivotFullScreen}
          onToggle={onToggleFullScreen}
        />
        {!isInHost && <span className="c-explorer-table-toolbar__line" />}
        <IconButton
          iconName="icon-edit"
          modifiers="m-monochrome"
          title={localize('reports.pivotPopups.editFields.title')}
          ariaLabel={localize('reports.pivotPopups.editFields.title')}
          isDisabled={isReadOnly}
          trackingId={EXPLORE_TRACKING_IDS.TABLE_TOOLBAR.EDIT}
          onClick={onOpenFieldsListPopup}
        />
        {chartType && (
          <StyledButton
            primary
            label={localize('reports.keepChart')}
            disabled={isReadOnly || !onKeepChart}
            onClick={onKeepChart}
          />
        )}
        <StyledButton
          primary={!chartType}
          label={localize(chartType ? 'reports.saveTable' : 'actions.save')}
          disabled={isReadOnly || !isContentDirty}
          trackingId={EXPLORE_TRACKING_IDS.TABLE_TOOLBAR.SAVE}
          onClick={onSavePivotTable}
        />
        <PivotTableActions
          collapsedActions={collapsedActions}
          contentHeight={contentHeight}
          onChangeSize={onChangeSize}
          isPivotFullScreen={isPivotFullScreen}
          isDisabled={isReadOnly}
        />
      </div>
    </div>
  );
}
