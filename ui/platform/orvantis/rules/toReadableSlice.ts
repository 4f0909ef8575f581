import { PERCENT_AGGREGATIONS } from '../contract/aggregations';
import type { PivotChartType } from '../contract/chartRecords';
import { getYearOfMonth } from '../contract/fieldMapping';
import type { TableApi } from '../contract/TableApi';
import type { PivotSlice, PivotSliceField, PivotSliceMeasure } from '../contract/tableRecords';
import { getActiveMeasures } from './measureUtils';
import { getSliceColumns, getSliceRows } from './pivotChartDataUtils';

/** More bars or points than anybody could tell apart. */
const MOST_VALUES = 150;
const MOST_SERIES = 5;
const MOST_GROUPS = 12;
/** Those that draw a bar or point for each metric and member of both fields. */
const TYPES: readonly PivotChartType[] = ['bar', 'column', 'line'];

type Members = Pick<TableApi, 'getMembers'>;

/**
 * What a chart shows of a table at first. Of a large one it shows one metric, time along the axis, and
 * the largest members.
 */
export function toReadableSlice(
  slice: PivotSlice,
  type: PivotChartType | undefined,
  table: Members,
): PivotSlice {
  const { measures } = slice;
  const metrics = getActiveMeasures(measures);
  // Shares would be those of the largest members alone.
  const metric = metrics.find(
    ({ aggregation = '' }) => !PERCENT_AGGREGATIONS.includes(aggregation),
  );
  const areas = [getSliceRows(slice), getSliceColumns(slice)];
  const [[row] = [], [column] = []] = areas;
  if (!type || !TYPES.includes(type) || !metric || !row || !column) return slice;
  const count = ({ uniqueName }: PivotSliceField) => table.getMembers(uniqueName).length;
  if (count(row) * count(column) * metrics.length <= MOST_VALUES) return slice;

  const keepLargest = ([first, ...others]: PivotSliceField[], most: number) =>
    first && !first.filter && count(first) > most
      ? [{ ...first, filter: createTopFilter(metric, most) }, ...others]
      : [...(first ? [first] : []), ...others];
  const [along = [], across = []] = isTime(areas[1]) ? areas.toReversed() : areas;
  return {
    ...slice,
    rows: isTime(along) ? putMonthsFirst(along) : keepLargest(along, MOST_GROUPS),
    columns: keepLargest(across, MOST_SERIES),
    measures: [metric],
    // Time goes in its own order.
    ...(isTime(along) && { sorting: undefined }),
  };
}

const createTopFilter = ({ uniqueName, aggregation }: PivotSliceMeasure, top: number) => ({
  query: { top },
  measure: { uniqueName, aggregation },
});

const isTime = ([first]: readonly PivotSliceField[] = []) =>
  /Split\.(Year|Month)$/.test(first?.uniqueName ?? '');

/** With their year beside them, months are those of each year. */
function putMonthsFirst(fields: readonly PivotSliceField[]): PivotSliceField[] {
  const month = fields.find(getYearOfMonth);
  const year = month && getYearOfMonth(month);
  if (!month || !year) return [...fields];
  const others = fields.filter((field) => field !== month);
  const hasYear = others.some(({ uniqueName }) => uniqueName === year);
  return [month, ...(hasYear ? [] : [{ uniqueName: year }]), ...others];
}
