/*
 * Runs the popup in which a document is uploaded, edited, or edited together with others. It loads
 * the record or the categories, has `EditDocumentFormBuilder` make the form, and keeps the form's
 * state in `useFluentForm`. Saving and uploading both pass through `send`, which validates, sends,
 * and closes the popup only on success, so a failure leaves the user's input in place. Closing in
 * any other way goes through `useClosing`, which asks about unsaved changes first.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { FailureNotice } from '../../../../../components/messages/FailureNotice';
import { ViewPopupService } from '../../../../../components/popups/ViewPopupService';
import { explainFailure } from '../../../../../core/http/explainFailure';
import { useAsync, useEvent } from '../../../../../core/react/hooks/commonHooks';
import { useFocusAfterWork } from '../../../../../core/react/hooks/useFocusAfterWork';
import { LeaveGuard } from '../../../../../core/unsavedChanges/LeaveGuard';
import { FluentFormPopup } from '../../../../../fluentForms/popup/FluentFormPopup';
import { useFluentForm } from '../../../../../fluentForms/saving/useFluentForm';
import { FormModel } from '../../../../../forms/FormModel';
import type { FluentFormChangeDiff, FormNode } from '../../../../../forms/pageModel';
import {
  type DocumentPayload,
  DocumentsApi,
  type DocumentTypeRecord,
} from '../../../../../services/documents/DocumentsApi';
import { DocumentsService } from '../../../../../services/documents/DocumentsService';
import {
  EditDocumentFormBuilder,
  type EditDocumentMetadata,
  nameAccounts,
} from './EditDocumentFormBuilder';
import { EditDocumentToolbar } from './EditDocumentToolbar';
import { EDIT_DOCUMENT_FIELDS } from './editDocumentFields';
import './texts';

/** The popup must be opened under this id, with which it closes itself. */
export const EDIT_DOCUMENT_POPUP = 'EDIT_DOCUMENT_POPUP';

interface EditDocumentPopupProps {
  /** By default, the title says whether the popup uploads a document or edits some. */
  title?: string;
  fileType?: string;
  /** The documents to edit. Without ids, the popup uploads a new document. */
  documentIds?: readonly (string | number)[];
  /** The initial type of a new document. */
  documentType?: DocumentTypeRecord;
  /** Whether the popup edits the fields that several documents share. */
  isMassEdit?: boolean;
  /**
   * Called after a successful request, even if the popup has gone in the meantime.
   */
  onSuccessSave?: () => void;
  onPopupClose?: () => void;
  /**
   * Gives the holder of the ref a way to close that asks about unsaved changes first.
   */
  ref?: Ref<{ componentClose(): Promise<void>; reportsChanges: boolean }>;
}

/**
 * One shared array, so the default for `documentIds` is the same value at each render.
 */
const NO_IDS: readonly never[] = [];

