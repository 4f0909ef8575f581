import type { MetricKey } from '../../contract/tableRecords';
import {
  getMeasureCaption,
  isFilterMeasureMissing,
  isRealFilter,
} from '../../rules/exploreFilterUtils';
import { findByUniqueName } from '../../rules/exploreUtils';
import { getSliceColumns, getSliceRows } from '../../rules/pivotChartDataUtils';
import type { ChartEditState } from './ChartEditState';

/** The names of the fields and metrics whose filters are lost when the chart is saved. */
export function listLostFilters({ chart, source, dimensions, metrics }: ChartEditState) {
  const { slice } = chart;
  const nameMeasure = (measure: MetricKey) =>
    getMeasureCaption(source.fields, measure) ||
    findByUniqueName(slice.measures ?? [], measure.uniqueName)?.name ||
    measure.uniqueName;

  const lost = [...getSliceRows(slice), ...getSliceColumns(slice)].flatMap((field) => {
    const { uniqueName, filter } = field;
    if (!isRealFilter(filter)) return [];
    const measure = filter?.measure && nameMeasure(filter.measure);
    if (findByUniqueName(dimensions, uniqueName)) {
      return measure && isFilterMeasureMissing(metrics, filter?.measure) ? [measure] : [];
    }
    const known = findByUniqueName(source.fields, uniqueName);
    const name = known?.caption || (known?.name ?? field.name ?? uniqueName);
    return [measure ? `${name} (${measure})` : name];
  });
  return [...new Set(lost)];
}
