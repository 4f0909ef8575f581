import { localize } from '@tovu/i18n';
import { Modal } from '../../../../components/modals/Modal';
import { MAX_ATTACHMENTS_PER_SELECTION, REFUSED_ATTACHMENTS } from './chatConstants';
import './attachments.css';
import './texts';

/** The dialogs about attachments have their own id, so that they don't replace other dialogs. */
const DIALOG_ID = 'support-chat-attachments';

/** Resolves with whether the service has received the files. */
type Send = (files: readonly File[]) => Promise<boolean>;

/** Sends the selected files, and shows the result. Returns `false` if nothing is sent. */
export function sendFiles(files: readonly File[], send: Send) {
  if (!files.length) return false;
  if (files.length > MAX_ATTACHMENTS_PER_SELECTION) {
    showLimit();
    return false;
  }
  upload(files, send);
  return true;
}

async function upload(files: readonly File[], send: Send) {
  const close = Modal.progress({
    id: DIALOG_ID,
    title: localize('settings.supportChat.processingAttachmentTitle'),
    content: localize('settings.supportChat.processingAttachmentContent'),
  });
  const isSent = await send(files);
  close();
  if (isSent) Modal.success({ id: DIALOG_ID, content: localize('core.successUploadMessage') });
  else showFailure();
}

function showLimit() {
  const fill = (key: string) => localize(key, [MAX_ATTACHMENTS_PER_SELECTION]);
  Modal.error({
    id: DIALOG_ID,
    title: fill('settings.supportChat.errorAttachmentLimitTitle'),
    content: fill('settings.supportChat.errorAttachmentLimitContent'),
  });
}

function showFailure() {
  Modal.error({
    id: DIALOG_ID,
    title: localize('settings.supportChat.uploadFailTitle'),
    content: (
      <>
        <p>{localize('settings.supportChat.uploadFailContent')}</p>
        <ul className="c-list">
          <li>{localize('settings.supportChat.uploadFailPointOne')}</li>
          <li>{localize('settings.supportChat.uploadFailPointTwo')}</li>
          <li>
            {localize('settings.supportChat.uploadFailPointThree')} {REFUSED_ATTACHMENTS}
          </li>
        </ul>
      </>
    ),
  });
}
