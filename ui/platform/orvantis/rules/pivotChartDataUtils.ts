import type { ChartDataRequest, RawChartData, RawChartRow } from '../contract/chartData';
import type { ChartDisplaySettings, PivotChartType } from '../contract/chartRecords';
import { getYearOfMonth } from '../contract/fieldMapping';
import { MEASURES_FIELD, type PivotSlice, type PivotSliceField } from '../contract/tableRecords';
import { PIVOT_CHART_TYPE_CONFIG } from './chartTypes';
import { findByUniqueName } from './exploreUtils';
import { getActiveMeasures } from './measureUtils';

export const isNotMeasuresField = ({ uniqueName }: { uniqueName: string }) =>
  uniqueName !== MEASURES_FIELD;

export const getSliceRows = (slice?: PivotSlice) => slice?.rows?.filter(isNotMeasuresField) ?? [];

export const getSliceColumns = (slice?: PivotSlice) =>
  slice?.columns?.filter(isNotMeasuresField) ?? [];

/** What a chart shows on its axes: the first field of the rows, then the first of the columns. */
export const getChartDimensions = (slice: PivotSlice, maxDimensions = 2) =>
  [...getSliceRows(slice).slice(0, 1), ...getSliceColumns(slice).slice(0, 1)].slice(
    0,
    maxDimensions,
  );

/** The field that stands beside a chart's months, so that the same months of two years stay apart. */
export function findYearBeside({ rows = [], columns = [] }: PivotSlice, month: PivotSliceField) {
  const axis = [rows, columns].find((fields) => findByUniqueName(fields, month.uniqueName));
  return findByUniqueName(axis ?? [], getYearOfMonth(month));
}

interface ChartToAskFor {
  chartTypeName: PivotChartType;
  slice?: PivotSlice;
  displayOptions?: Pick<ChartDisplaySettings, 'reversedColoring'>;
}

/** Describes the data that a chart needs. The table calculates them from the report's rows. */
export function buildGetDataOptions({
  chartTypeName,
  slice,
  displayOptions,
}: ChartToAskFor): ChartDataRequest {
  const { type, maxDimensions, prepareChart, adjustGetDataOptions } =
    PIVOT_CHART_TYPE_CONFIG[chartTypeName];
  const request: ChartDataRequest = {
    type,
    maxDimensions,
    slice: slice && { ...slice, measures: getActiveMeasures(slice.measures) },
    prepareDataFunction: prepareChart?.(displayOptions?.reversedColoring),
  };
  return adjustGetDataOptions?.(request) ?? request;
}

/** The rows of a chart's data that have a value for each field and metric. Other rows are totals. */
export function filterCompleteChartRows({ data, meta }: RawChartData): RawChartRow[] {
  const keys = [
    ...(meta.rAmount > 0 ? ['r0', 'r0_full'] : []),
    ...(meta.cAmount > 0 ? ['c0', 'c0_full'] : []),
    ...Array.from({ length: meta.vAmount }, (_, index) => `v${index}`),
  ];
  return data.filter(
    (row) => Object.keys(row).length === keys.length && keys.every((key) => key in row),
  );
}
