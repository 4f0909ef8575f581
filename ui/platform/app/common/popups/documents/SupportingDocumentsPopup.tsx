/*
 * Loads a record's documents into a popup and, depending on its props, lets the user upload,
 * delete, edit or attach them, or go on after an identity check. `useDocuments` supplies the
 * loaded documents and the outcome of requests, `useChosenFiles` the files picked for upload, and
 * the component adds the ticks, the employee and the form's validity. Picked files make the popup
 * dirty, which guards closing and editing until the user agrees to leave or an upload completes.
 * The body shows a loading or failure state until documents have arrived; the footer gets its
 * callbacks and flags from the same state.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { ChosenDocument } from '../../../../components/files/ChosenDocumentsProps';
import { UploadedFilesContent } from '../../../../components/files/UploadedFilesContent';
import { InlineMessages } from '../../../../components/messages/InlineMessages';
import { LoadingInPopup } from '../../../../components/popups/LoadingInPopup';
import type { PopupBodyMethods } from '../../../../components/popups/PopupBody';
import { POPUP_WIDTH, PopupWrapper } from '../../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../components/popups/ViewPopupService';
import { LeaveGuard } from '../../../../core/unsavedChanges/LeaveGuard';
import { useDirtyState } from '../../../../core/unsavedChanges/useDirtyState';
import { DocumentTypesService } from '../../../../services/documents/DocumentTypesService';
import { DocumentUploadService } from '../../../../services/documents/DocumentUploadService';
import type { UploadedFileRecord } from '../../../../services/documents/uploadedFiles';
import { DocumentsFooter } from './DocumentsFooter';
import { editDocument } from './editDocument';
import type {
  SupportingDocumentRequest,
  SupportingDocumentsPopupProps,
} from './SupportingDocumentsProps';
import { useChosenFiles } from './useChosenFiles';
import { useDocuments } from './useDocuments';
import './texts';

/** How many identity documents an employee has to provide: one from list A, or two from B and C. */
const NEEDED_DOCUMENTS: Partial<Record<string, number>> = { ListA: 1, ListBC: 2 };
/**
 * One shared array, so the default keeps its identity between renders; an inline `[]` would be a
 * new array each time.
 */
const ANY_KIND: readonly string[] = [];

