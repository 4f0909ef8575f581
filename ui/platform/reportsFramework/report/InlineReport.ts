import type { Ref } from 'react';
import {
  type UnloadablePage,
  withDirtyStateWarning,
} from '../../components/wrappers/withDirtyStateWarning';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import { withReportApi } from '../owner/withReportApi';
import { withFullScreenAPI } from '../widgets/withFullScreenAPI';
import type { InlineReportProps as OpenedReport } from './openedView';
import type { PageHeaderButtonLists } from './pageHeaderButtons';
import type { ReportPlace } from './reportParts';
import { stackReport } from './stackReport';
import {
  WithDotHcmFrameSettings,
  withBlendedUX,
  withChartAPI,
  withConditionalNavigation,
  withMobileVersion,
} from './surroundings';
import { WithInnerPageLayout } from './WithInnerPageLayout';
import { WithReportUsageLogging } from './WithReportUsageLogging';
import { withExplore } from './withExplore';
import { withReportStateParams } from './withReportStateParams';
import { withResizeListener } from './withResizeListener';

export type InlineReportProps = OpenedReport &
  ReportPlace &
  Partial<Omit<ReportApiInputProps, keyof OpenedReport>> & {
    ref?: Ref<UnloadablePage>;
    isNavigationApiEnabled?: boolean;
    pageHeaderButtons?: PageHeaderButtonLists;
  };

/** A report placed inside a page. */
export const InlineReport = stackReport<InlineReportProps>(
  withDirtyStateWarning(),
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
  WithReportUsageLogging({ reportType: 'InlineReport' }),
);
