import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { GenericReport } from '../../../../ui/platform/reportsFramework/report/GenericReport';

/** A report of the library, at an address of its own. It has a head of its own, too. */
export const LibraryReport = ({ id }: { id: string }) => (
  <PageLayout isDisplayContentOnly>
    <PageLayout.Header title="" />
    <PageLayout.Content>
      <GenericReport reportId={id} />
    </PageLayout.Content>
  </PageLayout>
);
