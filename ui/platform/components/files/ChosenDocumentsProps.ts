import type { FileChoice } from './files';

/** A file that is about to be uploaded, with the details that the user has entered. */
export interface ChosenDocument {
  file: File;
  fileDisplayName?: string;
  fileDocumentType?: number | string;
  description?: string;
  canEmployeeView?: boolean;
}

type Property = Exclude<keyof ChosenDocument, 'file'>;

/** The name of a field, with the position of its file, such as "description_0". */
export type ChosenDocumentField = `${Property}_${number}`;

export interface DocumentType {
  id: number | string;
  display_name: string;
}

export interface ChosenDocumentsProps {
  files?: readonly ChosenDocument[];
  /** The type of files that can be chosen, such as "application/pdf". */
  fileType?: string;
  isDocDisplayNameVisible?: boolean;
  isDocTypeFieldVisible?: boolean;
  isDocumentTypeRequired?: boolean;
  documentTypes?: readonly DocumentType[];
  defaultDocumentType?: number | string;
  /** The address of the classic page where document types are managed. */
  documentTypeLink?: string;
  isShowDescription?: boolean;
  isCanEmployeeView?: boolean;
  /** Whether files can also come from the user's cloud drive. */
  isUserAuthenticatedWithGoogle?: boolean;
  deleteButtonTrackingId?: string;
  handleSingleFileChange?: (file: FileChoice, name: string | undefined, position: number) => void;
  handleRemoveUploadedFileClick?: (position: number) => void;
  handleFilePropertyChange?: (
    value: unknown,
    name: ChosenDocumentField | undefined,
    position: number,
  ) => void;
}
