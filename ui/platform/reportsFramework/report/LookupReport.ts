import { withReportApi } from '../owner/withReportApi';
import { withMobileVersion } from './layers/surroundings';
import { WithInnerPageLayout } from './layers/WithInnerPageLayout';
import { WithOuterLayoutSettings } from './layers/WithOuterLayoutSettings';
import { withEmbeddedReportPresets } from './layers/withEmbeddedReportPresets';
import {
  type EmbeddedReportProps,
  withEmbeddedReportProps,
} from './layers/withEmbeddedReportProps';
import { withReportStateParams } from './layers/withReportStateParams';
import { withResizeListener } from './layers/withResizeListener';
import { stackReport } from './stackReport';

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
