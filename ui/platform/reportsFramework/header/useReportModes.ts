/*
 * Combines a report's frame with its state, so that the header can show the view mode and offer
 * others.
 */
import { useReport, useReportActions, useReportFrame } from '../api/useReport';
import { isBackgroundExportInProcess } from '../model/ReportState';
import { reportToggles } from '../model/reportToggles';
import { buildModeSwitcherItems, getShownMode } from './modeSwitcherItems';

/** A report's view mode and the menu entries that change it. `undefined` if there is no choice. */
export function useReportModes() {
  const frame = useReportFrame();
  const { onChangeReportDataMode } = useReportActions();
  const { isChartable, isDisabled, ...state } = useReport((newest) => ({
    viewMode: newest.view_mode,
    isChartable: newest.chartable,
    isDisabled: isBackgroundExportInProcess(newest),
  }));
  const hasCharts = frame.isDisplayChart && isChartable;
  // Without charts, the frozen formats alone can still give a choice.
  if (!hasCharts && !reportToggles.hasFrozenFormats()) return undefined;
  // The mode of a single chart in the frame wins over that in the state.
  const viewMode = frame.singleChart?.viewMode ?? state.viewMode;
  return {
    shown: getShownMode(viewMode),
    isDisabled,
    // The values after `...frame` replace fields of the same name.
    buildItems: () =>
      buildModeSwitcherItems({ ...frame, viewMode, hasCharts, isDisabled, onChangeReportDataMode }),
  };
}
