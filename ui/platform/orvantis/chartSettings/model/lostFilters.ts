/*
 * Finds the stored filters that saving the edited chart would drop, and names them for the user.
 * It goes through the fields of the stored slice and compares them with the edited dimensions and
 * metrics.
 */
import type { MetricKey } from '../../contract/tableRecords';
import {
  getMeasureCaption,
  isFilterMeasureMissing,
  isRealFilter,
} from '../../rules/exploreFilterUtils';
import { findByUniqueName } from '../../rules/exploreUtils';
import { findYearBeside, getSliceColumns, getSliceRows } from '../../rules/pivotChartDataUtils';
import type { ChartEditState } from './ChartEditState';

/** The names of the fields and metrics whose filters are lost when the chart is saved, if users have set them. */
export function listLostFilters({ chart, source, dimensions, metrics }: ChartEditState) {
  const { slice } = chart;
  const nameMeasure = (measure: MetricKey) =>
    getMeasureCaption(source.fields, measure) ||
    findByUniqueName(slice.measures ?? [], measure.uniqueName)?.name ||
    measure.uniqueName;

  // Years are saved together with the field they stand beside, so their filters aren't lost
  // although they are no dimensions.
  const years = dimensions.flatMap((dimension) => findYearBeside(slice, dimension) ?? []);
  const kept = [...dimensions, ...years];
  const lost = [...getSliceRows(slice), ...getSliceColumns(slice)].flatMap((field) => {
    const { uniqueName, filter } = field;
    if (!isRealFilter(filter) || filter?.isLimit) return [];
    const measure = filter?.measure && nameMeasure(filter.measure);
    if (findByUniqueName(kept, uniqueName)) {
      // The field stays, so its filter is lost only if it refers to a metric that the chart no
      // longer has.
      return measure && isFilterMeasureMissing(metrics, filter?.measure) ? [measure] : [];
    }
    const known = findByUniqueName(source.fields, uniqueName);
    const name = known?.caption || (known?.name ?? field.name ?? uniqueName);
    return [measure ? `${name} (${measure})` : name];
  });
  // Two fields filtered by the same missing metric give its name only once.
  return [...new Set(lost)];
}
