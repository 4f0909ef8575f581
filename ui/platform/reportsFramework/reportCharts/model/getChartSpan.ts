import type { ReportChartSetting } from './chartRecords';

/** The columns that a laid out chart takes. Alone in its row, it fills it. */
export const getChartSpan = (
  { report_chart_width: width = 1, sizeOptions }: ReportChartSetting,
  columnCount: number,
) => (sizeOptions?.widthGrow === 0 ? '1 / -1' : `span ${Math.min(width, columnCount)}`);
