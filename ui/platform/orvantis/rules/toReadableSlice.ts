import { PERCENT_AGGREGATIONS } from '../contract/aggregations';
import type { PivotChartType } from '../contract/chartRecords';
import { getYearOfMonth } from '../contract/fieldMapping';
import type { TableApi } from '../contract/TableApi';
import type { PivotSlice, PivotSliceField, PivotSliceMeasure } from '../contract/tableRecords';
import { getActiveMeasures } from './measureUtils';
import { getSliceColumns, getSliceRows } from './pivotChartDataUtils';

/** The number of bars or points that users can still tell apart. */
const MOST_VALUES = 150;
const MOST_SERIES = 5;
const MOST_GROUPS = 12;
/** Chart types with a bar or point for each metric and pair of values, such as a month and a team. */
const TYPES: readonly PivotChartType[] = ['bar', 'column', 'line'];

type Members = Pick<TableApi, 'getMembers'>;

/**
 * The part of a table that a new chart shows. For a large table, this is one metric, with time along the
 * axis, and only the largest values of the other fields.
 */
export function toReadableSlice(
  slice: PivotSlice,
  type: PivotChartType | undefined,
  table: Members,
): PivotSlice {
  const { measures } = slice;
  const metrics = getActiveMeasures(measures);
  // Prefers a metric with values such as hours, which tell more than percentages.
  const metric =
    metrics.find(({ aggregation = '' }) => !PERCENT_AGGREGATIONS.includes(aggregation)) ??
    metrics[0];
  const areas = [getSliceRows(slice), getSliceColumns(slice)];
  const [[row] = [], [column] = []] = areas;
  if (!type || !TYPES.includes(type) || !metric || !row || !column) return slice;
  const count = ({ uniqueName }: PivotSliceField) => table.getMembers(uniqueName).length;
  if (count(row) * count(column) * metrics.length <= MOST_VALUES) return slice;

  const keepLargest = ([first, ...others]: PivotSliceField[], most: number) =>
    first && !first.filter && count(first) > most
      ? [{ ...first, filter: createLimit(metric, most) }, ...others]
      : [...(first ? [first] : []), ...others];
  const [along = [], across = []] = isTime(areas[1]) ? areas.toReversed() : areas;
  return {
    ...slice,
    rows: isTime(along) ? putMonthsFirst(along) : keepLargest(along, MOST_GROUPS),
    columns: keepLargest(across, MOST_SERIES),
    measures: [metric],
    // Periods stay in the order of time.
    ...(isTime(along) && { sorting: undefined }),
  };
}

const createLimit = ({ uniqueName, aggregation }: PivotSliceMeasure, top: number) => ({
  query: { top },
  measure: { uniqueName, aggregation },
  isLimit: true,
});

const isTime = ([first]: readonly PivotSliceField[] = []) =>
  /Split\.(Year|Month)$/.test(first?.uniqueName ?? '');

/**
 * Puts the months before all other fields, and adds their years, so that the same months of two years stay
 * apart.
 */
function putMonthsFirst(fields: readonly PivotSliceField[]): PivotSliceField[] {
  const month = fields.find(getYearOfMonth);
  const year = month && getYearOfMonth(month);
  if (!month || !year) return [...fields];
  const others = fields.filter((field) => field !== month);
  const hasYear = others.some(({ uniqueName }) => uniqueName === year);
  return [month, ...(hasYear ? [] : [{ uniqueName: year }]), ...others];
}
