import { localize } from '@tovu/i18n';
import './texts';
import '../../components/modals/texts';

/** How long a request may take before a dialog shows what the app is waiting for, in ms. */
const PATIENCE = 400;

/** The code of dialogs is loaded when one is needed, to keep the first screen small. */
const loadModal = async () => (await import('../../components/modals/Modal')).Modal;

/** Shows that the web view is about to open another page. Returns a function that closes the dialog. */
export function showRedirecting() {
  let isOver = false;
  let close = () => {};
  const timer = setTimeout(async () => {
    const Modal = await loadModal();
    if (isOver) return;
    close = Modal.progress({
      id: 'PROGRESS_MODAL_ID',
      title: localize('offline.redirecting'),
      content: '',
    });
  }, PATIENCE);
  return () => {
    isOver = true;
    clearTimeout(timer);
    close();
  };
}

/**
 * Tells the user that the connection is back. Going online is the only option, so the promise resolves
 * however the dialog is closed. Aborting `signal` closes the dialog, too.
 */
export async function askToGoOnline(signal: AbortSignal) {
  const Modal = await loadModal();
  if (signal.aborted) return;
  await new Promise<void>((resolve) => {
    signal.addEventListener('abort', () => Modal.close('GO_ONLINE_POPUP'));
    Modal.showCustomModal({
      id: 'GO_ONLINE_POPUP',
      type: Modal.TYPE.INFO,
      title: localize('offline.connectionRestoredTitle'),
      content: (
        <>
          {localize('offline.connectionEstablished')}
          <br />
          {localize('offline.connectionRestoredMessage')}
        </>
      ),
      buttons: [{ label: localize('actions.goOnline'), primary: true }],
      onClose: () => resolve(),
    });
  });
}

/** Shows that the phone app's start has failed. Closing the dialog starts the app again. */
export async function askToRetry(retry: () => void) {
  const Modal = await loadModal();
  Modal.showCustomModal({
    id: 'SERVER_UNAVAILABLE_MODAL',
    type: Modal.TYPE.ERROR,
    title: localize('core.alertTitleOhNo'),
    content: localize('core.serviceUnavailable'),
    buttons: [{ label: localize('actions.tryAgain'), primary: true }],
    onClose: retry,
  });
}

/** Says that the app can't be used on this phone, and why. */
export async function explainRisk() {
  const Modal = await loadModal();
  Modal.error({ id: 'SERVER_UNAVAILABLE_MODAL', content: localize('core.serviceUnavailable') });
  Modal.error({ id: 'DEVICE_ROOT_CHECK_MODAL', content: localize('core.deviceRootedMessage') });
}
