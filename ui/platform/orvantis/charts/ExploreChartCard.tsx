/*
 * Shows one stored chart in a card, with its filters, a view switcher and a menu. The chart model
 * drives everything: until it has come there are no filters and no grid, and a warning about the
 * model takes the place of the chart. Filter changes go out as a new slice under the chart's id,
 * and the card then draws whatever chart it gets through its props. Only the choice between chart
 * and grid is state of the card itself.
 */
import { localize } from '@tovu/i18n';
import { memo, useMemo, useState } from 'react';
import { ChartCard } from '../../charts/cards/ChartCard';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Spinner } from '../../components/display/Spinner';
import { ErrorBoundary } from '../../components/messages/ErrorBoundary';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { ActionsPopover } from '../../components/popovers/menus/ActionsPopover';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { StoredChart, UpdateCharts } from '../contract/chartRecords';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { TableApi } from '../contract/TableApi';
import type { MetricFormat } from '../contract/tableRecords';
import type { ExportSettings } from '../controls/menuEntries';
import { PivotFilters } from '../controls/PivotFilters';
import { openFilterPanel } from '../popups/filters/openFilterPanel';
import type { ChartModel } from '../rules/chartModel';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';
import { getChartWarning } from '../rules/chartWarning';
import { heightUnitsToPx } from '../rules/exploreUtils';
import { ChartCardMenu } from './ChartCardMenu';
import { ChartGridView } from './ChartGridView';
import { createChartFilterService, listFilteredFields } from './chartFilterRules';
import { chartLayout, type ResizeChart } from './chartLayout';
import { describeLimits } from './describeLimits';
import { InsightsExplorerChart } from './draw/InsightsExplorerChart';
import { getChartSelector } from './getChartSelector';
import { useChartModel } from './useChartModel';
import './texts';

export interface ExploreChartCardProps {
  /** The stored chart, with the size that the layout gives its card. */
  chart: StoredChart;
  tableApi: TableApi;
  metaFields: PivotFieldMapping;
  /** The number formats that are stored with the pivot explorer's table. */
  formats: readonly MetricFormat[];
  exportSettings: ExportSettings;
  isReadOnly: boolean;
  isSpotlighted: boolean;
  /** Whether charts can stand side by side, so that changing a chart's width has an effect. */
  isDisplayAdjustWidthButton: boolean;
  /** Highlights a chart. Without an id, no chart is highlighted. */
  onToggleSpotlight: (chartId?: number) => void;
  /**
   * The card doesn't call this itself but passes it to its menu along with the other props.
   */
  onChartResize: ResizeChart;
  onUpdatePivotChart: UpdateCharts;
}

/** A card with a stored chart. The user can switch between the chart and a table of its numbers. */
export const ExploreChartCard = memo(function ExploreChartCard(props: ExploreChartCardProps) {
  const { chart, tableApi, isReadOnly } = props;
  const { chartModel, hasFailed, tryAgain } = useChartModel(props);
  // Also empty while there is no model, so a missing warning alone doesn't mean that there is a
  // chart. That is why hasChart checks both.
  const warning = useMemo(() => chartModel && getChartWarning(chartModel), [chartModel]);
  // The stored view only sets the starting state. Switching isn't stored from here, and a later
  // change of chart.viewType doesn't switch a card that is already mounted.
  const [viewType, setViewType] = useState<ChartCardView>(chart.viewType ?? 'chart');
  const hasChart = Boolean(chartModel) && !warning;
  // A chosen grid is shown only while there is a chart to take numbers from. Otherwise the chart
  // area takes over, so that the spinner, the failure or the warning can be seen. The choice in
  // viewType is kept, so the grid returns with the chart.
  const isGrid = viewType === 'grid' && hasChart;
  const limits = chartModel && hasChart ? describeLimits(chartModel) : [];
  // Passed to both views, so that switching between them keeps to the height from the layout.
  const height = heightUnitsToPx(chartLayout.getHeight(chart));

  // Serves two places in the card: the button among the actions and the pills. Each gets its own
  // ChartFilters with its own filter service, but both send their changes through the same update,
  // which adds the chart's id.
  const drawFilters = (shown: 'button' | 'pills') =>
    chartModel && (
      <ChartFilters
        shown={shown}
        chart={chart}
        chartModel={chartModel}
        tableApi={tableApi}
        isReadOnly={isReadOnly}
        onChange={(change) => props.onUpdatePivotChart([{ id: chart.id, ...change }])}
      />
    );
  // The print attributes follow what is really shown: data-print is false while a message stands
  // in for the chart, and the name is that of the grid only if the grid is drawn. The spinner
  // needs both a missing model and no failure, so it never appears next to the failure notice.
  return (
    <div
      data-print={hasChart}
      data-chart-name={
        isGrid ? viewType : PIVOT_CHART_TYPE_CONFIG[chart.chart.type].chartNameForPrint
      }
    >
      <ChartCard
        title={chart.name}
        className={isGrid ? 'm-grid-view' : undefined}
        renderFilters={() => drawFilters('pills')}
        renderActions={() => (
          <div className="c-explore-chart-actions">
            {drawFilters('button')}
            <ViewSwitcherActions
              viewType={viewType}
              isDisabled={isReadOnly || !hasChart}
              onChange={setViewType}
            />
            <ChartCardMenu
              {...props}
              chartModel={chartModel}
              isGrid={isGrid}
              isShowMessage={!hasChart}
            />
          </div>
        )}
      >
        <ErrorBoundary>
          {limits.length > 0 && <p className="c-explore-chart-limits">{limits.join(' ')}</p>}
          {isGrid && chartModel ? (
            <ChartGridView chartModel={chartModel} height={height} chartId={chart.id} />
          ) : (
            <div className="c-chart-facade" style={{ height }}>
              {hasFailed && (
                <FailureNotice onTryAgain={tryAgain}>
                  {localize('insights_explorer.chartFailed')}
                </FailureNotice>
              )}
              {!chartModel && !hasFailed && <Spinner />}
              <InsightsExplorerChart
                containerId={getChartSelector(chart).slice(1)}
                chartModel={chartModel}
                error={warning}
              />
            </div>
          )}
        </ErrorBoundary>
      </ChartCard>
    </div>
  );
});

