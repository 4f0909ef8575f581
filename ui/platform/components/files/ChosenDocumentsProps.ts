import type { FileChoice } from './files';

/** A file that is about to be uploaded, with what is said about it. Its owner holds these. */
export interface ChosenDocument {
  file: File;
  fileDisplayName?: string;
  fileDocumentType?: number | string;
  description?: string;
  canEmployeeView?: boolean;
}

type Property = Exclude<keyof ChosenDocument, 'file'>;

/** The name of a field: what it changes, and of which file. */
export type ChosenDocumentField = `${Property}_${number}`;

export interface DocumentType {
  id: number | string;
  display_name: string;
}

export interface ChosenDocumentsProps {
  files?: readonly ChosenDocument[];
  /** What can be chosen, such as "application/pdf". */
  fileType?: string;
  isDocDisplayNameVisible?: boolean;
  isDocTypeFieldVisible?: boolean;
  isDocumentTypeRequired?: boolean;
  documentTypes?: readonly DocumentType[];
  defaultDocumentType?: number | string;
  /** The classic page where the types are kept. */
  documentTypeLink?: string;
  isShowDescription?: boolean;
  isCanEmployeeView?: boolean;
  /** Files come from the user's cloud drive, too. */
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
