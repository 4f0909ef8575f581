/** Where the service has all of a report. */
export const getReportPath = (reportKey: string) => `/ui/reports/${encodeURIComponent(reportKey)}`;

export const getViewPath = (reportKey: string, settingsId: number | string) =>
  `${getReportPath(reportKey)}/settings/${encodeURIComponent(settingsId)}`;
