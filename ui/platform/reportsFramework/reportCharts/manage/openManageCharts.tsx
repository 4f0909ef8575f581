import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import type { ManageChartsProps } from './DisplayReportChartSettingsContainer';

/** Opens the list in which the charts of a view are shown, hidden, sorted and deleted. */
export const openManageCharts = (getProps: () => ManageChartsProps) =>
  openPart(import('./DisplayReportChartSettingsContainer'), (part) =>
    SidePanelService.showSidePanel({
      context: 'c-display-report-chart-settings',
      isCloseOnOutsideClick: false,
      componentElement: <part.DisplayReportChartSettingsContainer {...getProps()} />,
    }),
  );
