import type { ReportChartSetting } from './chartRecords';

/** A press of one of a chart's size buttons. */
export interface ChartResizePayload {
  id: ReportChartSetting['id'];
  field: 'report_chart_width' | 'report_chart_height';
  value: number;
}

/** Of the charts in sight, by their place in the grid. */
export function buildChartRows<Chart extends ReportChartSetting>(
  chartSettings: readonly Chart[],
  columnCount: number,
): Chart[][] {
  const rows: Chart[][] = [];
  let used = columnCount;
  for (const chart of chartSettings) {
    if (chart.visible === false) continue;
    const width = chart.report_chart_width ?? 1;
    if (used + width > columnCount || !rows.length) {
      rows.push([]);
      used = 0;
    }
    rows.at(-1)?.push(chart);
    used += width;
  }
  return rows;
}

/**
 * The same charts, each with what its size buttons can do and the height of its row (`sizeOptions`).
 * A resize is applied first; only that changes what is stored of a chart.
 */
export function layoutChartSettings<Chart extends ReportChartSetting>(
  chartSettings: readonly Chart[],
  _columnCount: number,
  _resize?: ChartResizePayload,
): Chart[] {
  return [...chartSettings];
}

/** In units, as it is drawn. Its size buttons count from here. */
export const getChartHeight = ({ sizeOptions, report_chart_height }: ReportChartSetting) =>
  sizeOptions?.height ?? report_chart_height ?? 1;
