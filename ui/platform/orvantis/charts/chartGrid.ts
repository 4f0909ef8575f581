import type { RawChartRow } from '../contract/chartData';
import type { MetricFormat } from '../contract/tableRecords';
import type { PrintedTable, WrittenTable } from '../contract/writtenTable';
import { MetricFormatService } from '../formats/MetricFormatService';
import type { ChartDimension, ChartModel } from '../rules/chartModel';
import { filterCompleteChartRows } from '../rules/pivotChartDataUtils';

type CellValue = RawChartRow[string];

interface ChartGridColumn {
  /** Identifies the column, as two columns can have the same caption. */
  key: string;
  caption: string;
  isNumeric?: boolean;
  write: (value: CellValue) => string;
  /** The number format in exported files. Text columns have none. */
  format?: MetricFormat;
}

/** The numbers behind a chart: a column for each dimension and metric that its type takes. */
export function buildChartGrid(model: ChartModel) {
  return { columns: listColumns(model), rows: filterCompleteChartRows(model.rawData) };
}

function listColumns(model: ChartModel): ChartGridColumn[] {
  const { rawData, chartConfig, chartMetrics, mainChartDimension, secondChartDimension } = model;
  const { meta } = rawData;
  const dimensions = [
    ...(meta.rAmount > 0 ? (['r0'] as const) : []),
    ...(meta.cAmount > 0 ? (['c0'] as const) : []),
  ].slice(0, chartConfig.maxDimensions);
  return [
    ...dimensions.map((key, i) =>
      toMemberColumn(key, meta[`${key}Name`], i ? secondChartDimension : mainChartDimension),
    ),
    ...chartMetrics.slice(0, chartConfig.maxMetrics).map(
      (metric, i): ChartGridColumn => ({
        key: `v${i}`,
        caption: meta[`v${i}Name`] ?? '',
        isNumeric: true,
        write: (value) => MetricFormatService.formatMetricValue(value, metric),
        format: metric.metricFormat,
      }),
    ),
  ];
}

const toMemberColumn = (
  key: string,
  caption = '',
  dimension?: ChartDimension,
): ChartGridColumn => ({
  key,
  caption,
  write: (value) => MetricFormatService.formatDimensionValue(value, dimension),
  format: dimension && getMemberFormat(dimension),
});

/** The format of a dimension's values in exported files, without currency or per cent sign. */
const getMemberFormat = ({ dimensionFormat }: ChartDimension): MetricFormat | undefined => {
  const { type = 'EMPTY' } = dimensionFormat;
  if (type === 'EMPTY') return undefined;
  return { ...dimensionFormat, type: type === 'TIME' ? type : 'NUMBER' };
};

/** The numbers behind a chart for exported files, in which numbers stay numbers. */
export function toWrittenTable(model: ChartModel, filename: string): WrittenTable {
  const { columns, rows } = buildChartGrid(model);
  return {
    filename,
    columns: columns.map(({ caption, format }) => ({ caption, format })),
    rows: rows.map((row) => columns.map(({ key }) => row[key] ?? null)),
  };
}

/** The numbers behind a chart as formatted text, for printing and for exported pages. */
export function toPrintedTable(model: ChartModel): PrintedTable {
  const { columns, rows } = buildChartGrid(model);
  return {
    heads: [columns.map(({ caption }) => ({ text: caption, isHead: true }))],
    lines: rows.map((row) => ({
      cells: columns.map(({ key, write, isNumeric }) => ({
        text: write(row[key]),
        ...(isNumeric && { align: 'right' }),
      })),
    })),
  };
}
