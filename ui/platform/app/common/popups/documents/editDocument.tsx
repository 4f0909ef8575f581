import { lazy } from 'react';
import { showActionPopup } from '../../../../components/employeeLinks/quickLinks/showActionPopup';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import type { UploadedFileRecord } from '../../../../services/documents/uploadedFiles';

/** Opens what is said about a document. */
export function editDocument({ id, type }: UploadedFileRecord, onSaved: () => void) {
  const loading = loadPart(import('./edit/EditDocumentPopupContainer'));
  const EditDocument = lazy(async () => ({ default: (await loading).EditDocumentPopupContainer }));
  showActionPopup(
    'EDIT_DOCUMENT_POPUP',
    <EditDocument fileType={type} documentIds={[id]} onSuccessSave={onSaved} />,
  );
}
