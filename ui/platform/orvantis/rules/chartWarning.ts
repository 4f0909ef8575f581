/*
 * Finds the first reason why a chart can't be drawn and returns it as a localized text together
 * with the chart's type. The checks go from the definition to the data: fields that the report no
 * longer has, then too few metrics or dimensions, and only then the values themselves. A check
 * that finds nothing returns `undefined`, which lets the next one run.
 */
import { localize } from '@tovu/i18n';
import type { PointData, SeriesOptions } from '../../charts/ChartOptions';
import type { PivotChartType } from '../contract/chartRecords';
import type { ChartModel } from './chartModel';
import { isRealFilter } from './exploreFilterUtils';
import { findByUniqueName } from './exploreUtils';
import { getActiveMeasures } from './measureUtils';
import {
  filterCompleteChartRows,
  getChartDimensions,
  getSliceColumns,
  getSliceRows,
} from './pivotChartDataUtils';
import './texts';

/** Charts with more slices or tiles aren't drawn, as nobody could tell them apart. */
const MAX_SHARES = 1000;

export interface ChartWarning {
  type: PivotChartType;
  /** "{0}" stands for the chart type, "{1}" and "{2}" for its minimum of dimensions and metrics. */
  template: string;
}

/** The reason why a chart can't be drawn, or `null` if it can. */
export function getChartWarning(model: ChartModel): ChartWarning | null {
  const template = findMissingFields(model) ?? findLackOfFields(model) ?? findBadData(model);
  return template ? { type: model.chartType, template } : null;
}

function findMissingFields({ slice, allMetrics }: ChartModel) {
  const used = [
    ...getActiveMeasures(slice.measures),
    ...getSliceRows(slice),
    ...getSliceColumns(slice),
    ...(slice.reportFilters ?? []).filter(({ filter }) => isRealFilter(filter)),
  ];
  const missing = used.filter(({ uniqueName }) => !findByUniqueName(allMetrics, uniqueName));
  // A set names a field once even if it is used twice. If Hours is gone but was used by sum and by
  // max, one name remains and the singular text is chosen.
  const names = new Set(missing.map(({ name, uniqueName }) => name || uniqueName));
  const measureNames = [...names].join(', ');
  if (names.size === 0) return undefined;
  return names.size === 1
    ? localize('charts.chartWarningMessageNotRequiredMeasure', { measureName: measureNames })
    : localize('charts.chartWarningMessageNotRequiredMeasures', { measureNames });
}

function findLackOfFields({ slice, chartConfig }: ChartModel) {
  const { minMetrics, minDimensions, notEnoughMeasuresWarningTemplate } = chartConfig;
  // Dimensions are counted as the chart would show them, at most one from the rows and one from
  // the columns. Three row fields without a column field count as 1, which is too few if the
  // minimum is 2.
  const hasEnough =
    getActiveMeasures(slice.measures).length >= minMetrics &&
    getChartDimensions(slice).length >= minDimensions;
  return hasEnough
    ? undefined
    : localize(notEnoughMeasuresWarningTemplate ?? 'charts.chartWarningMessage');
}

function findBadData(model: ChartModel) {
  const [series] = model.data?.series ?? [];
  if (!hasEnoughValues(model) || (series && isAllZero(series))) {
    return localize('charts.chartWarningMessageNotEnoughData');
  }
  const isOfShares = model.chartType === 'pie' || model.chartType === 'treemap';
  // Exactly 1000 points still pass, 1001 don't. Only the first series is counted.
  return isOfShares && (series?.data?.length ?? 0) > MAX_SHARES
    ? localize('charts.chartWarningMessageTooManyValues')
    : undefined;
}

/** Dots need a number on each axis. For other charts, a single metric with any number is enough. */
function hasEnoughValues({ chartType, chartConfig, rawData }: ChartModel) {
  const rows = filterCompleteChartRows(rawData);
  const count = chartType === 'treemap' ? 1 : chartConfig.maxMetrics;
  const columns = Array.from({ length: count }, (_, index) => `v${index}`);
  if (chartType === 'bubble' || chartType === 'scatter') {
    // The numbers may come from different rows. Numeric text such as "12" counts here because it
    // is converted, unlike in the check for other charts below.
    return columns.every((key) =>
      rows.some((row) => row[key] !== undefined && Number.isFinite(Number(row[key]))),
    );
  }
  return columns.some((key) => rows.some((row) => Number.isFinite(row[key])));
}

/**
 * An empty list counts as all zero, so a series without points also leads to the warning about too
 * little data.
 */
const isAllZero = ({ data = [] }: SeriesOptions) => data.every((point) => getValue(point) === 0);

const getValue = (point: PointData) =>
  typeof point === 'object' && point !== null && 'value' in point ? point.value : undefined;
