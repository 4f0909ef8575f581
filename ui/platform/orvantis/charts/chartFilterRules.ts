/*
 * Connects the general filter controls to the slice of a single chart. One function lists the
 * fields to offer, another builds a new slice from changed filters, and the service ties both
 * reading and writing to the chart that getChart returns at that moment. Slices are replaced, not
 * edited in place: the result goes to onChange, whose promise is handed back to the caller.
 */
import type { StoredChart } from '../contract/chartRecords';
import type { TableApi, TableFieldDescription } from '../contract/TableApi';
import type { PivotFieldFilter, PivotSlice } from '../contract/tableRecords';
import type { FilteredField, PivotFilterService } from '../controls/PivotFilters';
import type { ChartModel } from '../rules/chartModel';
import { getMeasureCaption, isRealFilter } from '../rules/exploreFilterUtils';
import { findByUniqueName } from '../rules/exploreUtils';
import { isCalculated } from '../rules/measureUtils';
import { filterField, findSliceField } from '../rules/sliceFields';

type ChangedFilters = Parameters<PivotFilterService['setFilters']>[0];

/** All fields by which a chart can be filtered, and filtered fields that no longer exist. */
export function listFilteredFields(
  slice: PivotSlice,
  { allMetrics, mainChartDimension, secondChartDimension }: ChartModel,
): FilteredField[] {
  const { rows = [], columns = [], reportFilters = [] } = slice;
  const known = allMetrics
    .filter((field) => !isCalculated(field))
    .map(({ uniqueName, caption, name }): FilteredField => {
      const isShown = [mainChartDimension, secondChartDimension].some(
        (dimension) => dimension?.uniqueName === uniqueName,
      );
      // A field that the chart shows as a dimension gets the type 'metrics' only while it has no
      // real filter.
      const isFiltered = isRealFilter(findSliceField(slice, uniqueName)?.filter);
      return {
        uniqueName,
        caption: caption || name,
        ...(isShown && !isFiltered && { filterType: 'metrics' }),
      };
    });
  // Filters on fields missing from known still affect the slice, so they are listed as well. The
  // unique name serves as caption if no name was stored.
  const gone = [...rows, ...columns, ...reportFilters]
    .filter(
      ({ filter, uniqueName }) => isRealFilter(filter) && !findByUniqueName(known, uniqueName),
    )
    .map(({ uniqueName, name }) => ({ uniqueName, caption: name || uniqueName }));
  return [...known, ...gone];
}

/** Sets the changed filters and keeps the others. Filters without a condition aren't stored. */
export function changeFilters(
  slice: PivotSlice,
  filters: ChangedFilters,
  fields: readonly TableFieldDescription[],
): PivotSlice {
  // Each step works on the slice from the step before, so several changes add up. A filter without
  // a condition is passed on as undefined.
  const changed = filters.reduce<PivotSlice>(
    (former, { uniqueName, filter }) =>
      filterField(former, uniqueName, isRealFilter(filter) ? filter : undefined),
    slice,
  );
  // Only reportFilters loses its unfiltered fields; rows and columns keep theirs. A name already
  // stored with the field wins over the one looked up, because the field is spread last.
  return {
    ...changed,
    reportFilters: changed.reportFilters
      ?.filter(({ filter }) => isRealFilter(filter))
      // The name is stored so that users can recognize the filter after its column is deleted.
      .map((field) => ({ name: findByUniqueName(fields, field.uniqueName)?.name, ...field })),
  };
}

interface FilteredChart {
  tableApi: TableApi;
  chartModel: ChartModel;
  getChart: () => StoredChart;
  onChange: (slice: PivotSlice) => Promise<unknown>;
}

/** Reads and changes the filters of one chart. */
export const createChartFilterService = ({
  tableApi,
  chartModel: { allMetrics, chartMetrics },
  getChart,
  onChange,
}: FilteredChart): PivotFilterService => ({
  getFilter: (uniqueName): PivotFieldFilter | undefined =>
    findSliceField(getChart().slice, uniqueName)?.filter,
  // Reads the slice when called, not when the service is made, or a change would start from
  // outdated filters and undo newer ones.
  setFilters: (filters) => onChange(changeFilters(getChart().slice, filters, allMetrics)),
  getMembers: (uniqueName) => tableApi.getMembers(uniqueName),
  getMeasures: () =>
    chartMetrics.flatMap((metric) => {
      // A metric whose field isn't found is left out. The metric's values win over those of the
      // field, except for the name.
      const field = findByUniqueName(allMetrics, metric.uniqueName);
      if (!field) return [];
      const aggregation = metric.formula ? 'none' : metric.aggregation;
      const caption = getMeasureCaption(allMetrics, metric);
      return [{ ...field, ...metric, name: field.name, aggregation, caption }];
    }),
  getDataModel: () => tableApi.getDataModel(),
});
