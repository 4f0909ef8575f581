/*
 * Joins a report's state, actions, events and key into one flat object for its charts. State is
 * picked field by field from the newest report state, with some fields renamed, such as
 * `custom_filter` to `customFilter`.
 */
import { useOwnedReport, useReport } from '../api/useReport';
import { canLoadData } from '../model/ReportState';

/** The report's state and actions for its charts, under the names that the chart components use. */
export function useReportOfCharts() {
  const { actions, getHost, events } = useOwnedReport();
  const state = useReport((newest) => ({
    settingsId: newest.settingsId,
    isViewDeleted: newest.isViewDeleted,
    fields: newest.fields,
    columns: newest.columns,
    selectors: newest.selectors,
    filters: newest.filters,
    customFilter: newest.custom_filter,
    parameters: newest.parameters,
    chartTypes: newest.chartTypes,
    chartSelectors: newest.chartSelectors,
    isRowActionsEnabled: newest.show_actions_menu,
    maxChartsPerReport: newest.max_charts_per_report,
    isReadyToLoadData: canLoadData(newest.loadingState),
  }));
  // Later entries win: a state field would hide an action of the same name.
  return { ...actions, ...state, events, reportId: getHost().reportKey };
}
export type ReportOfCharts = ReturnType<typeof useReportOfCharts>;
