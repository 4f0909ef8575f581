/*
 * Lists an employee's documents and opens a popup in which they can be changed. The list and the
 * popup load their data separately through `loadDocumentsOf`, so a change in the popup doesn't
 * reach the list by itself. The popup reports it through a callback, which raises a counter, and
 * the counter makes the list load again.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { showActionPopup } from '../../../../ui/platform/components/employeeLinks/quickLinks/showActionPopup';
import { UploadedFile } from '../../../../ui/platform/components/files/UploadedFile';
import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import { loadDocumentsOf } from '../../data/documents';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import './texts';

const POPUP_ID = 'person_documents';

/** An employee's documents, which open within the page, and a popup for adding more. */
export function DocumentsSection({ accountId }: { accountId: number }) {
  // Serves as the key of `Loaded`: going from 0 to 1 makes React mount it anew, and so the
  // documents are requested again. The updater form of `setChanges` matters, because the popup
  // keeps the callback of the render in which it was opened.
  const [changes, setChanges] = useState(0);
  return (
    <div className="site-person-documents">
      <Loaded
        key={changes}
        load={() => loadDocumentsOf(accountId)}
        skeleton={<Skeleton rows={2} />}
      >
        {({ documents }) =>
          documents.length ? (
            <ul className="site-rows">
              {documents.map((document) => (
                <li key={document.id}>
                  <UploadedFile file={document} isReadOnly />
                </li>
              ))}
            </ul>
          ) : (
            <p className="u-second">{localize('site.person.noDocuments')}</p>
          )
        }
      </Loaded>
      <StyledButton
        label={localize('site.person.changeDocuments')}
        onClick={() => openDocuments(accountId, () => setChanges((count) => count + 1))}
      />
    </div>
  );
}

function openDocuments(accountId: number, onChange: () => void) {
  const loadPopup = async () => {
    // The popup's code is imported on the click, so the page itself doesn't have to load it.
    const { SupportingDocumentsPopup } = await loadPart(
      import('../../../../ui/platform/app/common/popups/documents/SupportingDocumentsPopup'),
    );
    // Both callbacks lead to the same reload, so the list follows whichever of them the popup
    // calls.
    return (
      <SupportingDocumentsPopup
        objectId={accountId}
        objectType="GENERAL"
        isAllowUpload
        getDocuments={() => loadDocumentsOf(accountId)}
        isCanEditDocument
        updateCounter={onChange}
        onSuccessUpdateDocument={onChange}
      />
    );
  };
  // Hands over the promise without awaiting it, so the popup's id and title are passed on before
  // its code has arrived.
  showActionPopup(POPUP_ID, loadPopup(), localize('site.person.documents'));
}
