/*
 * Renders an embedded report through HostedReport, which hands the props it has prepared to
 * ReportInsidePage. Around both, FailureFrameContext carries a function that can put a notice into
 * a page layout under the report's title.
 */
import type { ReactNode } from 'react';
import { PageLayout } from '../../components/pageLayout/PageLayout';
import { withDirtyStateWarning } from '../../components/wrappers/withDirtyStateWarning';
import { FailureFrameContext } from '../owner/ReportFailure';
import { type EmbeddedReportProps, HostedReport } from './layers/HostedReport';
import { ReportInsidePage } from './ReportInsidePage';

/** An embedded report that fills a page of its own, with the buttons that the page adds. */
export const EmbeddedPageReport = withDirtyStateWarning()(function EmbeddedPageReport(
  props: EmbeddedReportProps,
) {
  const { reportTitle } = props;
  // The title may also be empty or something other than a string. The notice is then returned
  // bare, without a layout or header.
  const addLayout = (notice: ReactNode) =>
    reportTitle && typeof reportTitle === 'string' ? (
      <PageLayout>
        <PageLayout.Header title={reportTitle} />
        <PageLayout.Content>{notice}</PageLayout.Content>
      </PageLayout>
    ) : (
      notice
    );
  return (
    <FailureFrameContext value={addLayout}>
      <HostedReport {...props}>{(report) => <ReportInsidePage {...report} />}</HostedReport>
    </FailureFrameContext>
  );
});
