import { withDirtyStateWarning } from '../../components/wrappers/withDirtyStateWarning';
import { PageTitleContext } from '../owner/ReportFailure';
import { type EmbeddedReportProps, HostedReport } from './layers/HostedReport';
import { ReportInsidePage } from './ReportInsidePage';

/** An embedded report that is a page of its own, with the buttons of its host. */
export const EmbeddedPageReport = withDirtyStateWarning()(function EmbeddedPageReport(
  props: EmbeddedReportProps,
) {
  const { reportTitle } = props;
  return (
    <PageTitleContext value={typeof reportTitle === 'string' ? reportTitle : undefined}>
      <HostedReport {...props}>{(report) => <ReportInsidePage {...report} />}</HostedReport>
    </PageTitleContext>
  );
});
