import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { FormatChartMetricsProps } from './FormatChartMetricsPanel';
import type { FormatMetricsProps } from './FormatMetricsPopup';

/** Opens the popup for the number formats of the pivot explorer's table. */
export const openFormatMetrics = (props: FormatMetricsProps) =>
  openPart(import('./FormatMetricsPopup'), ({ FormatMetricsPopup }) =>
    ViewPopupService.show(<FormatMetricsPopup {...props} />),
  );

/** Opens a side panel for the number formats of a single chart. */
export const openFormatChartMetrics = (props: FormatChartMetricsProps) =>
  openPart(import('./FormatChartMetricsPanel'), ({ FormatChartMetricsPanel }) =>
    SidePanelService.showSidePanel({
      componentElement: <FormatChartMetricsPanel {...props} />,
    }),
  );
