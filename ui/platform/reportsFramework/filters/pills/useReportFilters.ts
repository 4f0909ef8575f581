import { useReport } from '../../api/useReport';
import type { ReportFilters } from './buildPillsConfig';

/** What filters the report around this component. */
export const useReportFilters = () =>
  useReport<ReportFilters>(({ selectors, filters, custom_filter }) => ({
    selectors,
    filters,
    custom_filter,
  }));
