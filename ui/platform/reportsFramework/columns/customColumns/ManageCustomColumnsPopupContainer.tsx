import type { EditedPopupProps } from '../../widgets/useEditedPopup';
import type { ManageCustomColumnsProps } from './showManageCustomColumnsPopup';

/** Writes the custom columns of a view. */
export function ManageCustomColumnsPopupContainer(_: ManageCustomColumnsProps & EditedPopupProps) {
  return null;
}
