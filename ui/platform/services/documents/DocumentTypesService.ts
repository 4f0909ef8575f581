import { User } from '@tovu/runtime';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';

export interface DocumentTypes {
  items?: { id: number | string; display_name: string }[] | null;
  policy?: { doctype_required?: boolean } | null;
  /** The link to the page on which the document types are managed. */
  documentLinks?: { documentTypeLink?: string } | null;
}

/** Loads the company's document types, and whether each document has to have a type. */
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
