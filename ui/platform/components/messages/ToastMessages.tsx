import { createRef } from 'react';
import { render } from '../../core/react/renderRoots';
import { PORTAL_IDS } from '../../core/UiConstants';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { ToastMessagesApi } from './ToastContainer';
import { TOAST_TYPE, type ToastMessageRequest } from './toastTypes';

let whenReady: Promise<ToastMessagesApi | null> | undefined;

/** The functions for the page's toasts. `undefined` on pages without a container for toasts. */
export async function getToastMessagesApi() {
  const portal = document.getElementById(PORTAL_IDS.TOAST_PORTAL);
  if (!portal) {
    console.error('Toast portal has not been found!');
    return undefined;
  }
  whenReady ??= renderToasts(portal).catch((error) => {
    whenReady = undefined;
    throw error;
  });
  return (await whenReady) ?? undefined;
}

/** Many pages never show a toast, so the code that renders toasts is loaded with the first one. */
async function renderToasts(portal: HTMLElement) {
  const { ToastContainer } = await loadPart(import('./ToastContainer'));
  // Creates the live region before the first toast, since only later changes in it are announced.
  portal.setAttribute('aria-live', 'polite');
  const api = createRef<ToastMessagesApi>();
  return await new Promise<ToastMessagesApi | null>((resolve) => {
    render(<ToastContainer toastMessagesApi={api} onInit={() => resolve(api.current)} />, portal);
  });
}

/** Short notices above the page, which any code can raise. */
export const ToastMessages = {
  TYPE: TOAST_TYPE,

  /** Returns the toast's id. */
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
