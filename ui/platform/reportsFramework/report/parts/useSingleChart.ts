import { useEffect, useRef, useState } from 'react';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { ReportApiProps } from '../../api/ReportApiProps';
import { useOwnedReport } from '../../api/useReport';
import { openChartForm } from '../../reportCharts/area/openChartForm';
import type { ReportChartSetting } from '../../reportCharts/model/chartRecords';

type ChartableReport = Pick<
  ReportApiProps,
  | 'isSingleChartMode'
  | 'singleChartModeSettings'
  | 'onChangeSingleChartModeSettings'
  | 'isChartable'
  | 'reportKey'
  | 'settingsId'
>;

/** For hosts that show one chart of a report at a time, and keep themselves which. */
export function useSingleChart(report: ChartableReport) {
  const { isSingleChartMode, singleChartModeSettings, reportKey } = report;
  const { getState, reportContext } = useOwnedReport();
  const shown = singleChartModeSettings?.viewMode;
  const last = useRef(shown);
  useEffect(() => {
    const isOther = last.current !== shown;
    last.current = shown;
    // Its rows weren't needed until now.
    if (isSingleChartMode && shown === 'DATA' && isOther) void reportContext.refreshReport();
  }, [isSingleChartMode, shown, reportContext]);

  const { charts, setCharts } = useChartTitles(report);
  const show = useEvent((id: string) => {
    if (!isSingleChartMode) return;
    report.onChangeSingleChartModeSettings?.({ view_mode: 'CHARTS', report_chart_settings_id: id });
  });
  const showNewChart = useEvent(async (chart: ReportChartSetting) => {
    show(String(chart.id));
    setCharts((known) => [...known, toTitle(chart)]);
  });
  return {
    chartSettings: charts,
    selectedChartId: singleChartModeSettings?.selectedChartSettingsId,
    onSingleChartChange: show,
    onChartSettingsClone: showNewChart,
    onUpdateChartTitle: useEvent((chart: ReportChartSetting) =>
      setCharts((known) =>
        known.map((one) => (one.id === String(chart.id) ? toTitle(chart) : one)),
      ),
    ),
    onShowCreateChartPanel: useEvent(() => {
      const { selectors, filters, columns, fields, chartTypes, settingsId, chartSelectors } =
        getState();
      void openChartForm({
        selectors,
        filters,
        columns,
        fields,
        chartTypes,
        settingsId,
        reportId: reportKey,
        // The form changes them.
        chartSelectors: structuredClone(chartSelectors ?? []),
        onCreate: showNewChart,
        onCancel: () => SidePanelService.close(),
      });
    }),
  };
}

const toTitle = ({ id, chart_title }: ReportChartSetting) => ({ id: String(id), chart_title });

/** What such a host can choose from. */
function useChartTitles({
  isSingleChartMode,
  isChartable,
  reportKey,
  settingsId,
}: ChartableReport) {
  const [charts, setCharts] = useState<{ id: string; chart_title: string }[]>([]);
  const isListed = Boolean(isSingleChartMode && isChartable && settingsId);
  useEffect(() => {
    if (!isListed) return undefined;
    let isCurrent = true;
    loadPart(import('../../reportCharts/data/ReportChartSettingsService'))
      .then((part) => part.ReportChartSettingsService.getChartSettings(reportKey, settingsId))
      .then(
        (loaded) => isCurrent && setCharts(loaded.map(toTitle)),
        (error) => console.error('The charts of the view could not be listed.', error),
      );
    return () => {
      isCurrent = false;
    };
  }, [isListed, reportKey, settingsId]);
  return { charts, setCharts };
}
