import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { FieldsListProps } from './FieldsListPopupContainer';

interface FieldsListOptions extends FieldsListProps {
  /** Called after the popup has closed. New calculated metrics are in the table even if the user cancels. */
  onClose?: () => void;
}

/** Opens the popup in which the user selects the fields of the pivot explorer's table. */
export const openFieldsList = ({ onClose, ...props }: FieldsListOptions) =>
  openPart(import('./FieldsListPopupContainer'), ({ FieldsListPopupContainer }) =>
    ViewPopupService.showPopup({
      componentElement: <FieldsListPopupContainer {...props} />,
      onAfterClose: onClose,
    }),
  );
