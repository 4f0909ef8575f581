import { User } from '@tovu/runtime';
import type { Query } from '../../../ui/platform/core/http/requestTypes';
import type { UploadedFileRecord } from '../../../ui/platform/services/documents/uploadedFiles';
import { read } from './siteService';

interface Documents {
  documents: (UploadedFileRecord & { attributes?: { isUnreadable?: boolean } })[];
}

const loadDocuments = (query: Query) =>
  read<Documents>(`/v2/companies/${User.company?.id}/ids`, { documents: [] }, query);

export const loadDocumentsOf = (accountId: number) => loadDocuments({ linked_id: accountId });

/** What the company has written for everybody. */
export const loadCompanyDocuments = () => loadDocuments({ type: 'COMPANY_DOCUMENT' });
