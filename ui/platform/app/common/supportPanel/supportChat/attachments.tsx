import { localize } from '@tovu/i18n';
import { Modal } from '../../../../components/modals/Modal';
import { MAX_ATTACHMENTS_PER_SELECTION, REFUSED_ATTACHMENTS } from './chatConstants';
import './attachments.css';
import './texts';

/** Of its own, so that these dialogs replace no other one. */
const DIALOG_ID = 'support-chat-attachments';

/** Fulfils with whether the files have arrived. */
type Send = (files: readonly File[]) => Promise<boolean>;

/** Sends chosen files, and tells how that goes. Fulfils with false when there are too many. */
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
