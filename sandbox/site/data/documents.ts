import { User } from '@tovu/runtime';
import type { Query } from '../../../ui/platform/core/http/requestTypes';
import type { UploadedFileRecord } from '../../../ui/platform/services/documents/uploadedFiles';
import { read } from './siteService';

interface Documents {
  documents: (UploadedFileRecord & { attributes?: { isUnreadable?: boolean } })[];
}

async function loadDocuments(query: Query) {
  const path = `/v2/companies/${User.company?.id}/ids`;
  const answer = await read<Documents>(path, { documents: [] }, query);
  // Drops empty entries, which the service may send among the documents.
  return { ...answer, documents: answer.documents.filter(Boolean) };
}

export const loadDocumentsOf = (accountId: number) => loadDocuments({ linked_id: accountId });

/** Documents that the company has written for all employees. */
export const loadCompanyDocuments = () => loadDocuments({ type: 'COMPANY_DOCUMENT' });
