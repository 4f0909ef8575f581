/*
 * Opens dialogs that tell the user something and offer a single button. Nearly all methods choose
 * a type and default texts and pass through `show`, which builds a tracked button and calls
 * `showModal`; `comingSoon` makes its own button, without a tracking id. The methods with separate
 * arguments forward to those that take an object. No method returns anything, so callers learn of
 * the answer through callbacks once the dialog has closed.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import {
  DEFAULT_ERROR_MODAL_ID,
  type DialogOptions,
  MODAL_TYPE,
  type ModalOptions,
  type ModalType,
} from './modalTypes';
import { showModal } from './showModal';
import { PRIMARY, trackedButtons } from './trackedButtons';
import './texts';

interface MessageOptions extends DialogOptions {
  onOk?: () => void;
  onClose?: ModalOptions['onClose'];
}
type Message = Omit<MessageOptions, 'onClose'>;

/**
 * `onOk` belongs to the button, so closing with Escape calls only `onClose`. After a click,
 * `onClose` runs first and `onOk` second. An undefined `label` gives "OK", which lets `info` pass
 * on a missing `okLabel`.
 */
function show(
  type: ModalType,
  { onOk, trackingIdRoot, ...options }: MessageOptions,
  label = localize('actions.ok'),
) {
  const buttons = [trackedButtons(trackingIdRoot)('ok', label, onOk, PRIMARY)];
  showModal({ ...options, type, buttons });
}

/** Dialogs that say something and have one button. */
export const messageModals = {
  success(options: Omit<MessageOptions, 'title'>) {
    show(MODAL_TYPE.SUCCESS, { ...options, title: localize('core.dialogs.titleCompleted') });
  },

  done(options: Omit<MessageOptions, 'title'>) {
    show(MODAL_TYPE.SUCCESS, { ...options, title: localize('core.done') });
  },

  info({ okLabel, ...options }: Message & { okLabel?: string }) {
    show(MODAL_TYPE.INFO, options, okLabel);
  },

  /** Opens a dialog with the given text, such as a request to hold a card to the phone. */
  nfc(options: Message) {
    // The only button reads "Cancel" here, so `onOk` runs when the user cancels.
    show(MODAL_TYPE.NFC, options, localize('actions.cancel'));
  },

  warning({ title = localize('core.whoops'), ...options }: MessageOptions) {
    show(MODAL_TYPE.WARNING, { title, ...options });
  },

  comingSoon({ title = localize('core.comingSoon'), ...options }: Omit<Message, 'onOk'>) {
    const buttons = [{ label: localize('actions.ok'), primary: true }];
    showModal({ title, ...options, type: MODAL_TYPE.INFO, buttons });
  },

  // Defaults replace undefined but not null, so `showError` can pass on a missing title or id.
  error({
    id = DEFAULT_ERROR_MODAL_ID,
    title = localize('core.alertTitleOhNo'),
    ...options
  }: MessageOptions) {
    show(MODAL_TYPE.ERROR, { id, title, ...options });
  },

  showWarning(content: ReactNode, title?: ReactNode, id?: string) {
    messageModals.warning({ content, title, id });
  },

  showSuccess(content: ReactNode, id?: string) {
    messageModals.success({ content, id });
  },

  showComingSoon(content: ReactNode, title?: ReactNode, id?: string) {
    messageModals.comingSoon({ content, title, id });
  },

  showError(content: ReactNode, title?: ReactNode, id?: string) {
    messageModals.error({ content, title, id });
  },
};
