import { localize } from '@tovu/i18n';
import { UploadedFile } from '../../../../ui/platform/components/files/UploadedFile';
import { ErrorInlineAlert } from '../../../../ui/platform/components/messages/InlineAlert';
import { loadCompanyDocuments } from '../../data/documents';
import { CardPage } from '../../parts/CardPage';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import '../../parts/rows.css';
import './CompanyDocumentsPage.css';
import './texts';

/** Documents that the company has written, and from which the assistant answers questions. */
export const CompanyDocumentsPage = () => (
  <CardPage
    title={localize('site.companyDocuments.title')}
    subtitle={localize('site.companyDocuments.subtitle')}
  >
    <Loaded load={loadCompanyDocuments} skeleton={<Skeleton rows={3} />}>
      {({ documents }) => (
        <ul className="site-rows site-company-documents">
          {documents.map((document) => (
            <li key={document.id}>
              <div>
                <UploadedFile file={document} isReadOnly />
                {document.attributes?.isUnreadable && (
                  <ErrorInlineAlert>
                    {localize('site.companyDocuments.unreadable')}
                  </ErrorInlineAlert>
                )}
              </div>
            </li>
          ))}
        </ul>
      )}
    </Loaded>
  </CardPage>
);
