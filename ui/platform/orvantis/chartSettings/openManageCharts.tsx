import { openPart } from '../../components/popups/openPart';
import { SidePanelService } from '../../components/popups/SidePanelService';
import type { ManageChartsProps } from './DisplayPivotChartSettingsContainer';

/** Opens the list in which the charts of the pivot explorer are shown, hidden, sorted and deleted. */
export const openManageCharts = (props: ManageChartsProps) =>
  openPart(
    import('./DisplayPivotChartSettingsContainer'),
    ({ DisplayPivotChartSettingsContainer }) =>
      SidePanelService.showSidePanel({
        context: 'l-display-pivot-chart-settings',
        componentElement: <DisplayPivotChartSettingsContainer {...props} />,
      }),
  );
