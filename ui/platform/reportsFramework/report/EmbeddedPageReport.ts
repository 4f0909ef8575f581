import type { Ref } from 'react';
import {
  type UnloadablePage,
  withDirtyStateWarning,
} from '../../components/wrappers/withDirtyStateWarning';
import { withReportApi } from '../owner/withReportApi';
import { withFullScreenAPI } from '../widgets/withFullScreenAPI';
import { stackReport } from './stackReport';
import {
  WithDotHcmFrameSettings,
  withBlendedUX,
  withChartAPI,
  withConditionalNavigation,
  withMobileVersion,
} from './surroundings';
import { WithInnerPageLayout } from './WithInnerPageLayout';
import { type EmbeddedReportProps, withEmbeddedReportProps } from './withEmbeddedReportProps';
import { withExplore } from './withExplore';
import { withReportStateParams } from './withReportStateParams';
import { withResizeListener } from './withResizeListener';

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
