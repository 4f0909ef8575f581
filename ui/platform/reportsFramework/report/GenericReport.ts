/*
 * Builds a report page by passing eleven layers to stackReport, from the warning about unsaved
 * changes to usage logging under the type GenericReport. The layer for query parameters is used
 * here, where InlineReport takes withReportStateParams. Entries written with parentheses are
 * factories that return a layer, whereas the others are layers already, so adding or dropping a
 * pair of parentheses changes what is stacked.
 */
import type { Ref } from 'react';
import {
  type UnloadablePage,
  withDirtyStateWarning,
} from '../../components/wrappers/withDirtyStateWarning';
import type { ReportApiProps } from '../api/ReportApiProps';
import { withReportApi } from '../owner/withReportApi';
import { withFullScreenAPI } from '../widgets/withFullScreenAPI';
import type { OpenedView } from './layers/openedView';
import {
  withBlendedUX,
  withChartAPI,
  withMobileVersion,
  withNavigationAPI,
} from './layers/surroundings';
import { WithReportUsageLogging } from './layers/WithReportUsageLogging';
import { withExplore } from './layers/withExplore';
import { withReportQueryParams } from './layers/withReportQueryParams';
import { withResizeListener } from './layers/withResizeListener';
import type { ReportProps } from './ReportProps';
import { stackReport } from './stackReport';

/**
 * The fields are picked from the types that the layers use, so a change to one of those types
 * carries over to callers of this component.
 */
export interface GenericReportProps
  extends Pick<OpenedView, 'reportId' | 'reportURI' | 'subId'>,
    Pick<ReportApiProps, 'boundComponents' | 'onExposeBoundComponents'>,
    Pick<ReportProps, 'aboveRows'> {
  ref?: Ref<UnloadablePage>;
}

/** A report with a page of its own. The address names it, and its view. */
export const GenericReport = stackReport<GenericReportProps>(
  withDirtyStateWarning(),
  withMobileVersion,
  withReportQueryParams,
  withExplore,
  withFullScreenAPI,
  withChartAPI,
  withNavigationAPI,
  withBlendedUX,
  withReportApi(),
  withResizeListener(),
  WithReportUsageLogging({ reportType: 'GenericReport' }),
);
