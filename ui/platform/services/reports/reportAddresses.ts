/** The path below which the service provides everything about a report. */
export const getReportPath = (reportKey: string) => `/ui/reports/${encodeURIComponent(reportKey)}`;

export const getViewPath = (reportKey: string, settingsId: number | string) =>
  `${getReportPath(reportKey)}/settings/${encodeURIComponent(settingsId)}`;
