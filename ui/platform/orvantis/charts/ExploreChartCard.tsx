import { localize } from '@tovu/i18n';
import { memo, useMemo, useState } from 'react';
import { CardActions } from '../../charts/cards/CardActions';
import { ChartCard } from '../../charts/cards/ChartCard';
import { Spinner } from '../../components/display/Spinner';
import { ErrorBoundary } from '../../components/messages/ErrorBoundary';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { messageModals } from '../../components/modals/messageModals';
import { questionModals } from '../../components/modals/questionModals';
import { explainFailure } from '../../core/http/explainFailure';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { StoredChart, UpdateCharts } from '../contract/chartRecords';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { TableApi } from '../contract/TableApi';
import type { MetricFormat } from '../contract/tableRecords';
import type { ExportSettings } from '../controls/menuEntries';
import { PivotFilters } from '../controls/PivotFilters';
import { followExport } from '../files/followExport';
import { openFilterPanel } from '../popups/filters/openFilterPanel';
import { openFormatChartMetrics } from '../popups/formats/openFormatMetrics';
import type { ChartModel } from '../rules/chartModel';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';
import { type ChartWarning, getChartWarning } from '../rules/chartWarning';
import { heightUnitsToPx } from '../rules/exploreUtils';
import { sanitizeFileName } from '../rules/exportTitles';
import { hasActiveMeasure } from '../rules/measureUtils';
import { ChartGridView } from './ChartGridView';
import { type ChartCardAction, listChartCardItems } from './chartCardActions';
import { chartCardPopups } from './chartCardPopups';
import { createChartFilterService, listFilteredFields } from './chartFilters';
import { chartLayout, type ResizeChart } from './chartLayout';
import { InsightsExplorerChart } from './draw/InsightsExplorerChart';
import { exportChart, exportChartGrid } from './exportChart';
import { useChartModel } from './useChartModel';
import { type ChartCardView, ViewSwitcherActions } from './ViewSwitcherActions';
import './texts';

export interface ExploreChartCardProps {
  /** With the sizes that it has among the others. */
  chart: StoredChart;
  tableApi: TableApi;
  metaFields: PivotFieldMapping;
  formats: readonly MetricFormat[];
  exportSettings: ExportSettings;
  isReadOnly: boolean;
  isSpotlighted: boolean;
  /** Charts stand side by side, so that another width can be seen. */
  isDisplayAdjustWidthButton: boolean;
  onToggleSpotlight: (chartId?: number) => void;
  onChartResize: ResizeChart;
  onUpdatePivotChart: UpdateCharts;
}

/** A stored chart, and all that can be done with it. */
export const ExploreChartCard = memo(function ExploreChartCard(props: ExploreChartCardProps) {
  const { chart, tableApi, metaFields, formats, isReadOnly, exportSettings, isSpotlighted } = props;
  const { id, name } = chart;
  const { chartModel, hasFailed, tryAgain } = useChartModel({
    ...{ chart, tableApi, metaFields, formats },
  });
  const warning = useMemo(() => chartModel && getChartWarning(chartModel), [chartModel]);
  const [viewType, setViewType] = useState<ChartCardView>(chart.viewType ?? 'chart');
  const isGrid = viewType === 'grid';
  const hasChart = Boolean(chartModel) && !warning;

  const update = (change: Partial<StoredChart>, isReloaded?: boolean) =>
    props.onUpdatePivotChart([{ id, ...change }], isReloaded);
  const { openChartSettings } = chartCardPopups;
  const save = (type: 'HTML' | 'IMAGE' | 'EXCEL' | 'CSV') => {
    if (!chartModel) return;
    const { chartType } = chartModel;
    const file = sanitizeFileName(name) || 'chart';
    void followExport(
      isGrid || type === 'EXCEL' || type === 'CSV'
        ? exportChartGrid({ type, chartId: id, chartModel, name: file })
        : exportChart({ type, chartType, selector: getChartSelector(chart), name: file }),
    );
  };
  const act = (action: ChartCardAction) => {
    if (action === 'SPOTLIGHT') props.onToggleSpotlight(isSpotlighted ? undefined : id);
    else if (action === 'REMOVE') askToRemove(() => update({ visible: false }));
    else if (action === 'EDIT') {
      openChartSettings?.({
        ...{ chart, chartModel, tableApi },
        onUpdatePivotChart: ([change]) => update({ ...change }),
      });
    } else if (action === 'FORMAT_METRICS') {
      if (!chartModel) return;
      const allMeasures = tableApi.getAllMeasures();
      void openFormatChartMetrics({
        allMeasures,
        chartModel,
        onSave: (changes) => update(changes),
      });
    } else save(action);
  };

  const kind = isGrid ? 'grid' : PIVOT_CHART_TYPE_CONFIG[chart.chart.type].chartNameForPrint;
  return (
    <div data-print={hasChart} data-chart-name={kind}>
      <ChartCard
        title={name}
        className={isGrid ? 'm-grid-view' : undefined}
        renderActions={() => (
          <div className="c-explore-chart-actions">
            <ViewSwitcherActions
              viewType={viewType}
              isDisabled={isReadOnly || !hasChart}
              onChange={setViewType}
            />
            <CardActions
              ariaLabel={localize('charts.actions', [name])}
              isWidthResizeDisabled={!props.isDisplayAdjustWidthButton}
              buttonsConfig={
                isReadOnly ? null : chartLayout.listSizeButtons(chart, props.onChartResize)
              }
              listItems={(onAdjustSize) =>
                listChartCardItems({
                  ...{ isReadOnly, isGrid, isSpotlighted, exportSettings, onAdjustSize },
                  isShowMessage: !hasChart,
                  canEdit: Boolean(openChartSettings),
                  canFormatMetrics: Boolean(
                    chartModel && hasActiveMeasure(chartModel.allMetrics, chartModel.chartMetrics),
                  ),
                  onAction: act,
                })
              }
            />
          </div>
        )}
        renderFilters={
          chartModel
            ? () => <ChartFilters {...{ chart, chartModel, tableApi, isReadOnly, update }} />
            : undefined
        }
      >
        <ErrorBoundary>
          <Body {...{ chart, chartModel, warning, isGrid, hasFailed, tryAgain }} />
        </ErrorBoundary>
      </ChartCard>
    </div>
  );
});