interface ChartFiltersProps {
  /** Whether to show the button that opens all filters, or a pill for each active filter. */
  shown: 'button' | 'pills';
  chart: StoredChart;
  chartModel: ChartModel;
  tableApi: TableApi;
  isReadOnly: boolean;
  /** If the promise rejects, the filter panel shows the reason. */
  onChange: (change: Pick<StoredChart, 'slice'>) => Promise<unknown>;
}

function ChartFilters({
  shown,
  chart,
  chartModel,
  tableApi,
  isReadOnly,
  onChange,
}: ChartFiltersProps) {
  // The filter panel stays open while the chart changes, so it always has to read the current chart.
  const getChart = useEvent(() => chart);
  // The service hands over a bare slice, while onChange takes a change object, so the slice is
  // wrapped here. The promise has to be returned, or a failed update wouldn't reach the panel.
  const change = useEvent((slice: StoredChart['slice']) => onChange({ slice }));
  // The chart isn't a dependency, because the service asks getChart for it on demand. A new model
  // does lead to a new service, as the service takes its fields and metrics from the model.
  const filterService = useMemo(
    () => createChartFilterService({ tableApi, chartModel, getChart, onChange: change }),
    [tableApi, chartModel, getChart, change],
  );
  // The two variants complement each other: the button comes without pills, and the pills come
  // without a button for adding filters.
  const isButton = shown === 'button';
  return (
    <PivotFilters
      filterService={filterService}
      isReadOnly={isReadOnly}
      shownPills={isButton ? 'none' : 'filtered'}
      isAddFilterButtonEnabled={isButton}
      reportFilters={listFilteredFields(chart.slice, chartModel)}
      metaFields={chartModel.metaFields}
      onOpenPanel={openFilterPanel}
    />
  );
}

type ChartCardView = 'chart' | 'grid';

interface ViewSwitcherActionsProps {
  viewType: ChartCardView;
  isDisabled: boolean;
  onChange: (viewType: ChartCardView) => void;
}

/** Switches between a chart and the table of its numbers. */
function ViewSwitcherActions({ viewType, isDisabled, onChange }: ViewSwitcherActionsProps) {
  const isGrid = viewType === 'grid';
  // Picking the view that is already selected calls onChange too; React then skips the update, as
  // the state has the same value.
  const toItem = (view: ChartCardView, key: string) => (
    <StyledButton
      key={view}
      label={localize(key)}
      buttonClasses={view === viewType ? 'selected' : ''}
      onClick={() => onChange(view)}
    />
  );
  // The icon and its label tell the current view, not the one that a click would lead to.
  return (
    <ActionsPopover
      iconName={isGrid ? 'icon-grid' : 'icon-pivot-chart'}
      iconClasses="icon-field-dpd"
      ariaLabel={localize(isGrid ? 'reports.viewingGrid' : 'reports.viewingChart')}
      disabled={isDisabled}
    >
      {toItem('chart', 'reports.viewChart')}
      {toItem('grid', 'reports.viewGrid')}
    </ActionsPopover>
  );
}
