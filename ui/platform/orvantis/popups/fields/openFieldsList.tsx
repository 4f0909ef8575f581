import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { FieldsListProps } from './FieldsListPopupContainer';

interface FieldsListOptions extends FieldsListProps {
  /** The popup has closed. Calculated metrics that were made there are in the table, applied or not. */
  onClose?: () => void;
}

/** Lets people choose what the explorer's table shows. */
export const openFieldsList = ({ onClose, ...props }: FieldsListOptions) =>
  openPart(import('./FieldsListPopupContainer'), ({ FieldsListPopupContainer }) =>
    ViewPopupService.showPopup({
      componentElement: <FieldsListPopupContainer {...props} />,
      onAfterClose: onClose,
    }),
  );
