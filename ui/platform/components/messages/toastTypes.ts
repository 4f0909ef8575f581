import type { ReactNode } from 'react';

export const TOAST_TYPE = {
  GENERIC: 'GENERIC',
  AUTOMATED_ROLE_CHANGE: 'AUTOMATED_ROLE_CHANGE',
  UNSUPPORTED_BROWSER: 'UNSUPPORTED_BROWSER',
} as const;

/** The ids by which usage statistics identify the toasts' buttons. */
export const TOAST_TRACKING_IDS = {
  TOAST_CLOSE: 'b955d30a-638d-4bef-a693-a7ea89ec3ba7',
  TOAST_NEXT: '28bcdb0d-c973-4eaa-afba-93842d1236ad',
  TOAST_PREVIOUS: 'ab757a57-7f1b-4ecd-925c-9704081de7f1',
  TOAST_DISMISS: '19217bb2-ce0d-45eb-ae9c-ec6ede68f32c',
  TOAST_LEARN_MORE: 'f72eb399-e389-416c-83ee-9d25ce4bcdc0',
};

export interface ToastContent {
  icon: string;
  title: ReactNode;
  description: ReactNode;
  action?: { label: string; actionId: string; trackingId?: string };
}

/** The type of a toast. A generic toast has a function that returns its content. */
export type ToastKind =
  | {
      type: typeof TOAST_TYPE.GENERIC;
      params: { getter: (toast: { onCloseMessage: () => void }) => ToastContent };
    }
  | {
      type: typeof TOAST_TYPE.AUTOMATED_ROLE_CHANGE | typeof TOAST_TYPE.UNSUPPORTED_BROWSER;
      params?: undefined;
    };

interface ToastAction {
  actionId: string;
  payload: ToastKind;
}

export type ToastMessageRequest = ToastKind & {
  /** Called when the toast has left the queue, for whatever reason. */
  onRemove?: () => void;
  onAction?: (action: ToastAction) => void;
  /** Called once the toast has been visible for two seconds. */
  onView?: () => void;
};

/** A queued toast. Ids rise from 1 and are never used again. */
export type ToastMessage = ToastMessageRequest & { id: number };
