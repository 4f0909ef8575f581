import { createRef } from 'react';
import { render } from '../../core/react/renderRoots';
import { PORTAL_IDS } from '../../core/UiConstants';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { ToastMessagesApi } from './ToastContainer';
import { TOAST_TYPE, type ToastMessageRequest } from './toastTypes';

let whenReady: Promise<ToastMessagesApi | null> | undefined;

/** The operations of the page's toasts; nothing on pages without a place for them. */
export async function getToastMessagesApi() {
  const portal = document.getElementById(PORTAL_IDS.TOAST_PORTAL);
  if (!portal) {
    console.error('Toast portal has not been found!');
    return undefined;
  }
  whenReady ??= drawToasts(portal).catch((error) => {
    whenReady = undefined;
    throw error;
  });
  return (await whenReady) ?? undefined;
}

/** Many pages have nothing to tell, so the first toast brings the drawing. */
async function drawToasts(portal: HTMLElement) {
  const { ToastContainer } = await loadPart(import('./ToastContainer'));
  // Screen readers tell what comes into a place that they have known before.
  portal.setAttribute('aria-live', 'polite');
  const api = createRef<ToastMessagesApi>();
  return await new Promise<ToastMessagesApi | null>((resolve) => {
    render(<ToastContainer toastMessagesApi={api} onInit={() => resolve(api.current)} />, portal);
  });
}

/** Short notices above the page, which any code can raise. */
export const ToastMessages = {
  TYPE: TOAST_TYPE,

  /** The toast's id. */
  async addToastMessage(request: ToastMessageRequest) {
    return (await getToastMessagesApi())?.addToastMessage(request);
  },
  async removeToastMessageById(id: number) {
    (await getToastMessagesApi())?.removeToastMessageById(id);
  },
  async removeAllToastMessages() {
    (await getToastMessagesApi())?.removeAllToastMessages();
  },
};
