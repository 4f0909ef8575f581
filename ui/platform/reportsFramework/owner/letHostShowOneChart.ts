import type { ReportApiHandlers } from '../api/ReportApiHandlers';
import type { ReportStore } from './ReportStore';

/** A host that shows one chart keeps itself what is shown of its report, and hears what the user wants to see. */
export function letHostShowOneChart(
  store: ReportStore,
  handlers: ReportApiHandlers,
): ReportApiHandlers {
  /** In the form in which the service stores it. */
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
