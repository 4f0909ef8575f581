import { useReport } from '../../api/useReport';
import type { ReportFilters } from './buildPillsConfig';

/** The selectors, column filters and custom filter of the report around this component. */
export const useReportFilters = () =>
  useReport<ReportFilters>(({ selectors, filters, custom_filter }) => ({
    selectors,
    filters,
    custom_filter,
  }));
