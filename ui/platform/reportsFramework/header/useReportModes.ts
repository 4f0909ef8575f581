import { useReport, useReportActions, useReportFrame } from '../api/useReport';
import { isBackgroundExportInProcess } from '../model/ReportState';
import { reportToggles } from '../model/reportToggles';
import { buildModeSwitcherItems, getShownMode } from './modeSwitcherItems';

/** How a report shows its data now, and the entries that change it. Without a choice there is nothing. */
export function useReportModes() {
  const frame = useReportFrame();
  const { onChangeReportDataMode } = useReportActions();
  const { isChartable, isDisabled, ...state } = useReport((newest) => ({
    viewMode: newest.view_mode,
    isChartable: newest.chartable,
    isDisabled: isBackgroundExportInProcess(newest),
  }));
  const hasCharts = frame.isDisplayChart && isChartable;
  if (!hasCharts && !reportToggles.hasFrozenFormats()) return undefined;
  const viewMode = frame.singleChart?.viewMode ?? state.viewMode;
  return {
    shown: getShownMode(viewMode),
    isDisabled,
    buildItems: () =>
      buildModeSwitcherItems({ ...frame, viewMode, hasCharts, isDisabled, onChangeReportDataMode }),
  };
}
