import type { ReportSelector } from '../../services/reports/reportViewRecords';
import type { OwnedReport } from '../api/useReport';

/** Runs the report with other selectors, such as another period. The column filters stay. */
export const applySelectors = ({ getState, actions }: OwnedReport, selectors: ReportSelector[]) =>
  actions.onApplyGlobalFilters({ selectors, filters: getState().filters });
