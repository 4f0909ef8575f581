import type { ReactElement, ReactNode } from 'react';
import type { ButtonVariant } from '../buttons/buttonConstants';
import './texts';

export const MODAL_TYPE = {
  PROGRESS: '',
  SUCCESS: 'success',
  WARNING: 'warning',
  INFO: 'info',
  LIVE_PROGRESS: 'live-progress',
  EXPIRATION: 'expiration',
  ERROR: 'error',
  VIEW: 'view',
  CONFIRM: 'confirm',
  NFC: 'nfc',
  DESTRUCT: 'destruct',
  CANCEL: 'cancel',
} as const;
export type ModalType = (typeof MODAL_TYPE)[keyof typeof MODAL_TYPE];

export const DEFAULT_MODAL_ID = 'component_modal';
/** The id of error dialogs. It differs from `DEFAULT_MODAL_ID`, so that errors only replace errors. */
export const DEFAULT_ERROR_MODAL_ID = 'component_modal_error';

export interface ModalButton {
  label: string;
  primary?: boolean;
  variant?: ButtonVariant;
  /** Called after a click on the button, once the dialog has closed. */
  onClick?: () => void;
  trackingId?: string;
}

export interface ModalOptions {
  /** A new dialog replaces an open one with the same id. */
  id?: string;
  type?: ModalType;
  title?: ReactNode;
  content?: ReactNode;
  buttons?: readonly ModalButton[];
  /** Called whenever the dialog has closed, with the button that was clicked, if any. */
  onClose?: (button?: ModalButton) => void;
  /** Called before `onClose` if the dialog was closed with the Escape key. */
  onEsc?: () => void;
  customFocusReturn?: () => void;
  isInGlobalPanel?: boolean;
  /** Replaces the standard dialog. Its own props override the standard ones. */
  componentElement?: ReactElement;
  /** Whether the dialog says that its action can't be undone. */
  hasDangerNote?: boolean;
  /** The text that the user has to type before something is deleted. */
  confirmationText?: string;
  /** The id of the element that names the dialog, when its title doesn't. */
  ariaLabelledBy?: string;
}

/** The options that nearly all dialogs have. */
export interface DialogOptions
  extends Pick<ModalOptions, 'id' | 'title' | 'content' | 'isInGlobalPanel'> {
  /** The first part of the tracking ids of the dialog's buttons. */
  trackingIdRoot?: string;
}

interface Look {
  icon: string;
  iconColor: string;
  backgroundColor: string;
}

const colors = (name: string) => ({
  iconColor: `qnt_sys_color_${name}`,
  backgroundColor: `qnt_sys_color_iconBg_${name}`,
});
const INFO_LOOK: Look = { icon: 'icon-announcement', ...colors('info') };

const LOOKS: Partial<Record<ModalType, Look>> = {
  success: { icon: 'icon-success', ...colors('success') },
  warning: { icon: 'icon-attention-filled', ...colors('warning') },
  error: { icon: 'icon-error-message-filled', ...colors('important') },
  nfc: { icon: 'icon-nfc', ...colors('info') },
  destruct: { icon: 'icon-exception', ...colors('important') },
  cancel: { icon: 'icon-attention-filled', ...colors('warning') },
};
const WITHOUT_ICON: ReadonlySet<ModalType> = new Set(['', 'live-progress', 'expiration', 'view']);

/** The icon of a kind of dialog, with its colour tokens. */
export function getModalLook(type: ModalType) {
  return WITHOUT_ICON.has(type) ? undefined : (LOOKS[type] ?? INFO_LOOK);
}

/** The text keys of dialog types, such as "Warning", which screen readers announce before the title. */
export const TYPE_LABELS: Partial<Record<ModalType, string>> = {
  '': 'core.messageType.inProgress',
  'live-progress': 'core.messageType.inProgress',
  success: 'core.messageType.complete',
  warning: 'core.messageType.warning',
  confirm: 'core.messageType.warning',
  info: 'core.messageType.information',
  nfc: 'core.messageType.information',
  error: 'core.messageType.error',
};
