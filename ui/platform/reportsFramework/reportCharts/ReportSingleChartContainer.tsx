/*
 * Shows one chart of a report in a card, with a button that opens its form. `useChart` loads the
 * setting by its id and holds the chart, the failure and the run count, and SingleChart renders
 * from these. A saved change is put straight into that state, without loading the chart again, and
 * then reported to the page. Events of the report trigger further loads through the same `load`,
 * so first load, retry and refresh share one path.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, type RefObject, useEffect, useState } from 'react';
import { ChartCard } from '../../charts/cards/ChartCard';
import { IconButton } from '../../components/buttons/IconButton';
import { Spinner } from '../../components/display/Spinner';
import { EmptyNotice } from '../../components/messages/EmptyNotice';
import { FailureNotice } from '../../components/messages/FailureNotice';
import { SidePanelService } from '../../components/popups/SidePanelService';
import { newestOnly } from '../../core/async/newestOnly';
import { explainFailure } from '../../core/http/explainFailure';
import { useEffectOnce, useEvent } from '../../core/react/hooks/commonHooks';
import { withFullScreenAPI } from '../widgets/withFullScreenAPI';
import { openChartForm } from './area/openChartForm';
import { ReportChartLayoutService } from './area/ReportChartLayoutService';
import { useReportEvent } from './area/useReportEvent';
import { ReportChartSettingsService } from './data/ReportChartSettingsService';
import { isSystemDefinedChart } from './model/chartConstants';
import type { ReportChartSetting } from './model/chartRecords';
import { SystemDefinedChartTooltip } from './SystemDefinedChartTooltip';
import { type ReportOfCharts, useReportOfCharts } from './useReportOfCharts';
import { ChartContainer } from './view/ChartContainer';
import type { ClickedChartCategory } from './view/chartCategoryFilters';
import { mayUpdateChart } from './view/chartRights';
import { openReportBehindClick } from './view/openReportBehindClick';
import { prepareChartSelectors } from './view/prepareChartSelectors';
import { withRunChartsButton } from './withRunChartsButton';
import './ReportSingleChartContainer.css';
import './area/texts';
import '../../components/messages/texts';

interface ReportSingleChartContainerProps {
  selectedChartId?: string;
  chartContainerRef?: RefObject<Element | null>;
  /** Called with the changed chart, whose title may be new. */
  onUpdateChartTitle?: (chart: ReportChartSetting) => void;
  /** Called with a new copy of the chart, which the page around the report then shows. */
  onChartSettingsClone?: (copy: ReportChartSetting) => void;
}

