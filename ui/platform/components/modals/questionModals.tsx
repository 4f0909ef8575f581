import { localize } from '@tovu/i18n';
import { EXPIRATION_LABEL_ID, ExpirationModalTitle } from './ExpirationModalTitle';
import { type DialogOptions, MODAL_TYPE, type ModalOptions, type ModalType } from './modalTypes';
import { showModal } from './showModal';
import {
  DESTRUCTIVE,
  DESTRUCTIVE_SECONDARY,
  PLAIN,
  PRIMARY,
  trackedButtons,
} from './trackedButtons';
import './texts';

type Callback = () => void;

interface QuestionOptions extends DialogOptions {
  onOk?: Callback;
  onCancel?: Callback;
}

interface YesNoOptions extends DialogOptions {
  type?: ModalType;
  yesLabel?: string;
  noLabel?: string;
  onYes?: Callback;
  onNo?: Callback;
}

interface ExpirationOptions extends QuestionOptions {
  expirationSeconds: number;
  onExpire?: Callback;
  okLabel?: string;
  cancelLabel?: string;
}

interface DestructOptions
  extends QuestionOptions,
    Pick<ModalOptions, 'type' | 'hasDangerNote' | 'confirmationText'> {
  okLabel: string;
  cancelLabel?: string;
  /** The label of the dialog's third button, which calls `onAdditional`. */
  additionalLabel?: string;
  onAdditional?: Callback;
}

interface LeaveOptions extends Omit<DialogOptions, 'title'> {
  onCancel?: Callback;
  onClose?: ModalOptions['onClose'];
}

/** Dialogs in which the user confirms or declines something, such as a deletion. */
export const questionModals = {
  confirm({
    okLabel,
    onOk,
    onCancel,
    trackingIdRoot,
    ...options
  }: QuestionOptions & { okLabel?: string }) {
    const button = trackedButtons(trackingIdRoot);
    showModal({
      ...options,
      type: MODAL_TYPE.VIEW,
      buttons: [
        button('cancel', localize('actions.cancel'), onCancel),
        button('ok', okLabel || localize('core.yes'), onOk, PRIMARY),
      ],
      onEsc: onCancel,
    });
  },

  /** Opens a dialog with the buttons "No" and "Yes". Deprecated, for older code only. */
  confirmYesNo({
    type = MODAL_TYPE.VIEW,
    yesLabel = localize('core.yes'),
    noLabel = localize('core.no'),
    onYes,
    onNo,
    trackingIdRoot,
    ...options
  }: YesNoOptions) {
    console.warn('confirmYesNo method of Modal is deprecated. Use confirm method instead');
    const button = trackedButtons(trackingIdRoot);
    const buttons = [button('no', noLabel, onNo, PRIMARY), button('yes', yesLabel, onYes)];
    showModal({ ...options, type, buttons });
  },

  /** Shows a countdown in the dialog's title. When the time is over, `onExpire` is called. */
  expiration({
    title,
    expirationSeconds,
    onExpire,
    okLabel,
    cancelLabel,
    onOk,
    onCancel,
    trackingIdRoot,
    ...options
  }: ExpirationOptions) {
    const button = trackedButtons(trackingIdRoot);
    showModal({
      ...options,
      type: MODAL_TYPE.EXPIRATION,
      title: (
        <ExpirationModalTitle
          title={title}
          expirationSeconds={expirationSeconds}
          onExpire={onExpire}
        />
      ),
      ariaLabelledBy: EXPIRATION_LABEL_ID,
      buttons: [
        button('cancel', cancelLabel || localize('actions.cancel'), onCancel),
        button('ok', okLabel || localize('actions.ok'), onOk, PRIMARY),
      ],
    });
  },

  /** Asks before unsaved changes are lost. `onOk` is called if the user decides to discard them. */
  unsavedChanges({
    onOk,
    onCancel,
    trackingIdRoot,
    ...options
  }: LeaveOptions & { onOk?: Callback }) {
    const button = trackedButtons(trackingIdRoot);
    showModal({
      ...options,
      type: MODAL_TYPE.WARNING,
      title: localize('core.discardChanges'),
      buttons: [
        button('ok', localize('actions.discard'), onOk),
        button('cancel', localize('actions.keepEditing'), onCancel, PRIMARY),
      ],
      onEsc: onCancel,
    });
  },

  /** Asks before unsaved changes are lost, and offers to save them, such as those of a report's view. */
  positiveDirtyCheck({
    id,
    content = localize('core.positiveDirtyCheck.saveConfirmation'),
    onCancel,
    onContinue,
    onAction,
    onClose,
    trackingIdRoot,
  }: Omit<LeaveOptions, 'isInGlobalPanel'> & { onContinue?: Callback; onAction?: Callback }) {
    const button = trackedButtons(trackingIdRoot);
    showModal({
      id,
      content,
      type: MODAL_TYPE.WARNING,
      title: localize('core.positiveDirtyCheck.title'),
      buttons: [
        // Usage statistics rely on the role "ok" of this button.
        button('ok', localize('actions.cancel'), onCancel),
        button('continue', localize('actions.discard'), onContinue),
        button('action', localize('actions.save'), onAction, PRIMARY),
      ],
      onEsc: onCancel,
      onClose,
    });
  },

  destruct({
    type = MODAL_TYPE.DESTRUCT,
    okLabel,
    cancelLabel,
    additionalLabel,
    onOk,
    onCancel,
    onAdditional,
    trackingIdRoot,
    ...options
  }: DestructOptions) {
    const button = trackedButtons(trackingIdRoot);
    const cancel = cancelLabel || localize('actions.cancel');
    const additional = additionalLabel
      ? [button('additional', additionalLabel, onAdditional, DESTRUCTIVE_SECONDARY)]
      : [];
    showModal({
      ...options,
      type,
      buttons: [
        button('cancel', cancel, onCancel, DESTRUCTIVE_SECONDARY),
        ...additional,
        button('ok', okLabel, onOk, DESTRUCTIVE),
      ],
    });
  },

  delete(options: QuestionOptions) {
    questionModals.destruct({ ...options, okLabel: localize('actions.delete') });
  },

  /** Asks whether to cancel something. `onOk` is called for the answer "Yes", `onCancel` for "No". */
  cancel({
    onOk,
    onCancel,
    trackingIdRoot,
    ...options
  }: QuestionOptions & Pick<ModalOptions, 'onClose'>) {
    const button = trackedButtons(trackingIdRoot);
    showModal({
      ...options,
      type: MODAL_TYPE.CANCEL,
      buttons: [
        button('cancel', localize('core.no'), onCancel, PLAIN),
        button('ok', localize('core.yes'), onOk, PRIMARY),
      ],
    });
  },
};
