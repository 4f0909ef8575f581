import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ChartSizeOptions, ReportChartSetting } from './chartRecords';

/** A press of one of a chart's size buttons. */
export interface ChartResizePayload {
  id: ReportChartSetting['id'];
  field: 'report_chart_width' | 'report_chart_height';
  value: number;
}

type Height = Pick<ReportChartSetting, 'report_chart_height' | 'sizeOptions'>;

const getWidth = ({ report_chart_width }: ReportChartSetting) => report_chart_width || 1;
const getOwnHeight = ({ report_chart_height }: Height) => report_chart_height || 1;
const sumWidths = (row: readonly ReportChartSetting[] = []) =>
  row.reduce((sum, chart) => sum + getWidth(chart), 0);

/** In units, as it is drawn. Its size buttons count from here. */
export const getChartHeight = (chart: Height) => chart.sizeOptions?.height ?? getOwnHeight(chart);

/** The charts in sight, as they stand beside one another. */
export function buildChartRows<Chart extends ReportChartSetting>(
  chartSettings: readonly Chart[],
  columnCount: number,
) {
  const rows: Chart[][] = [];
  for (const chart of chartSettings) {
    if (chart.visible === false) continue;
    const row = rows.at(-1);
    if (row && sumWidths(row) + getWidth(chart) <= columnCount) row.push(chart);
    else rows.push([chart]);
  }
  return rows;
}

/**
 * The same charts, each with what its size buttons can do and with the height of its row (`sizeOptions`).
 * A resize is applied first: only that changes what is stored of a chart. One that stays as it was is
 * the same record.
 */
export function layoutChartSettings<Chart extends ReportChartSetting>(
  chartSettings: readonly Chart[],
  columnCount: number,
  resize?: ChartResizePayload,
): Chart[] {
  const charts = resize ? resizeChart(chartSettings, columnCount, resize) : chartSettings;
  const options = new Map<Chart, ChartSizeOptions>();
  const rows = buildChartRows(charts, columnCount);
  for (const [place, row] of rows.entries()) {
    const height = Math.max(...row.map(getOwnHeight));
    for (const chart of row) {
      options.set(chart, {
        height,
        heightShrink: height > 1 ? 1 : 0,
        ...(!canGrow(row, columnCount) && { widthGrow: 0 }),
        ...(!canShrink(rows, place, chart, columnCount) && { widthShrink: 0 }),
      });
    }
  }
  return charts.map((chart) => {
    const sizeOptions = options.get(chart) ?? {};
    return deepEqual(chart.sizeOptions, sizeOptions) ? chart : { ...chart, sizeOptions };
  });
}

/** A row has one height. */
function resizeChart<Chart extends ReportChartSetting>(
  charts: readonly Chart[],
  columnCount: number,
  { id, field, value }: ChartResizePayload,
) {
  const isPressed = (chart: Chart) => chart.id === id;
  const row = buildChartRows(charts, columnCount).find((one) => one.some(isPressed));
  const isChanged = (chart: Chart) =>
    isPressed(chart) || (field === 'report_chart_height' && row?.includes(chart));
  return charts.map((chart) =>
    isChanged(chart) && chart[field] !== value ? { ...chart, [field]: value } : chart,
  );
}

/** A chart that is alone in its row fills it already. */
const canGrow = (row: readonly ReportChartSetting[], columnCount: number) =>
  columnCount > 1 && row.length > 1;

/** One that is alone shrinks only if that can bring it together with a neighbour. */
function canShrink(
  rows: readonly ReportChartSetting[][],
  place: number,
  chart: ReportChartSetting,
  columnCount: number,
) {
  const width = getWidth(chart);
  if (width === 1 || columnCount === 1) return false;
  if (rows[place]?.length !== 1 || width >= columnCount) return true;
  const next = rows[place + 1]?.[0];
  if (next) return getWidth(next) < columnCount;
  return place > 0 && sumWidths(rows[place - 1]) < columnCount;
}