interface BodyProps {
  chart: StoredChart;
  chartModel?: ChartModel;
  warning?: ChartWarning | null;
  isGrid: boolean;
  hasFailed: boolean;
  tryAgain: () => void;
}

function Body({ chart, chartModel, warning, isGrid, hasFailed, tryAgain }: BodyProps) {
  const height = heightUnitsToPx(chartLayout.getHeight(chart));
  if (isGrid && chartModel && !warning) {
    return <ChartGridView {...{ chartModel, height }} chartId={chart.id} />;
  }
  return (
    <div className="c-chart-facade" style={{ height }}>
      {hasFailed && (
        <FailureNotice title={localize('insights_explorer.chartFailed')} onTryAgain={tryAgain}>
          {localize('insights_explorer.chartFailedText')}
        </FailureNotice>
      )}
      {!chartModel && !hasFailed && <Spinner />}
      <InsightsExplorerChart
        containerId={getChartSelector(chart).slice(1)}
        chartModel={chartModel}
        error={warning}
      />
    </div>
  );
}

/** Of the element that shows it. */
const getChartSelector = ({ id, chart }: StoredChart) =>
  PIVOT_CHART_TYPE_CONFIG[chart.type].getSelector?.(id) ?? `#explore-plot-${id}`;

interface ChartFiltersProps
  extends Pick<ExploreChartCardProps, 'chart' | 'tableApi' | 'isReadOnly'> {
  chartModel: ChartModel;
  update: (change: Partial<StoredChart>) => Promise<unknown>;
}

function ChartFilters({ chart, chartModel, tableApi, isReadOnly, update }: ChartFiltersProps) {
  // The panel stays open while the chart changes.
  const getChart = useEvent(() => chart);
  const change = useEvent((slice: StoredChart['slice']) => update({ slice }));
  const filterService = useMemo(
    () => createChartFilterService({ tableApi, chartModel, getChart, onChange: change }),
    [tableApi, chartModel, getChart, change],
  );
  return (
    <PivotFilters
      isHideEmptyFilterPill
      isAddFilterButtonEnabled
      {...{ filterService, isReadOnly }}
      reportFilters={listFilteredFields(chart.slice, chartModel)}
      metaFields={chartModel.metaFields}
      onOpenPanel={openFilterPanel}
    />
  );
}

const askToRemove = (remove: () => Promise<unknown>) =>
  questionModals.confirm({
    title: localize('reports.removeChartConfirmTitle'),
    content: localize('reports.removeChartConfirmMessage'),
    okLabel: localize('core.yes'),
    onOk: () => void tellFailure(remove()),
  });

/** What was refused is as it was before, and here is why. */
export const tellFailure = (change: Promise<unknown>) =>
  change.catch((error) => messageModals.error({ content: explainFailure(error).join(' ') }));
