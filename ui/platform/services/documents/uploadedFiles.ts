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
  /** The two lists of identity documents by which people prove that they may work. */
  LIST_A: 'ListA',
  LIST_BC: 'ListBC',
  ACCOUNT_PEER_FEEDBACK: 'ACCOUNT_PEER_FEEDBACK',
} as const;

type Id = string | number;

/** A document as the service keeps it. A link that is absent stands for what the user may not do. */
export interface UploadedFileRecord {
  id: number;
  file_size: number;
  display_name: string;
  file_name?: string;
  /** What it belongs to: a value of `UPLOADED_FILE_TYPE`, or another kind that the service knows. */
  type?: string;
  /** A day, or a moment on it. */
  file_date?: string | null;
  created_by?: { display_name?: string } | null;
  created_at?: string | null;
  /** A day: YYYY-MM-DD. */
  expires_on?: string | null;
  document_type?: { id?: number; display_name?: string } | null;
  /** Set by pages that let documents be picked, or keep them from being read. */
  checked?: boolean;
  isDownloadDisabled?: boolean;
  /** Without any, the user may only know that the document is there. */
  _links?: {
    /** An address, or a path of the service. */
    delete?: string;
    /** Where the content is read and written, read only, or written only. */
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
  /** Of what the document belongs to; one that goes along with messages belongs to nothing. */
  id?: Id;
  /** A value of `UPLOADED_FILE_TYPE`, or another kind that the service knows. */
  type: string;
  file: File;
  description?: string;
  attributes?: unknown;
  documentType?: Id;
  displayName?: string;
  fileDate?: string;
  /** Failures reject with the service's messages, and show nothing. */
  isReturnErrors?: boolean;
  /** The document is seen from an applicant's profile. */
  isApplicantView?: boolean;
  /** False when an update changes only what is said about the document. */
  isFileHasChanged?: boolean;
}

export interface UploadResult {
  success: boolean;
  meta: UploadedFileRecord;
}