/** Edits the details and the file of a document, or the details that several documents share. */
export function EditDocumentPopupContainer({
  title,
  fileType,
  documentIds = NO_IDS,
  documentType,
  isMassEdit = documentIds.length > 1,
  onSuccessSave,
  onPopupClose,
  ref,
}: EditDocumentPopupProps) {
  // No ids mean a new document, one id a single edit, and two or more a shared edit unless
  // `isMassEdit` says otherwise. With `isMassEdit` set, even one id gets the shared form.
  const isAddMode = documentIds.length === 0;
  const isSingleEdit = !isMassEdit && documentIds.length === 1;
  // Read once, so a retry asks for the same company as the first attempt.
  const [companyId] = useState(() => User.company?.id ?? '');
  const [isSaving, setIsSaving] = useState(false);
  // A ref, because nothing on screen depends on it. Once a file has been chosen it stays true, so
  // a second attempt after a refusal still sends the file.
  const isFileHasChanged = useRef(false);
  const close = () => ViewPopupService.close(EDIT_DOCUMENT_POPUP);
  const form = useFluentForm({ isCheckDirtyState: true, close });

  const load = useEvent(async () => {
    // `loadMetadata` turns its own failures into an empty answer, so an error shown by the popup
    // comes from the steps after it.
    const metadata = await loadMetadata(fileType);
    const { policy, ...stored } = await (isSingleEdit
      ? DocumentsService.getDocument(companyId, documentIds[0] ?? '', fileType)
      : DocumentsService.getCategories(fileType));
    // `documentType` is a starting value for a new document only; a stored document keeps its own
    // type.
    const data = isAddMode ? { ...stored, document_type: documentType } : stored;
    const count = documentIds.length;
    form.initFluentFormModel(
      EditDocumentFormBuilder.buildForm(data, isMassEdit, isSingleEdit, count, policy, metadata),
    );
  });
  const { isLoading, error, refresh } = useAsync(load);
  const isAtWork = isLoading || isSaving;
  const body = useFocusAfterWork<HTMLDivElement>(isAtWork);

  const { hasClosed, ask } = useClosing(onPopupClose);
  useImperativeHandle(ref, () => ({ componentClose: ask, reportsChanges: true }), [ask]);

  // Shared by saving and uploading. The order matters: an invalid form sends nothing, and a failed
  // request returns before the popup could close or `onSuccessSave` could run.
  const send = async (request: (data: DocumentPayload) => Promise<unknown>) => {
    if (!form.validate()) {
      // Scrolls to the form's validation messages, which stand at the top.
      body.current?.scrollTo({ top: 0 });
      return;
    }
    setIsSaving(true);
    try {
      // `type` stands after the form's data, so `fileType` wins over a value of that name in the
      // form.
      await request({ ...form.getFormData(), type: fileType } as DocumentPayload);
    } catch (failure) {
      form.handleRawErrorResponse(failure);
      return;
    } finally {
      // Runs after the `return` in `catch` as well, so the buttons work again after a failure.
      setIsSaving(false);
    }
    // The popup may have disappeared while the request was running, and then there is nothing left
    // to close. The input has just been stored, so no question about unsaved changes is due.
    if (!hasClosed()) form.closeSkipDirtyCheck();
    onSuccessSave?.();
  };
  const save = () =>
    send((data) => {
      const isNewFile = isFileHasChanged.current;
      return DocumentsService.updateDocument(isSingleEdit, fileType, documentIds, data, isNewFile);
    });

  // Receives the changed tree and the names of the changed fields. A new type also changes the
  // field for the accounts, so the tree is adjusted before it is stored.
  const change = (tree: FormNode, { modifiedFields }: FluentFormChangeDiff) => {
    if (modifiedFields?.includes(EDIT_DOCUMENT_FIELDS.FILE)) isFileHasChanged.current = true;
    form.changeFluentFormModel(
      modifiedFields?.includes(EDIT_DOCUMENT_FIELDS.DOCUMENT_TYPE) ? followType(tree) : tree,
    );
  };
  // The form's model exists only after a successful load. Until then the toolbar gets no handler,
  // which keeps its main button disabled.
  const isReady = Boolean(form.fluentFormModel);
  return (
    <FluentFormPopup
      title={title ?? getTitle(isMassEdit, isSingleEdit)}
      isLoading={isAtWork}
      onClose={close}
      popupBodyRef={body}
      fluentFormModel={form.fluentFormModel}
      onChangeFluentFormModel={change}
      notice={
        error !== undefined && !isLoading ? (
          <FailureNotice
            title={localize('core.documentNotLoaded')}
            onTryAgain={() => void refresh().catch(() => {})}
          >
            {explainFailure(error).join(' ')}
          </FailureNotice>
        ) : undefined
      }
      renderToolbar={() => (
        <EditDocumentToolbar
          isAddMode={isAddMode}
          isLoading={isAtWork}
          onClose={close}
          onSave={isReady ? save : undefined}
          onUpload={isReady ? () => send((data) => DocumentsApi.uploadDocument(data)) : undefined}
        />
      )}
    />
  );
}
EditDocumentPopupContainer.POPUP_ID = EDIT_DOCUMENT_POPUP;

/** Updates the field that shows who can download the document, since this depends on the type. */
function followType(tree: FormNode) {
  // Works on the tree just changed, not on the stored model, which doesn't have the new type yet.
  // If the type was cleared, the label falls back to all accounts.
  const form = new FormModel(tree);
  const [type] = form.getFieldValues([EDIT_DOCUMENT_FIELDS.DOCUMENT_TYPE]);
  return form
    .updateField(EDIT_DOCUMENT_FIELDS.CAN_BE_DOWNLOADED_BY_ACCOUNTS, (field) =>
      field.setValue(nameAccounts(type as DocumentTypeRecord | undefined)),
    )
    .toPlainObject();
}

const getTitle = (isMassEdit: boolean, isSingleEdit: boolean) => {
  if (isMassEdit) return localize('core.changeSelectedDocumentUploads');
  return isSingleEdit ? localize('core.documentInformation') : localize('core.uploadFile');
};

/** Loads which parts of the form the user may see. If this fails, the form leaves them out. */
async function loadMetadata(fileType?: string): Promise<EditDocumentMetadata> {
  try {
    // An entry missing from `items` gives `undefined`, which the form treats like a part that is
    // hidden.
    const { items = [] } = await DocumentsApi.getMetadata(fileType);
    const isVisible = (name: string) => items.find(({ id }) => id === name)?.visible;
    return {
      dataRetentionEnabled: isVisible('data_retention_enabled'),
      canNavigateTypes: isVisible('view_document_type'),
    };
  } catch (error) {
    // Logged and not passed on: these answers concern optional parts, and the document can be
    // edited without them.
    console.error(error);
    return {};
  }
}

/** Asks about unsaved changes before the popup closes, and calls `onPopupClose` afterwards. */
function useClosing(onPopupClose?: () => void) {
  // One object for the popup's whole life, changed without a render. `isAgreed` tells a closing
  // that went through the question from a removal for some other reason.
  const state = useRef({ isAgreed: false, hasClosed: false }).current;
  const notify = useEvent(() => onPopupClose?.());
  useEffect(() => {
    // React's strict mode runs the effect, its cleanup and the effect again in development.
    // Without this reset the popup would count as closed from the start.
    state.hasClosed = false;
    return () => {
      state.hasClosed = true;
      // Runs in the cleanup, so the caller hears of the closing when the popup is really being
      // removed, and not if the user decided to stay.
      if (state.isAgreed) notify();
    };
  }, [state, notify]);
  const ask = useEvent(() =>
    LeaveGuard.leavePopup({
      onLeavePage: () => {
        state.isAgreed = true;
      },
    }),
  );
  return { ask, hasClosed: () => state.hasClosed };
}
