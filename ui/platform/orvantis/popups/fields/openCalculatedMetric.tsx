import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { CalculatedMetricProps } from './CalculatedMetricPopupContainer';

interface CalculatedMetricOptions extends CalculatedMetricProps {
  /** The popup has closed, with another metric in the table or without. */
  onClose?: () => void;
}

/** Makes a metric with a formula, or changes one. The popup stands above the one that it was opened from. */
export const openCalculatedMetric = ({ onClose, ...props }: CalculatedMetricOptions) =>
  openPart(import('./CalculatedMetricPopupContainer'), ({ CalculatedMetricPopupContainer }) =>
    ViewPopupService.showPopup({
      id: 'calculated_metric_popup',
      componentElement: <CalculatedMetricPopupContainer {...props} />,
      onAfterClose: onClose,
    }),
  );
