import type { ReactNode } from 'react';
import type { UploadedFilesContentProps } from '../../../../components/files/UploadedFilesContent';
import type { DocumentTypes } from '../../../../services/documents/DocumentTypesService';
import type {
  DocumentUploadRequest,
  UploadedDocuments,
  UploadedFileRecord,
} from '../../../../services/documents/uploadedFiles';

type Id = string | number;

/** What is uploaded, with whether the employee may see it, which only some services ask. */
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
  /** What the documents belong to, and its kind. */
  objectId?: Id;
  objectType: string;
  title?: ReactNode;
  getDocuments?: (objectId: Id, objectType: string) => Promise<UploadedDocuments>;
  getDocumentTypes?: () => Promise<DocumentTypes>;
  onFileUpload?: (request: SupportingDocumentRequest) => Promise<unknown>;
  deleteDocument?: (id: UploadedFileRecord['id'], document: UploadedFileRecord) => Promise<unknown>;
  isAllowUpload?: boolean;
  saveLabel?: string;
  /** How many files go at once, and what is said of that. */
  maxNumFilesAllowed?: number;
  customMaxNumFilesAllowedMessage?: ReactNode;
  /** The only ones that are taken: in lower case, without a dot. */
  customAcceptedExtensions?: readonly string[];
  /** Lets documents be ticked, and gets them. */
  onFileSelect?: (documents: UploadedFileRecord[]) => void;
  attachButtonLabel?: string;
  /** Gets how many documents there are after a change. */
  updateCounter?: (count: number) => void;
  onAfterUploadComplete?: () => void;
  onSuccessUpdateDocument?: () => void;
  /** A step in which identity documents of a list are shown; it goes on only with enough of them. */
  isI9Required?: boolean;
  listType?: string;
  onNext?: () => void;
  /** One more button, for when nothing waits to be uploaded. */
  buttonConfig?: { label: string; handler: () => void; disabled?: boolean };
  /** Called before the documents of a superannuation form are closed. */
  interactFrame?: () => void;
  /** A report that shows how many documents there are. */
  reportContext?: { refreshReport(): unknown };
}
