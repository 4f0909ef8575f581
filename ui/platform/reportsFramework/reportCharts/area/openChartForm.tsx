import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import type { OwnedReport } from '../../api/useReport';
import type { ChartFormProps } from '../settings/CreateReportChartSettingsContainer';

/** Opens the form for a chart in a side panel. With an `id`, another open panel stays below the form. */
export const openChartForm = (props: ChartFormProps, id?: string) =>
  openPart(
    import('../settings/CreateReportChartSettingsContainer'),
    ({ CreateReportChartSettingsContainer }) =>
      SidePanelService.showSidePanel({
        id,
        context: 'c-create-report-chart-settings',
        isCloseOnOutsideClick: false,
        componentElement: <CreateReportChartSettingsContainer {...props} />,
      }),
  );

type OfReport =
  | 'reportId'
  | 'settingsId'
  | 'fields'
  | 'columns'
  | 'selectors'
  | 'filters'
  | 'chartTypes'
  | 'chartSelectors'
  | 'chartSetting'
  | 'onCancel';

/** Opens the form for a new chart, with the report's current state. */
export function openNewChartForm(
  { getState, getHost }: OwnedReport,
  options: Omit<ChartFormProps, OfReport>,
) {
  const { settingsId, fields, columns, selectors, filters, chartTypes, chartSelectors } =
    getState();
  return openChartForm({
    ...options,
    reportId: getHost().reportKey,
    settingsId,
    fields,
    columns,
    selectors,
    filters,
    chartTypes,
    // Copied, since the form writes the selected employees into these records.
    chartSelectors: structuredClone(chartSelectors ?? []),
    onCancel: () => SidePanelService.close(),
  });
}
