import type { Ref } from 'react';
import {
  type UnloadablePage,
  withDirtyStateWarning,
} from '../../components/wrappers/withDirtyStateWarning';
import { withReportApi } from '../owner/withReportApi';
import { withFullScreenAPI } from '../widgets/withFullScreenAPI';
import {
  WithDotHcmFrameSettings,
  withBlendedUX,
  withChartAPI,
  withConditionalNavigation,
  withMobileVersion,
} from './layers/surroundings';
import { WithInnerPageLayout } from './layers/WithInnerPageLayout';
import {
  type EmbeddedReportProps,
  withEmbeddedReportProps,
} from './layers/withEmbeddedReportProps';
import { withExplore } from './layers/withExplore';
import { withReportStateParams } from './layers/withReportStateParams';
import { withResizeListener } from './layers/withResizeListener';
import { stackReport } from './stackReport';

/** An embedded report that is a page of its own, with the buttons of its host. */
export const EmbeddedPageReport = stackReport<EmbeddedReportProps & { ref?: Ref<UnloadablePage> }>(
  withDirtyStateWarning(),
  withEmbeddedReportProps,
  WithDotHcmFrameSettings,
  withMobileVersion,
  withReportStateParams(),
  withExplore,
  withFullScreenAPI,
  withChartAPI,
  withConditionalNavigation,
  withBlendedUX,
  withReportApi(),
  withResizeListener(),
  WithInnerPageLayout,
);
