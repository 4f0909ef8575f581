import { PopupService } from '../popups/PopupService';
import { ModalDialog } from './ModalDialog';
import { messageModals } from './messageModals';
import {
  DEFAULT_ERROR_MODAL_ID,
  DEFAULT_MODAL_ID,
  MODAL_TYPE,
  type ModalOptions,
} from './modalTypes';
import { progressModals } from './progressModals';
import { questionModals } from './questionModals';
import { showModal } from './showModal';

type CustomModalOptions = Pick<
  ModalOptions,
  'id' | 'type' | 'title' | 'content' | 'buttons' | 'componentElement' | 'onClose'
>;

/** The client's dialogs. Those that are opened without an id of their own replace one another. */
export const Modal = {
  ...messageModals,
  ...questionModals,
  ...progressModals,
  TYPE: MODAL_TYPE,
  DEFAULT_ERROR_MODAL_ID,
  modalDialog: ModalDialog,

  showCustomModal(options: CustomModalOptions) {
    showModal(options);
  },

  /** Opens a dialog. Deprecated, for older code only. */
  show(options: ModalOptions) {
    console.warn(
      'Please do not use Modal.show directly! Consider using concrete method of Modal instead.',
    );
    showModal(options);
  },

  close(id = DEFAULT_MODAL_ID) {
    PopupService.closeById(id);
  },

  hide(id = DEFAULT_MODAL_ID) {
    PopupService.hideById(id);
  },

  /** Does nothing, since dialogs handle the focus themselves. */
  markFocus() {},
};
