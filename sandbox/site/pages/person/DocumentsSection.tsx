import { localize } from '@tovu/i18n';
import { NoData } from '../../../../ui/platform/components/display/NoData';
import { UploadedFile } from '../../../../ui/platform/components/files/UploadedFile';
import { loadDocumentsOf } from '../../data/documents';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import './texts';

/** Somebody's papers, which open in place. */
export const DocumentsSection = ({ accountId }: { accountId: number }) => (
  <Loaded load={() => loadDocumentsOf(accountId)} skeleton={<Skeleton rows={2} />}>
    {({ documents }) =>
      documents.length ? (
        <ul className="site-rows">
          {documents.map((document) => (
            <li key={document.id}>
              <UploadedFile file={document} isReadOnly />
            </li>
          ))}
        </ul>
      ) : (
        <NoData message={localize('site.person.noDocuments')} hasNoBorder />
      )
    }
  </Loaded>
);
