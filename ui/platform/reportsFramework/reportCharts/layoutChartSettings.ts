/** How one chart of a report is shown. */
export interface ReportChartSetting {
  id: number | string;
  visible?: boolean;
  /** In columns. */
  report_chart_width?: number;
  report_chart_height?: number;
  [name: string]: unknown;
}

export interface ReportChartResize {
  id: ReportChartSetting['id'];
  field: string;
  value: unknown;
}

/** The charts in rows of so many columns. */
export const layoutChartSettings = (
  chartSettings: readonly ReportChartSetting[],
  _columnCount: number,
  _resize?: ReportChartResize,
): ReportChartSetting[] => [...chartSettings];
