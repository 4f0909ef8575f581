import { User } from '@tovu/runtime';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';

export interface DocumentTypes {
  items?: { id: number | string; display_name: string }[] | null;
  policy?: { doctype_required?: boolean } | null;
  /** The page where the types are kept. */
  documentLinks?: { documentTypeLink?: string } | null;
}

/** What kinds of documents the company has, and whether each document needs one. */
class DocumentTypesServiceClass extends DataService {
  readonly getDocumentTypes = async () => (await this.getDocumentTypesAndPolicy()).items ?? [];

  readonly getDocumentTypesAndPolicy = () =>
    this.read<DocumentTypes>(
      `/ui/lookup/companies/${User.company?.id}/document-types`,
      undefined,
      undefined,
      EXPLAINED_IN_PLACE,
    );
}

export const DocumentTypesService = new DocumentTypesServiceClass();
