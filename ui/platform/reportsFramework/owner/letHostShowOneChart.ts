import type { ReportApiHandlers } from '../api/ReportApiHandlers';
import type { ReportStore } from './ReportStore';

/** If the page shows a single chart of the report, it handles the user's choice of a view or mode. */
export function letHostShowOneChart(
  store: ReportStore,
  handlers: ReportApiHandlers,
): ReportApiHandlers {
  /** Notifies the page around the report of a change, in the service's format. */
  const tellHost = (change: Record<string, unknown>) =>
    store.props.onChangeSingleChartModeSettings?.(change);
  return {
    ...handlers,
    onChangeReportDataMode(mode) {
      if (store.props.isSingleChartMode) tellHost({ view_mode: mode });
      else handlers.onChangeReportDataMode(mode);
    },
    async onOpenSavedSettingsById(id) {
      if (store.props.isSingleChartMode) tellHost({ report_settings_id: String(id) });
      else await handlers.onOpenSavedSettingsById(id);
    },
    async onRunReportView(id) {
      if (store.props.isSingleChartMode) tellHost({ report_settings_id: String(id) });
      await handlers.onRunReportView(id);
    },
  };
}
