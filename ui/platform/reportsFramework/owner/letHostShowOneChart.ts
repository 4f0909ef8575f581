import type { ReportApiHandlers } from '../api/ReportApiHandlers';
import type { ReportStore } from './ReportStore';

/** Lets a host that shows one chart store the view and its mode, and notifies it of the user's choice. */
export function letHostShowOneChart(
  store: ReportStore,
  handlers: ReportApiHandlers,
): ReportApiHandlers {
  /** Notifies the host of a change, in the service's format. */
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
