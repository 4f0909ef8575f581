/*
 * Links a report to the classic page that hosts it, in both directions. The page can ask for the
 * selected rows and request a refresh, and a listener on the store passes the view's settings to
 * the page whenever a run begins. The returned function must be called when the report goes away,
 * as it removes the listener and both handlers.
 */
import { classicHost } from '../../core/navigation/classicHost';
import { isLoading } from '../model/ReportState';
import { getRowSelection } from '../model/selection/rowSelection';
import type { ReportOwner } from './createReportOwner';

/** Connects a report to the classic page around it. Returns a function that disconnects them. */
export function connectClassicFrame({ store, runner, report }: ReportOwner) {
  if (!store.props.isBlendedUxAware || !classicHost.isInClassicHost()) return () => {};
  classicHost.onGetSelectedReportRows(() => {
    const { state, rowSelectionSettings } = store;
    return getRowSelection(state, { rowSelectionSettings, isEveryKeyList: true });
  });
  classicHost.onRefreshReport(() => report.reportContext.refreshReport());
  let isFirstRun = true;
  const unlisten = store.$state.listen((state, before) => {
    // Only the step from not loading to loading gets past this line, so a run counts once, at its
    // start.
    if (!isLoading(state.loadingState) || (before && isLoading(before.loadingState))) return;
    // Messages that are there at the first run stay; each later run clears them.
    if (!isFirstRun) classicHost.cleanAdminMessages();
    isFirstRun = false;
    if (!state.reportId) return;
    const settings = runner.facade.settings.serializeSettings(state);
    classicHost.setScreenParam(`report.json_settings.${state.reportId}`, settings);
  });
  return () => {
    unlisten();
    classicHost.offGetSelectedReportRows();
    classicHost.offRefreshReport();
  };
}
