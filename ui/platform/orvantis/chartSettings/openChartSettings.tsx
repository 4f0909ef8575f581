import { openPart } from '../../components/popups/openPart';
import { SidePanelService } from '../../components/popups/SidePanelService';
import type { ChartSettingsProps } from './EditPanelContainer';

/** Edits a chart beside the page. Under an id of its own, the panel leaves others where they are. */
export const openChartSettings = (props: ChartSettingsProps, id?: string) =>
  openPart(import('./EditPanelContainer'), ({ EditPanelContainer }) =>
    SidePanelService.showSidePanel({
      id,
      context: 'c-edit-pivot-chart-panel',
      componentElement: <EditPanelContainer {...props} />,
    }),
  );
