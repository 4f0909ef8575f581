import type { Query } from '../../core/http/requestTypes';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import { DocumentUploadService } from './DocumentUploadService';
import type { DocumentUploadRequest } from './uploadedFiles';

type Id = string | number;

export interface DocumentTypeRecord {
  id?: Id;
  display_name?: string;
  /** Describes who can download documents of this type. Missing if the type doesn't restrict it. */
  can_be_downloaded_by?: string;
}

/** The metadata of a document. */
export interface DocumentRecord {
  file_name?: string;
  file_size?: number;
  /** The document's date, as YYYY-MM-DD. */
  file_date?: string | null;
  display_name?: string;
  description?: string | null;
  document_type?: DocumentTypeRecord | null;
  attributes?: {
    category?: string;
    ex_info_1?: string;
    ex_info_2?: string;
    ex_info_3?: string;
    directory?: string;
    /** Whether only some accounts may download the document. */
    has_custom_filter?: boolean;
    apply_data_retention?: boolean;
  } | null;
}

/** Without an `id`, a new document belongs to the user who adds it. */
export type DocumentPayload = Omit<DocumentUploadRequest, 'id'> & { id?: Id };

/** An element of a screen, and whether the user can see it. */
interface ScreenItem {
  id: string;
  visible?: boolean;
}

/** Requests for one or several documents. Callers show errors themselves. */
class DocumentsApiClass extends DataService {
  getDocument(companyId: Id, id: Id) {
    return this.load<DocumentRecord>(
      `/v2/companies/${encodeURIComponent(companyId)}/ids/${encodeURIComponent(id)}`,
    );
  }

  updateDocument(payload: DocumentPayload, id: Id) {
    return DocumentUploadService.updateFile(toRequest(payload), id);
  }

  uploadDocument(payload: DocumentPayload) {
    return DocumentUploadService.uploadFile(toRequest(payload));
  }

  getDocumentCategories(type = '') {
    return this.load<{ items?: (string | null)[] | null }>('/ui/lookup/document-categories', {
      type: encodeURIComponent(type),
    });
  }

  updateDocuments(body: { doc_ids: readonly Id[]; type?: string; data: object }) {
    return this.put('/ui/documents/collection', body, undefined, EXPLAINED_IN_PLACE);
  }

  getMetadata(fileType?: string) {
    const screen =
      fileType === 'TAX_DOCUMENT'
        ? 'tovu.pr.tax.ui.webservice.docupload.UiScreen_TaxDocument'
        : 'tovu.program.ui.docupload.screen.UiScreen_DocUpload';
    return this.load<{ items?: ScreenItem[] }>(`/ui/screen/${screen}`);
  }

  private load<Answer>(path: string, query?: Query) {
    return this.read<Answer>(path, query, undefined, EXPLAINED_IN_PLACE);
  }
}

const toRequest = (payload: DocumentPayload) =>
  ({ isReturnErrors: true, ...payload }) as DocumentUploadRequest;

export const DocumentsApi = new DocumentsApiClass();
