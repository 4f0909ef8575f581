import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import type { OwnedReport } from '../../api/useReport';
import type { ChartFormProps } from '../settings/CreateReportChartSettingsContainer';

/** Opens the form for a chart beside the page, under an id of its own if another panel is to stay below. */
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

/** Opens the form for a new chart of a report, as that is now. */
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
    // The form changes them.
    chartSelectors: structuredClone(chartSelectors ?? []),
    onCancel: () => SidePanelService.close(),
  });
}
