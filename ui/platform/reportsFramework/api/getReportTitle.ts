import type { OwnedReport } from './useReport';

/** The title that the page around the report has set, or else the report's own title. */
export const getReportTitle = ({ getState, getHost }: Pick<OwnedReport, 'getState' | 'getHost'>) =>
  getHost().reportTitle || getState().reportTitle || undefined;