/** One chart, for pages that show no more of a report. */
function SingleChart(props: ReportSingleChartContainerProps) {
  const report = useReportOfCharts();
  const { reportId, settingsId, fields, columns, selectors, filters, chartTypes } = report;
  const { chart, failure, runCount, load, setChart } = useChart(report, props.selectedChartId);

  const openForm = () => {
    // Without a loaded chart there is nothing to fill the form with.
    if (!chart) return;
    openChartForm({
      reportId,
      settingsId,
      fields,
      columns,
      selectors,
      filters,
      chartTypes,
      chartSetting: chart,
      chartSelectors: prepareChartSelectors(chart.selectors, report.chartSelectors),
      // The service takes and returns a list, but this component has only one chart, so the first
      // entry is the one to keep.
      async onUpdate(updatedChartSettings: ReportChartSetting[]) {
        const [changed] = await ReportChartLayoutService.updateChartSettings({
          reportId,
          settingsId,
          fields,
          columns,
          updatedChartSettings,
        });
        // With an empty answer the shown chart stays, and the page isn't told of a change.
        if (!changed) return;
        setChart(changed);
        props.onUpdateChartTitle?.(changed);
      },
      // A copy doesn't replace the chart here. The page decides, and this component follows when
      // it receives another selectedChartId.
      onClone: async (copy) => props.onChartSettingsClone?.(copy),
      onCancel: () => SidePanelService.close(),
    });
  };
  const handleClick = useEvent((clicked: ClickedChartCategory[]) => {
    if (chart) openReportBehindClick({ chart, clicked, filters, reportId, settingsId });
  });

  // Has to come first: without an id `load` returns at once, so the spinner below would never end.
  if (!props.selectedChartId) {
    return (
      <EmptyNotice illustration="pie-chart">
        {localize('reports.reportHub.createReport.chartsDescription')}
      </EmptyNotice>
    );
  }
  // Checked before the chart, so a failed reload hides a chart that was loaded earlier. Trying
  // again clears the failure, and the earlier chart is visible while the new answer is awaited.
  if (failure) {
    return (
      <FailureNotice title={localize('core.notLoaded')} onTryAgain={() => load()}>
        {explainFailure(failure).join(' ')}
      </FailureNotice>
    );
  }
  if (!chart) return <Spinner />;
  const isSystemDefined = isSystemDefinedChart(chart.id);
  // Only the wording depends on the kind of chart. Either way the button opens the same form and
  // is enabled by the same check.
  const editLabel = localize(isSystemDefined ? 'reports.createACopy' : 'reports.editChart');
  return (
    <ChartCard
      className="c-report-single-chart"
      title={chart.chart_title}
      headingLevel={2}
      renderTitleRightElement={
        isSystemDefined ? () => <SystemDefinedChartTooltip onSaveCopy={openForm} /> : undefined
      }
      renderActions={() => (
        <IconButton
          iconName="icon-edit"
          isDisabled={!mayUpdateChart(chart)}
          title={editLabel}
          ariaLabel={editLabel}
          trackingId="c110b67c-5e97-494d-8fd4-e86d8aa23167"
          onClick={openForm}
        />
      )}
    >
      <ChartContainer
        reportId={reportId}
        fields={fields}
        columns={columns}
        selectors={selectors}
        filters={filters}
        chartTypes={chartTypes}
        runCount={runCount}
        isSingleChartMode
        chartSetting={chart}
        customFilter={report.customFilter}
        parameters={report.parameters}
        isRowActionsEnabled={report.isRowActionsEnabled}
        isReadyToLoadData={report.isReadyToLoadData}
        onPreExecuteReport={report.onPreExecuteReport}
        chartContainerRef={props.chartContainerRef}
        onChartCategoryClick={handleClick}
      />
    </ChartCard>
  );
}

/** Loads the selected chart. The previous chart stays until the new one is loaded. */
function useChart(report: ReportOfCharts, selectedChartId?: string) {
  const { settingsId, events } = report;
  const [chart, setChart] = useState<ReportChartSetting>();
  const [failure, setFailure] = useState<unknown>();
  // Counts the repeated runs, so that ChartContainer can tell a refresh from a render with
  // unchanged settings.
  const [runCount, setRunCount] = useState(0);
  // React calls newestOnly once as the initial state, so all loads of this component go through
  // the same instance. A new one on each render couldn't relate a load to those before it.
  const [newest] = useState(newestOnly);
  // Loads the setting and stores either the chart or the failure. It handles its own errors, so
  // callers needn't await or catch it. An id that is missing ends it before any state is touched.
  const load = useEvent(async ({ isRunAgain = false } = {}) => {
    if (!selectedChartId) return;
    const { reportId, fields, columns } = report;
    const view = { reportId, reportSettingsId: settingsId, fields, columns };
    setFailure(undefined);
    try {
      const loaded = await newest(
        ReportChartSettingsService.getChartSettingDetailById({
          ...view,
          chartSettingId: selectedChartId,
        }),
      );
      // Without a result neither the chart nor the run count changes, so a load that no longer
      // matters can't overwrite a later one.
      if (!loaded) return;
      setChart(loaded.answer);
      // Raised only after the chart has arrived, so a refresh that fails doesn't count as a run.
      if (isRunAgain) setRunCount((count) => count + 1);
    } catch (error) {
      setFailure(error);
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each view has its own charts.
  useEffect(() => void load(), [settingsId, selectedChartId, load]);
  // Returns the function as the cleanup of the effect instead of calling it, so it runs when the
  // component is removed.
  useEffectOnce(() => newest.cancel);
  // Refreshing reloads the setting and also raises the run count. Saving the report, below, only
  // reloads the setting.
  useReportEvent(events, 'REFRESH_CHARTS', () => load({ isRunAgain: true }));
  useReportEvent(events, 'SAVE_REPORT', () => load());
  return { chart, failure, runCount, load, setChart };
}

/**
 * The wrappers' types don't line up with the props of SingleChart, so the cast states what callers
 * may pass.
 */
export const ReportSingleChartContainer = withFullScreenAPI(
  withRunChartsButton()(SingleChart),
) as unknown as (props: ReportSingleChartContainerProps) => ReactNode;
