/*
 * Supplies `onShowCreateChartPanel`, which opens the chart form with what the report shows at the
 * moment of the click. The form knows the report's key as `reportId` and its selected fields as
 * `fields`. A finished chart goes to `onChartSettingsCreate`, while cancelling just closes the
 * side panel.
 */
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { wrapper } from '../../../core/react/wrapper';
import type { ReportApiProps } from '../../api/ReportApiProps';
import { openChartForm } from '../../reportCharts/area/openChartForm';
import type { ReportChartSetting } from '../../reportCharts/model/chartRecords';

/**
 * `onChartSettingsCreate` has to come from another layer; `useViewModeState` returns one that adds
 * the chart to the list.
 */
type ChartableReport = Pick<
  ReportApiProps,
  | ('reportKey' | 'settingsId' | 'selectedFields' | 'columns' | 'chartTypes' | 'chartSelectors')
  | ('selectors' | 'filters')
> & { onChartSettingsCreate: (chart: ReportChartSetting) => Promise<void> };

/** Lets the head of a report that shows one chart make another. */
export const WithShowAddChartPanel = wrapper(
  'WithShowAddChartPanel',
  (report: ChartableReport) => ({
    onShowCreateChartPanel: useEvent(() => {
      const { selectors, filters, columns, chartTypes, settingsId } = report;
      void openChartForm({
        ...{ selectors, filters, columns, chartTypes, settingsId },
        reportId: report.reportKey,
        fields: report.selectedFields,
        // The form changes them.
        chartSelectors: structuredClone(report.chartSelectors ?? []),
        onCreate: report.onChartSettingsCreate,
        onCancel: () => SidePanelService.close(),
      });
    }),
  }),
);
