import { CompanyInfoService } from './CompanyInfoService';
import { type DocumentPayload, DocumentsApi } from './DocumentsApi';

type Id = string | number;

/** Loads what a form about documents needs, and saves the form. */
export const DocumentsService = {
  async getDocument(companyId: Id, id: Id, type?: string) {
    const [document, rest] = await Promise.all([
      DocumentsApi.getDocument(companyId, id),
      DocumentsService.getCategories(type),
    ]);
    return { ...document, ...rest };
  },

  async getCategories(type?: string) {
    const [{ items }, policy] = await Promise.all([
      DocumentsApi.getDocumentCategories(type),
      CompanyInfoService.getPolicy(),
    ]);
    return { categories: items ?? [], policy };
  },

  /** `data` describes a single document, or contains the changes for all documents. */
  updateDocument(
    isSingleEdit: boolean,
    type: string | undefined,
    ids: readonly Id[],
    data: object,
    isFileHasChanged: boolean,
  ): Promise<unknown> {
    const [id] = ids;
    if (!isSingleEdit || id === undefined) {
      return DocumentsApi.updateDocuments({ doc_ids: ids, type, data });
    }
    return DocumentsApi.updateDocument({ ...(data as DocumentPayload), isFileHasChanged }, id);
  },
};
