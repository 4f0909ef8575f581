/*
 * Opens the edit popup for a single document and loads the popup's code on demand, which keeps it
 * out of the code that merely offers the action.
 */
import { showActionPopup } from '../../../../components/employeeLinks/quickLinks/showActionPopup';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import type { UploadedFileRecord } from '../../../../services/documents/uploadedFiles';

/** Opens the popup in which the user edits the details of a document. */
export function editDocument({ id, type }: UploadedFileRecord, onSaved: () => void) {
  const loadPopup = async () => {
    const { EditDocumentPopupContainer } = await loadPart(
      import('./edit/EditDocumentPopupContainer'),
    );
    return (
      <EditDocumentPopupContainer fileType={type} documentIds={[id]} onSuccessSave={onSaved} />
    );
  };
  // Passes the promise, not the function, so loading has already started here.
  showActionPopup('EDIT_DOCUMENT_POPUP', loadPopup());
}