/** Shows the documents of a record. The user can upload, delete or select them. */
export function SupportingDocumentsPopup({
  objectId = '',
  objectType,
  title = localize('core.supportingDocuments'),
  getDocuments = DocumentUploadService.getUploadedDocuments,
  getDocumentTypes = DocumentTypesService.getDocumentTypesAndPolicy,
  onFileUpload = DocumentUploadService.uploadFile,
  deleteDocument = DocumentUploadService.deleteFileById,
  isAllowUpload = false,
  saveLabel = localize('actions.save'),
  maxNumFilesAllowed = 5,
  customMaxNumFilesAllowedMessage,
  customAcceptedExtensions = ANY_KIND,
  onFileSelect,
  attachButtonLabel = localize('core.attach'),
  updateCounter,
  onAfterUploadComplete,
  onSuccessUpdateDocument,
  isI9Required = false,
  listType,
  onNext,
  buttonConfig,
  interactFrame,
  reportContext,
  isReadOnly = false,
  isDocumentTypeDisplayed = true,
  isDocTypeFieldVisible = true,
  close,
  ref,
  ...content
}: SupportingDocumentsPopupProps &
  ShownInPopup & { ref?: Ref<{ componentClose(): Promise<void> }> }) {
  const [employee, setEmployee] = useState<object | null>();
  const [isFormValid, setIsFormValid] = useState(true);
  // Ids of the documents ticked for attaching. The documents themselves are looked up on each
  // render.
  const [ticked, setTicked] = useState<ReadonlySet<unknown>>(new Set());
  const [isError, setIsError] = useState(false);
  const body = useRef<PopupBodyMethods>(null);

  const chosen = useChosenFiles({
    maxNumFilesAllowed,
    customAcceptedExtensions,
    defaultDocumentType: content.defaultDocumentType,
  });
  // The account id of the looked-up employee takes precedence over `objectId`, and an empty
  // `objectId` becomes `undefined`. The last two fields are left out entirely, rather than sent as
  // `undefined`, where their form fields aren't shown.
  const toRequest = (entry: ChosenDocument): SupportingDocumentRequest => ({
    id: readAccountId(content.isShowEmployeeLookup && employee) ?? (objectId || undefined),
    type: objectType,
    file: entry.file,
    displayName: entry.fileDisplayName,
    documentType: entry.fileDocumentType,
    isReturnErrors: true,
    ...(content.isCanEmployeeView && { canEmployeeView: entry.canEmployeeView }),
    ...(content.isShowDescription && { description: entry.description }),
  });
  const documents = useDocuments({
    // Document types are requested only if the user could pick one, so `loaded.types` can be
    // missing and is read with fallbacks below.
    getDocuments: () => getDocuments(objectId, objectType),
    getTypes: isAllowUpload && isDocTypeFieldVisible ? getDocumentTypes : undefined,
    uploadFile: (entry) => onFileUpload(toRequest(entry)),
    deleteDocument,
    updateCounter,
  });
  const { loaded, failure = [], outcome } = documents;
  // Stays false until the documents have loaded, because the permission to create comes with them.
  const isUploadAllowed = isAllowUpload && !isReadOnly && loaded?.canCreate === true;

  const isDirty = chosen.files.length > 0;
  /** Whether the documents popup closes without asking about unsaved changes. */
  const isAgreed = useRef(false);
  useDirtyState(isDirty);
  // Without a dependency list the handle is rebuilt after each render, so `componentClose` sees
  // the latest `isDirty`. `isAgreed` is a ref because it must count at once, before another
  // render.
  useImperativeHandle(ref, () => ({
    componentClose: () => LeaveGuard.leavePopup({ isDirty: isDirty && !isAgreed.current }),
  }));

  // Shared by the cancel button, the wrapper, a complete upload and the start of an edit, so the
  // count and the report refresh are handled alike in each case.
  const closePopup = () => {
    if (objectType === 'FORM_SUPERANNUATION') interactFrame?.();
    close?.(documents.countDocuments());
    reportContext?.refreshReport();
  };
  const upload = async () => {
    const { failed, isComplete } = await documents.upload(chosen.files);
    // Only the failed files stay chosen, so pressing save again doesn't upload the others twice.
    chosen.keep(failed);
    body.current?.scrollToTop();
    if (!isComplete) return;
    onAfterUploadComplete?.();
    // Where documents can be attached, the popup stays open so that the user can still tick and
    // attach them.
    if (onFileSelect) return;
    // Must be set before closing: `isDirty` in this closure still dates from before the upload.
    isAgreed.current = true;
    closePopup();
  };
  const edit = async (document: UploadedFileRecord) => {
    // A fulfilled promise means that the popup may be left, a rejected one that the user stays.
    // Both become a boolean, so staying isn't treated as an error.
    const isStaying = await LeaveGuard.leavePopup({ isDirty }).then(
      () => false,
      () => true,
    );
    if (isStaying) return;
    isAgreed.current = true;
    closePopup();
    // The popup is closed before the editor opens. The callback then reports the update and
    // publishes the change, so that other lists can reload.
    editDocument(document, () => {
      onSuccessUpdateDocument?.();
      documents.publish();
    });
  };
  const checkIdentity = () => {
    // A list type without an entry needs infinitely many documents, so `onNext` is never called
    // for it. For "ListBC", one document sets the error and two let the user go on.
    const needed = NEEDED_DOCUMENTS[listType ?? ''] ?? Number.POSITIVE_INFINITY;
    const isEnough = (loaded?.documents.length ?? 0) >= needed;
    setIsError(!isEnough);
    if (isEnough) onNext?.();
  };

  // `checked` is overwritten only where documents can be attached; otherwise the documents pass
  // through as they were loaded.
  const listed = (loaded?.documents ?? []).map((document) =>
    onFileSelect ? { ...document, checked: ticked.has(document.id) } : document,
  );
  // Filtering the listed documents rather than using the ticked ids leaves out a document that was
  // ticked and is no longer in the list.
  const checked = listed.filter((document) => document.checked);
  // `failure` gets its empty default for this spread only. The loading state reads
  // `documents.failure` itself, where `undefined` has to remain distinct from a list of reasons.
  const errors = [...outcome.errors, ...failure];
  return (
    <PopupWrapper width={POPUP_WIDTH.WIDE} onClose={closePopup}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body ref={body}>
        {loaded ? (
          <UploadedFilesContent
            {...content}
            isReadOnly={isReadOnly}
            isDocumentTypeDisplayed={isDocumentTypeDisplayed}
            isDocTypeFieldVisible={isDocTypeFieldVisible}
            listType={listType}
            isError={isError}
            isPopupFlow
            isShowMoreEnabled={false}
            documents={listed}
            documentTypes={loaded.types?.items ?? []}
            isDocumentTypeRequired={loaded.types?.policy?.doctype_required}
            documentTypeLink={loaded.types?.documentLinks?.documentTypeLink}
            isAllowUpload={isUploadAllowed}
            isAttachmentEnable={Boolean(onFileSelect)}
            onSelectionChange={(id) => setTicked((now) => toggle(now, id))}
            onDocumentDelete={documents.askToDelete}
            onEditDocument={edit}
            successMessage={outcome.successMessage}
            onSuccessMessageDismiss={documents.dismissSuccess}
            errors={errors.map((message, key) => ({ key: String(key), message }))}
            files={chosen.files}
            {...chosen.handlers}
            onMultipleFilesSelection={chosen.add}
            customErrors={chosen.customErrors}
            setCustomErrorsMessage={() => (
              <InlineMessages.Validation errors={chosen.customErrors} />
            )}
            setMaxFilesAllowedMessage={() =>
              !isDirty && (
                <InlineMessages.Info>
                  {customMaxNumFilesAllowedMessage ??
                    localize('core.maxNumFilesAllowed', [maxNumFilesAllowed])}
                </InlineMessages.Info>
              )
            }
            setMaxFilesLimitWarning={() =>
              chosen.isCut && (
                <InlineMessages.Warning>
                  {localize('core.numFilesUploaded', [maxNumFilesAllowed])}
                </InlineMessages.Warning>
              )
            }
            isUploadFormValid={isFormValid}
            handleFormChange={setIsFormValid}
            employee={employee}
            onHandleEmployeeChange={setEmployee}
          />
        ) : (
          <LoadingInPopup
            title={localize('core.documentsNotLoaded')}
            reasons={documents.failure}
            onTryAgain={documents.load}
          />
        )}
      </PopupWrapper.Body>
      <DocumentsFooter
        attachButtonLabel={attachButtonLabel}
        saveLabel={saveLabel}
        isI9Required={isI9Required}
        buttonConfig={buttonConfig}
        isDirty={isDirty}
        isAttachDisabled={!checked.length}
        onAttach={onFileSelect && (() => onFileSelect(checked))}
        onIdentityCheck={checkIdentity}
        onClose={closePopup}
        isUploadDisabled={!isFormValid || !isDirty}
        onUpload={isUploadAllowed ? upload : undefined}
      />
    </PopupWrapper>
  );
}

/**
 * Accepts `false` because the caller passes `isShowEmployeeLookup && employee`. Reading the
 * property of `false` gives `undefined`, as a missing employee does.
 */
const readAccountId = (employee?: object | null | false) =>
  (employee as { account_id?: string | number } | undefined)?.account_id;

/**
 * Returns a new set, since React skips the update if it gets the same object back.
 */
function toggle<Id>(ticked: ReadonlySet<Id>, id: Id) {
  const changed = new Set(ticked);
  // `delete` returns whether the id was there: from 3 and 4, toggling 4 leaves 3, and toggling 4
  // again adds it back.
  if (!changed.delete(id)) changed.add(id);
  return changed;
}
