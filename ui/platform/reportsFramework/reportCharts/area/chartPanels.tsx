import { SidePanelService } from '../../../components/popups/SidePanelService';
import { openPart } from '../../widgets/openPart';
import type { ManageChartsProps } from '../manage/DisplayReportChartSettingsContainer';
import type { ChartFormProps } from '../settings/CreateReportChartSettingsContainer';

/** Opens the form for a chart beside the page. */
export const openChartForm = (props: ChartFormProps) =>
  openPart(
    import('../settings/CreateReportChartSettingsContainer'),
    ({ CreateReportChartSettingsContainer }) =>
      SidePanelService.showSidePanel({
        context: 'c-create-report-chart-settings',
        isCloseOnOutsideClick: false,
        componentElement: <CreateReportChartSettingsContainer {...props} />,
      }),
  );

/** Opens the list in which the charts of a view are shown, hidden, sorted and deleted. */
export const openManageCharts = (getProps: () => ManageChartsProps) =>
  openPart(
    import('../manage/DisplayReportChartSettingsContainer'),
    ({ DisplayReportChartSettingsContainer }) =>
      SidePanelService.showSidePanel({
        context: 'c-display-report-chart-settings',
        isCloseOnOutsideClick: false,
        componentElement: <DisplayReportChartSettingsContainer {...getProps()} />,
      }),
  );
