import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { GenericReport } from '../../../../ui/platform/reportsFramework/report/GenericReport';

/** A report of the library, at an address of its own. */
export const LibraryReport = ({ id }: { id: string }) => (
  <PageLayout>
    <PageLayout.Content>
      <GenericReport reportId={id} />
    </PageLayout.Content>
  </PageLayout>
);
