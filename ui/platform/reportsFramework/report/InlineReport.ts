/*
 * Builds a report for use inside another page by passing thirteen layers to stackReport. Compared
 * with GenericReport, it adds the frame settings and the inner page layout, takes its parameters
 * through withReportStateParams, and uses the conditional form of navigation. Usage is logged
 * under the type InlineReport.
 */
import type { Ref } from 'react';
import {
  type UnloadablePage,
  withDirtyStateWarning,
} from '../../components/wrappers/withDirtyStateWarning';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import { withReportApi } from '../owner/withReportApi';
import { withFullScreenAPI } from '../widgets/withFullScreenAPI';
import type { InlineReportProps as OpenedReport } from './layers/openedView';
import type { PageHeaderButtonLists } from './layers/pageHeaderButtons';
import {
  WithDotHcmFrameSettings,
  withBlendedUX,
  withChartAPI,
  withConditionalNavigation,
  withMobileVersion,
} from './layers/surroundings';
import { WithInnerPageLayout } from './layers/WithInnerPageLayout';
import { WithReportUsageLogging } from './layers/WithReportUsageLogging';
import { withExplore } from './layers/withExplore';
import { withReportStateParams } from './layers/withReportStateParams';
import { withResizeListener } from './layers/withResizeListener';
import type { ReportPlace } from './parts/reportParts';
import { stackReport } from './stackReport';

/**
 * Fields that OpenedReport declares are left out of the API's props, so its own types and its
 * choice of required fields apply unchanged. Without the Omit, a shared field would have to
 * satisfy both types at once. The remaining API props become optional.
 */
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
