import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { CalculatedMetricProps } from './CalculatedMetricPopupContainer';

interface CalculatedMetricOptions extends CalculatedMetricProps {
  /** Called after the popup has closed, whether the metric was applied or not. */
  onClose?: () => void;
}

/** Opens the popup that creates or edits a calculated metric, above the current popup. */
export const openCalculatedMetric = ({ onClose, ...props }: CalculatedMetricOptions) =>
  openPart(import('./CalculatedMetricPopupContainer'), ({ CalculatedMetricPopupContainer }) =>
    ViewPopupService.showPopup({
      id: 'calculated_metric_popup',
      componentElement: <CalculatedMetricPopupContainer {...props} />,
      onAfterClose: onClose,
    }),
  );
