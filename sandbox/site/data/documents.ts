import { User } from '@tovu/runtime';
import type { UploadedFileRecord } from '../../../ui/platform/services/documents/uploadedFiles';
import { read } from './siteService';

interface Documents {
  documents: UploadedFileRecord[];
}

export const loadDocumentsOf = (accountId: number) =>
  read<Documents>(
    `/v2/companies/${User.company?.id}/ids`,
    { documents: [{ id: null, display_name: '', _links: {} }] },
    { linked_id: accountId },
  );
