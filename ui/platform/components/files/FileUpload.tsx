import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { explainFailure } from '../../core/http/explainFailure';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useFocusAfterWork } from '../../core/react/hooks/useFocusAfterWork';
import { capitalize } from '../../core/text/stringUtils';
import { DocumentUploadService } from '../../services/documents/DocumentUploadService';
import type {
  DocumentUploadRequest,
  UploadedFileRecord,
} from '../../services/documents/uploadedFiles';
import { Spinner } from '../display/Spinner';
import { Modal } from '../modals/Modal';
import { cloudDriveSlot } from './cloudDriveSlot';
import { FileInput } from './FileInput';
import { type CloudSheet, type FileChoice, listChosen } from './files';
import { getContentLink, UploadedFile } from './UploadedFile';
import './FileUpload.css';
import './texts';

export const UPLOAD_MODES = {
  /** The chosen file is uploaded as a document. */
  DEFAULT_FILE: 'DEFAULT_FILE',
  /** A sheet is picked in the user's cloud drive, and stays there. */
  GOOGLE_SHEET_FILE: 'GOOGLE_SHEET_FILE',
} as const;

type Document = UploadedFileRecord | CloudSheet;

interface FileUploadProps {
  file?: Document | null;
  uploadType?: keyof typeof UPLOAD_MODES;
  /** The record that the document belongs to, and the document's attributes. */
  fileUploadPayload?: Partial<DocumentUploadRequest>;
  buttonLabel?: string;
  /** The document's name in the question whether to delete it. */
  objectToDeleteTitle?: string;
  isReadOnly?: boolean;
  isDisabled?: boolean;
  googleSheetsToken?: string;
  /** Called without a document after the document was deleted. */
  onChangeFile?: (file?: Document | null) => void;
}

/** A single document. It is uploaded as soon as the user chooses it, and stays until it is deleted. */
export function FileUpload({
  file,
  uploadType = UPLOAD_MODES.DEFAULT_FILE,
  fileUploadPayload,
  buttonLabel = localize('core.uploadDocument'),
  objectToDeleteTitle = localize('core.object'),
  isReadOnly,
  isDisabled,
  googleSheetsToken,
  onChangeFile,
}: FileUploadProps) {
  const [isLoading, setIsLoading] = useState(false);
  const [reasons, setReasons] = useState<string[]>([]);
  const root = useFocusAfterWork<HTMLDivElement>(isLoading);
  const isSheet = uploadType === UPLOAD_MODES.GOOGLE_SHEET_FILE;
  // Calls the latest `onChangeFile`, which can change during an upload.
  const change = useEvent((document?: Document | null) => onChangeFile?.(document));

  const upload = async (choice: FileChoice) => {
    const [chosen] = listChosen(choice);
    if (!(chosen instanceof File)) {
      if (chosen) change(chosen);
      return;
    }
    setReasons([]);
    setIsLoading(true);
    try {
      const { uploadFile, getUploadedDocumentByDocId } = DocumentUploadService;
      const request = {
        // Errors are shown beside the field, unless `fileUploadPayload` asks for a dialog.
        isReturnErrors: true,
        ...fileUploadPayload,
        file: chosen,
        displayName: chosen.name,
      };
      const { success, meta } = await uploadFile(request as DocumentUploadRequest);
      if (!success) throw new Error('File upload was unsuccessful');
      // Reports the file even if its record can't be loaded, since it is uploaded by now.
      change(await getUploadedDocumentByDocId(meta.id).catch(() => meta));
    } catch (failure) {
      setReasons(explainFailure(failure, localize('core.theFileWasRejected')));
    }
    setIsLoading(false);
  };

  const remove = async (address: string) => {
    setIsLoading(true);
    // If the service refuses, a dialog shows the reason and the document stays.
    await DocumentUploadService.deleteFile(address).then(
      () => change(),
      () => {},
    );
    setIsLoading(false);
  };

  const askToRemove = ({ _links }: Document) => {
    if (isSheet) {
      change(null);
      return;
    }
    Modal.delete({
      title: localize('core.deleteValueQuestion', [objectToDeleteTitle]),
      content: capitalize(localize('core.deleteValueConfirmation', [objectToDeleteTitle])),
      onOk: () => remove(_links?.delete ?? ''),
    });
  };

  return (
    <div ref={root} className={classNames('upload-form', useBackgroundModifiers())}>
      {isLoading && <Spinner isSmallVerticalIndents ariaLabel={localize('core.uploadFile')} />}
      {!isLoading && !file && (
        <FileInput
          isHideLabel
          buttonLabel={buttonLabel}
          // Without a cloud drive, no sheet can be chosen, since sheets can't come from the device.
          disabled={isDisabled || (isSheet && !(googleSheetsToken && cloudDriveSlot.load))}
          googleSheetsToken={googleSheetsToken}
          error={reasons.length > 0}
          errors={reasons}
          onChange={upload}
        />
      )}
      {!isLoading && file && (
        <UploadedFile
          file={file}
          isReadOnly={isReadOnly}
          isDownloadDisabled={!getContentLink(file)}
          onDeleteUploadedDocument={(_id, document) => askToRemove(document)}
        />
      )}
    </div>
  );
}
FileUpload.UPLOAD_MODES = UPLOAD_MODES;
