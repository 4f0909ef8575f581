import { withReportApi } from '../owner/withReportApi';
import { stackReport } from './stackReport';
import { withMobileVersion } from './surroundings';
import { WithInnerPageLayout } from './WithInnerPageLayout';
import { WithOuterLayoutSettings } from './WithOuterLayoutSettings';
import { withEmbeddedReportPresets } from './withEmbeddedReportPresets';
import { type EmbeddedReportProps, withEmbeddedReportProps } from './withEmbeddedReportProps';
import { withReportStateParams } from './withReportStateParams';
import { withResizeListener } from './withResizeListener';

/** A report to choose from. The page around it knows nothing of it. */
export const LookupReport = stackReport<EmbeddedReportProps>(
  withEmbeddedReportProps,
  withEmbeddedReportPresets,
  withMobileVersion,
  withReportStateParams({ isAwareOfRouter: false }),
  withReportApi(),
  WithOuterLayoutSettings,
  withResizeListener(),
  WithInnerPageLayout,
);
