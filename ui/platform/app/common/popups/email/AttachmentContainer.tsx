/*
 * Shows the attachments of an email and lets the user add, detach or delete them. The list itself
 * belongs to the parent: it comes in through the data, and changes go back through onChange as a
 * new array. The button opens a popup of documents, whose selection returns to attach, where the
 * size limit is checked before the list changes.
 */
import { localize } from '@tovu/i18n';
import { CloseIconButton } from '../../../../components/buttons/CloseIconButton';
import { AttachmentsButton } from '../../../../components/display/AttachmentsButton';
import { Modal } from '../../../../components/modals/Modal';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { joinLabel } from '../../../../core/text/punctuation';
import { DocumentUploadService } from '../../../../services/documents/DocumentUploadService';
import type { UploadedFileRecord } from '../../../../services/documents/uploadedFiles';
import { EmailNotificationService } from '../../../../services/messages/EmailNotificationService';
import { SupportingDocumentsPopup } from '../documents/SupportingDocumentsPopup';
import type { MessageEditing } from './MessageEditing';
import './texts';

/**
 * Opening and closing use the same id, which is how attach can close the popup that open has
 * shown.
 */
const POPUP_ID = 'attachment-View';
const MEBIBYTE = 1024 * 1024;

interface AttachmentContainerProps extends MessageEditing {
  isUploadDocumentsAllowed: boolean;
  /**
   * The limit for the attachments together, in mebibytes. Null, undefined and 0 mean no limit.
   */
  maxAttachmentSize?: number | null;
}

/** The documents that are attached to an email. */
export function AttachmentContainer({
  popup,
  data: { documents = [] },
  isUploadDocumentsAllowed,
  maxAttachmentSize,
  onChange,
}: AttachmentContainerProps) {
  const { documentType = 'HR_DOCUMENT', isOfferLetterSubmitted, offerLetterDocument } = popup;
  // Stays undefined until the offer letter is submitted, which keeps it out of both the list and
  // the counter.
  const offerLetter = isOfferLetterSubmitted ? offerLetterDocument : undefined;

  const attach = useEvent((chosen: readonly UploadedFileRecord[]) => {
    const merged = mergeDocuments(documents, chosen);
    // Sums up the merged list, so a document that is selected again isn't counted twice. A
    // document without a size counts as 0.
    const size = merged.reduce((sum, { file_size }) => sum + (file_size || 0), 0);
    // With a limit of 10, the sum may reach 10 * 1,048,576 = 10,485,760 bytes; one byte more is
    // refused.
    if (maxAttachmentSize && size > maxAttachmentSize * MEBIBYTE) {
      Modal.error({
        content: localize('core.attachmentsTooLarge', {
          maxFileSizeInMebibytes: maxAttachmentSize,
        }),
        trackingIdRoot: 'file_upload_too_large_error',
      });
      // Leaves before onChange, so the attachments stay as they were and the popup stays open for
      // another selection.
      return;
    }
    onChange(merged, 'documents');
    ViewPopupService.close(POPUP_ID);
    Modal.success({ content: localize('core.documentAttached') });
  });
  // Takes the document off the email without deleting it.
  const detach = useEvent((id: UploadedFileRecord['id']) =>
    onChange(
      documents.filter((document) => document.id !== id),
      'documents',
    ),
  );
  /** Deletes a document, and removes it from the email's attachments. */
  const remove = async (id: UploadedFileRecord['id'], { _links }: UploadedFileRecord) => {
    // Waits for the deletion first: if it fails, the error goes to the caller and the document
    // stays attached.
    await DocumentUploadService.deleteFile(_links?.delete ?? '');
    // A document in the popup needn't be attached, and in that case the email doesn't change.
    if (documents.some((document) => document.id === id)) detach(id);
  };
  const open = () =>
    ViewPopupService.showPopup({
      id: POPUP_ID,
      componentElement: (
        <SupportingDocumentsPopup
          objectType={documentType}
          saveLabel={localize('core.upload')}
          isAllowUpload={isUploadDocumentsAllowed}
          getDocuments={() => EmailNotificationService.getUploadedDocuments(documentType)}
          getDocumentTypes={() => EmailNotificationService.getDocTypes()}
          deleteDocument={remove}
          onFileSelect={attach}
        />
      ),
    });

  // The offer letter counts as one attachment, so two documents and the letter show 3. It has no
  // remove button, unlike the documents below it.
  return (
    <div className="c-attachment-container">
      {localize('core.attachedDocuments')}
      <AttachmentsButton counter={documents.length + (offerLetter ? 1 : 0)} onClick={open} />
      <ul className="c-attachment-container__attached-files">
        {offerLetter && (
          <li className="c-attachment-container__file">{offerLetter.display_name}</li>
        )}
        {documents.map(({ id, file_name, display_name }) => (
          <li key={id} className="c-attachment-container__file">
            {file_name || display_name}
            <CloseIconButton
              title={localize('core.remove')}
              ariaLabel={joinLabel(localize('core.remove'), file_name || display_name)}
              onClick={() => detach(id)}
            />
          </li>
        ))}
      </ul>
    </div>
  );
}

/** Adds the selected documents. A document that is attached already gets its latest record. */
function mergeDocuments(
  documents: readonly UploadedFileRecord[],
  chosen: readonly UploadedFileRecord[],
) {
  // A later entry with the same id replaces the record but keeps the earlier position: documents 1
  // and 2 merged with a newer 2 and 3 give 1, the newer 2, 3.
  const byId = new Map([...documents, ...chosen].map((document) => [document.id, document]));
  return [...byId.values()];
}
