import type { OwnedReport } from './useReport';

/** The title that the host gives its report, or else its own. */
export const getReportTitle = ({ getState, getHost }: Pick<OwnedReport, 'getState' | 'getHost'>) =>
  getHost().reportTitle || getState().reportTitle || undefined;
