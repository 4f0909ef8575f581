import { withDirtyStateWarning } from '../../components/wrappers/withDirtyStateWarning';
import { type EmbeddedReportProps, HostedReport } from './layers/HostedReport';
import { ReportInsidePage } from './ReportInsidePage';

/** An embedded report that is a page of its own, with the buttons of its host. */
export const EmbeddedPageReport = withDirtyStateWarning()(function EmbeddedPageReport(
  props: EmbeddedReportProps,
) {
  return <HostedReport {...props}>{(report) => <ReportInsidePage {...report} />}</HostedReport>;
});
