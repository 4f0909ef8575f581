/*
 * Maps a toast's type to its icon, texts and optional action, as data without any markup of its
 * own.
 */
import { localize } from '@tovu/i18n';
import { TOAST_TRACKING_IDS, TOAST_TYPE, type ToastContent, type ToastKind } from './toastTypes';
import './texts';

type Toast = ToastKind & { id: number; onCloseMessage: () => void };

/** What a toast shows, in the language of the moment; nothing for a type that isn't known. */
export function toastTemplates(toast: Toast): ToastContent | undefined {
  switch (toast.type) {
    case TOAST_TYPE.GENERIC:
      // Calls the getter anew each time, so the content may differ between calls. It receives only
      // the function that closes this toast, not the id.
      return toast.params.getter({ onCloseMessage: toast.onCloseMessage });
    case TOAST_TYPE.AUTOMATED_ROLE_CHANGE:
      return {
        icon: 'icon-pxp',
        title: localize('core.automatedRoleChange.toastTitle'),
        description: localize('core.automatedRoleChange.toastDescription'),
        action: {
          label: localize('actions.learnMore'),
          actionId: 'learnMore',
          trackingId: TOAST_TRACKING_IDS.TOAST_LEARN_MORE,
        },
      };
    // The action's id is plain data: nothing here closes the toast, that is up to whoever handles
    // the action.
    case TOAST_TYPE.UNSUPPORTED_BROWSER:
      return {
        icon: 'icon-error-message-filled',
        title: localize('core.nonSupportedBrowserTitle'),
        description: localize('core.nonSupportedBrowserMsg'),
        action: {
          label: localize('core.dismiss'),
          actionId: 'close',
          trackingId: TOAST_TRACKING_IDS.TOAST_DISMISS,
        },
      };
    default:
      // Logs the type, as the caller only sees `undefined` and can't tell the cause.
      console.error(`Provider not found ${(toast as Toast).type}`);
      return undefined;
  }
}
