import { localize } from '@tovu/i18n';
import { createElement, type ReactElement } from 'react';
import { DefaultOn } from '../density/Density';
import { PopupService } from '../popups/PopupService';
import { type CloseRecord, POPUP_CLOSE_REASON } from '../popups/stack/popupConstants';
import { ModalDialog } from './ModalDialog';
import {
  DEFAULT_ERROR_MODAL_ID,
  DEFAULT_MODAL_ID,
  MODAL_TYPE,
  type ModalButton,
  type ModalOptions,
} from './modalTypes';
import './texts';
import '../messages/texts';

/** Opens a dialog, which replaces an open dialog with the same id. */
export function showModal(options: ModalOptions) {
  openModal(options);
}

/** Opens a dialog and returns exactly this one, for code that mustn't affect others with the same id. */
export function openModal(options: ModalOptions) {
  const {
    id = DEFAULT_MODAL_ID,
    type,
    customFocusReturn,
    isInGlobalPanel = false,
    componentElement = <ModalDialog />,
  } = options;
  return PopupService.openPopup((popup) => {
    popup.setId(id);
    popup.setIsModal(true);
    popup.setCustomFocusReturn(customFocusReturn);
    popup.setIsCloseOnOutsideClick(false);
    popup.setIsInGlobalPanel(isInGlobalPanel);
    popup.setIsProgress(type === MODAL_TYPE.PROGRESS || type === MODAL_TYPE.LIVE_PROGRESS);
    popup.setOnAfterClose((record) => answer(options, record));
    popup.setOnCatch((close) => showFailure(close, isInGlobalPanel));
    const standardProps = {
      ...pickDialogProps(options),
      containerId: id,
      buttonClick: (button: ModalButton) => popup.close(button),
      role: type === MODAL_TYPE.EXPIRATION ? 'dialog' : 'alertdialog',
    };
    popup.setContentFrame(({ type: dialog, props }) => (
      <DefaultOn>{createElement(dialog, { ...standardProps, ...(props as object) })}</DefaultOn>
    ));
    popup.setContent(componentElement);
  });
}

/** Picks the options that the dialog itself renders. */
export function pickDialogProps({
  type,
  title,
  content,
  buttons,
  hasDangerNote,
  confirmationText,
  ariaLabelledBy,
}: ModalOptions) {
  return { type, title, content, buttons, hasDangerNote, confirmationText, ariaLabelledBy };
}

/** Renders `content` in the open dialog with this id, in place of the element with which it opened. */
export function updateModal({
  id = DEFAULT_MODAL_ID,
  content,
}: {
  id?: string;
  content: ReactElement;
}) {
  PopupService.updateById({ id, content });
}

/** Calls the callbacks of a dialog once it has closed, so that they can open another with the same id. */
function answer({ onEsc, onClose }: ModalOptions, { data, closeReason }: CloseRecord) {
  const button: ModalButton | undefined = data;
  if (closeReason === POPUP_CLOSE_REASON.BY_ESC) onEsc?.();
  onClose?.(button);
  button?.onClick?.();
}

/** Shows an error if a dialog couldn't be rendered. Closing the error closes that dialog, too. */
function showFailure(closeFailed: () => void, isInGlobalPanel: boolean) {
  showModal({
    id: DEFAULT_ERROR_MODAL_ID,
    type: MODAL_TYPE.ERROR,
    title: localize('core.alertTitleOhNo'),
    content: localize('core.unableToProcessRequest'),
    buttons: [{ label: localize('actions.ok'), primary: true }],
    isInGlobalPanel,
    onClose: closeFailed,
  });
}
