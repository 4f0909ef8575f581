import { openPart } from '../../components/popups/openPart';
import { SidePanelService } from '../../components/popups/SidePanelService';
import type { ChartSettingsProps } from './EditPanelContainer';

/** Opens a chart's settings in a side panel. With an `id` of its own, the panel doesn't replace others. */
export const openChartSettings = (props: ChartSettingsProps, id?: string) =>
  openPart(import('./EditPanelContainer'), ({ EditPanelContainer }) =>
    SidePanelService.showSidePanel({
      id,
      context: 'c-edit-pivot-chart-panel',
      componentElement: <EditPanelContainer {...props} />,
    }),
  );
