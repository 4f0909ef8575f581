import type { ReportSelector } from '../../services/reports/reportViewRecords';
import type { OwnedReport } from '../api/useReport';

/** Runs the report with other parameters. The filters of its columns stay. */
export const applySelectors = ({ getState, actions }: OwnedReport, selectors: ReportSelector[]) =>
  actions.onApplyGlobalFilters({ selectors, filters: getState().filters });
