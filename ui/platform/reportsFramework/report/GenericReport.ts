import type { Ref } from 'react';
import {
  type UnloadablePage,
  withDirtyStateWarning,
} from '../../components/wrappers/withDirtyStateWarning';
import type { ReportApiProps } from '../api/ReportApiProps';
import { withReportApi } from '../owner/withReportApi';
import { withFullScreenAPI } from '../widgets/withFullScreenAPI';
import type { OpenedView } from './openedView';
import type { ReportProps } from './ReportProps';
import { stackReport } from './stackReport';
import { withBlendedUX, withChartAPI, withMobileVersion, withNavigationAPI } from './surroundings';
import { WithReportUsageLogging } from './WithReportUsageLogging';
import { withExplore } from './withExplore';
import { withReportQueryParams } from './withReportQueryParams';
import { withResizeListener } from './withResizeListener';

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
