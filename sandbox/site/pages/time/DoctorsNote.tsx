/*
 * Offers a link that opens the document popup for a doctor's note, and confirms the upload below
 * it. The popup's content is loaded on demand by loadPopup, whose callback sets `isAdded` once the
 * document has been saved. That flag alone controls the confirmation.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { InlineButton } from '../../../../ui/platform/components/buttons/InlineButton';
import { showActionPopup } from '../../../../ui/platform/components/employeeLinks/quickLinks/showActionPopup';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import { DocumentTypesService } from '../../../../ui/platform/services/documents/DocumentTypesService';
import { FormMessages } from '../../parts/FormMessages';
import { SitePageLink } from '../../parts/SitePageLink';
import './TimeOffPage.css';
import './texts';

/** The id of the document type for doctor's notes. */
const DOCTORS_NOTE = 4;
const POPUP = 'EDIT_DOCUMENT_POPUP';

/** Employees who are ill don't request time off, but upload a doctor's note here. */
export function DoctorsNote() {
  const [isAdded, setIsAdded] = useState(false);
  // Hides the confirmation of an earlier note first, so that it isn't mistaken for the outcome of
  // the upload that starts now. The popup gets a promise of its content, not the finished element,
  // so it is called before loading ends.
  const open = () => {
    setIsAdded(false);
    showActionPopup(
      POPUP,
      loadPopup(() => setIsAdded(true)),
      localize('site.timeOff.addNote'),
    );
  };
  return (
    <div className="site-doctors-note">
      <p>
        {localize('site.timeOff.ill')}{' '}
        <InlineButton onClick={open}>{localize('site.timeOff.addNote')}</InlineButton>
      </p>
      <FormMessages failures={[]}>
        {isAdded && (
          // Contains a link, so it stays until the user closes it.
          <InlineMessages.SuccessPersistent onDismiss={() => setIsAdded(false)}>
            {localize('site.timeOff.noteAdded')}{' '}
            <SitePageLink to="employee/home?section=documents">
              {localize('site.timeOff.seeNote')}
            </SitePageLink>
          </InlineMessages.SuccessPersistent>
        )}
      </FormMessages>
    </div>
  );
}

/**
 * Loads the popup's code and the document types at the same time, as neither depends on the other.
 * If one of them fails, the whole promise is rejected and no popup element is created.
 */
async function loadPopup(onAdded: () => void) {
  const [{ EditDocumentPopupContainer }, types] = await Promise.all([
    loadPart(
      import('../../../../ui/platform/app/common/popups/documents/edit/EditDocumentPopupContainer'),
    ),
    DocumentTypesService.getDocumentTypes(),
  ]);
  // If the service lists no type with the id DOCTORS_NOTE, `find` gives undefined and the popup
  // gets no document type.
  return (
    <EditDocumentPopupContainer
      title={localize('site.timeOff.addNote')}
      fileType="GENERAL"
      documentType={types.find(({ id }) => id === DOCTORS_NOTE)}
      onSuccessSave={onAdded}
    />
  );
}
