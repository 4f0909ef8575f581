import type { ReactNode } from 'react';
import type { UploadedFilesContentProps } from '../../../../components/files/UploadedFilesContent';
import type { DocumentTypes } from '../../../../services/documents/DocumentTypesService';
import type {
  DocumentUploadRequest,
  UploadedDocuments,
  UploadedFileRecord,
} from '../../../../services/documents/uploadedFiles';

type Id = string | number;

export interface SupportingDocumentRequest extends DocumentUploadRequest {
  canEmployeeView?: boolean;
}

export interface SupportingDocumentsPopupProps
  extends Pick<
    UploadedFilesContentProps,
    | 'infoMessage'
    | 'warningMessage'
    | 'fileType'
    | 'customUploadButtonLabel'
    | 'isDocDisplayNameVisible'
    | 'defaultDocumentType'
    | 'isReadOnly'
    | 'isDocumentTypeDisplayed'
    | 'isDocTypeFieldVisible'
    | 'isShowEmployeeLookup'
    | 'isShowDescription'
    | 'isCanEmployeeView'
    | 'canLastDocumentBeDeleted'
    | 'isPreviewVisible'
    | 'isCanEditDocument'
  > {
  /** The id and the type of the record that the documents belong to. */
  objectId?: Id;
  objectType: string;
  title?: ReactNode;
  getDocuments?: (objectId: Id, objectType: string) => Promise<UploadedDocuments>;
  getDocumentTypes?: () => Promise<DocumentTypes>;
  onFileUpload?: (request: SupportingDocumentRequest) => Promise<unknown>;
  deleteDocument?: (id: UploadedFileRecord['id'], document: UploadedFileRecord) => Promise<unknown>;
  isAllowUpload?: boolean;
  saveLabel?: string;
  /** How many files can be uploaded at once. */
  maxNumFilesAllowed?: number;
  customMaxNumFilesAllowedMessage?: ReactNode;
  /** The only accepted extensions, in lower case and without a dot. */
  customAcceptedExtensions?: readonly string[];
  /** Makes documents selectable. Called with the selected ones when the user attaches them. */
  onFileSelect?: (documents: UploadedFileRecord[]) => void;
  attachButtonLabel?: string;
  /** Called with the number of documents after each change. */
  updateCounter?: (count: number) => void;
  onAfterUploadComplete?: () => void;
  onSuccessUpdateDocument?: () => void;
  /** Whether the user must provide identity documents. `onNext` is called only if there are enough of them. */
  isI9Required?: boolean;
  listType?: string;
  onNext?: () => void;
  /** An additional button in the popup's footer, which is disabled while there are files to upload. */
  buttonConfig?: { label: string; handler: () => void; disabled?: boolean };
  /**
   * Only for documents of a superannuation (pension) form: notifies the page that opened the popup before the
   * popup closes.
   */
  interactFrame?: () => void;
  /** A report that counts the documents. The report is refreshed when the popup closes. */
  reportContext?: { refreshReport(): unknown };
}
