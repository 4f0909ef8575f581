import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { FormatChartMetricsProps } from './FormatChartMetricsPanel';
import type { FormatMetricsProps } from './FormatMetricsPopup';

/** Sets how the metrics of the explorer's table are written. */
export const openFormatMetrics = (props: FormatMetricsProps) =>
  openPart(import('./FormatMetricsPopup'), ({ FormatMetricsPopup }) =>
    ViewPopupService.show(<FormatMetricsPopup {...props} />),
  );

/** The same for one chart, beside it. */
export const openFormatChartMetrics = (props: FormatChartMetricsProps) =>
  openPart(import('./FormatChartMetricsPanel'), ({ FormatChartMetricsPanel }) =>
    SidePanelService.showSidePanel({
      componentElement: <FormatChartMetricsPanel {...props} />,
    }),
  );
