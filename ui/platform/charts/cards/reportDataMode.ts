/** What a report shows: its rows, its charts, a pivot table, or some of them together. */
export const ReportDataMode = {
  DATA: 'DATA',
  CHARTS: 'CHARTS',
  DATA_CHARTS: 'DATA_CHARTS',
  PIVOT_CHARTS: 'PIVOT_CHARTS',
  DATA_PIVOT_CHARTS: 'DATA_PIVOT_CHARTS',
} as const;

export type ReportDataMode = (typeof ReportDataMode)[keyof typeof ReportDataMode];
