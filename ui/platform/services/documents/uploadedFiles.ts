/** What documents can belong to. */
export const UPLOADED_FILE_TYPE = {
  EMPLOYEE_CONTRACT: 'EMPLOYEE_CONTRACT',
  HR_CHECK_LIST_ITEM: 'HR_CHECK_LIST_ITEM',
  HR_ACCOUNT_CHECK_LIST: 'HR_ACCOUNT_CHECK_LIST',
  ACCOUNT_DIRECT_DEPOSIT: 'ACCOUNT_DIRECT_DEPOSIT',
  HR_ACTION_REQUEST_DOC_UPLOAD: 'HR_ACTION_REQUEST_DOC_UPLOAD',
  CUSTOM_FORM: 'CUSTOM_FORM',
  GENERAL: 'GENERAL',
  PERFORMANCE_REVIEW: 'PERFORMANCE_REVIEW',
  ACCOUNT_DEDUCTION: 'ACCOUNT_DEDUCTION',
  EMPLOYEE_GOAL: 'EMPLOYEE_GOAL',
  /** Documents that prove identity and the right to work. Those in `LIST_BC` prove only one of both. */
  LIST_A: 'ListA',
  LIST_BC: 'ListBC',
  ACCOUNT_PEER_FEEDBACK: 'ACCOUNT_PEER_FEEDBACK',
} as const;

type Id = string | number;

/** A document as the service stores it. If a link is missing, the user may not perform its action. */
export interface UploadedFileRecord {
  id: number;
  file_size: number;
  display_name: string;
  file_name?: string;
  /** What the document belongs to: a value of `UPLOADED_FILE_TYPE`, or another type of the service. */
  type?: string;
  /** The document's date, with or without a time. */
  file_date?: string | null;
  created_by?: { display_name?: string } | null;
  created_at?: string | null;
  /** The day on which the document expires, as YYYY-MM-DD. */
  expires_on?: string | null;
  document_type?: { id?: number; display_name?: string } | null;
  /** Whether the document is selected. Pages set this property and `isDownloadDisabled`. */
  checked?: boolean;
  isDownloadDisabled?: boolean;
  /** Without any link, the user may only see that the document exists. */
  _links?: {
    /** The address for deleting the document, or its path on the service. */
    delete?: string;
    /** The link for reading and writing the content; `content_r` only reads, `content_w` only writes. */
    content_rw?: string;
    content_r?: string;
    content_w?: string;
  };
}

export interface UploadedDocuments {
  documents: UploadedFileRecord[];
  canCreate?: boolean;
}

export interface DocumentUploadRequest {
  /** The id of what the document belongs to. Attachments of messages belong to nothing. */
  id?: Id;
  /** What the document belongs to: a value of `UPLOADED_FILE_TYPE`, or another type of the service. */
  type: string;
  file: File;
  description?: string;
  attributes?: unknown;
  documentType?: Id;
  displayName?: string;
  fileDate?: string;
  /** Whether errors reject with the service's messages, and open no dialog. */
  isReturnErrors?: boolean;
  /** Whether the document is shown in an applicant's profile. */
  isApplicantView?: boolean;
  /** False if an update changes only the document's metadata. */
  isFileHasChanged?: boolean;
}

export interface UploadResult {
  success: boolean;
  meta: UploadedFileRecord;
}
