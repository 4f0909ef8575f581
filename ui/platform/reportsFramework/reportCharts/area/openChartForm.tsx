import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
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
