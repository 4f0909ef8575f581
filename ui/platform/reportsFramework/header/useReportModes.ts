import { useReport, useReportActions, useReportFrame } from '../api/useReport';
import { isBackgroundExportInProcess } from '../model/ReportState';
import { reportToggles } from '../model/reportToggles';
import { buildModeSwitcherItems, getShownMode } from './modeSwitcherItems';

/** How a report shows its data now, and the entries that change it. Without a choice there is nothing. */
export function useReportModes() {
  const { isDisplayChart, singleChart, ...frame } = useReportFrame();
  const { onChangeReportDataMode } = useReportActions();
  const state = useReport((newest) => ({
    viewMode: newest.view_mode,
    isChartable: newest.chartable,
    isBackgroundExportInProcess: isBackgroundExportInProcess(newest),
  }));
  const isDisplayModeSwitcher = isDisplayChart && state.isChartable;
  if (!isDisplayModeSwitcher && !reportToggles.hasFrozenFormats()) return undefined;
  const viewMode = singleChart?.viewMode ?? state.viewMode;
  return {
    shown: getShownMode(viewMode),
    isDisabled: state.isBackgroundExportInProcess,
    buildItems: () =>
      buildModeSwitcherItems({
        ...frame,
        ...singleChart,
        ...state,
        viewMode,
        isDisplayModeSwitcher,
        isSingleChartMode: Boolean(singleChart),
        onChangeReportDataMode,
      }),
  };
}
