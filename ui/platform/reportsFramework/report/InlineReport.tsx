/*
 * Wraps ReportInsidePage in the warning about unsaved changes and sets the usage type last, so
 * props can't replace it.
 */
import { withDirtyStateWarning } from '../../components/wrappers/withDirtyStateWarning';
import { ReportInsidePage, type ReportInsidePageProps } from './ReportInsidePage';

/** A report placed inside a page. */
export const InlineReport = withDirtyStateWarning()(function InlineReport(
  props: ReportInsidePageProps,
) {
  return <ReportInsidePage {...props} usageType="InlineReport" />;
});
