import type { ChartOptions, PointOptions, SeriesOptions } from '../../charts/ChartOptions';
import type { ChartDataRequest, RawChartData, RawChartMeta } from '../contract/chartData';
import { EMPTY_VALUE_MARK } from '../contract/exploreSettings';
import { getYearOfMonth } from '../contract/fieldMapping';
import {
  MEASURES_FIELD,
  type MetricKey,
  type PivotSliceField,
  type PivotSliceMeasure,
} from '../contract/tableRecords';
import { type AxisPlace, getMember, getPath, listChildren, TOTAL_PLACE } from './axis';
import type { PivotSettings } from './conditions';
import type { MemberValue, PivotData } from './PivotData';
import { buildPivotTable, type PivotTable } from './PivotTable';
import { readSorting } from './storedSlice';

export interface ChartNames {
  /** Dates are formatted for the user. Numbers stay numbers, as they are formatted when they are drawn. */
  writeMember: (field: PivotSliceField, member: MemberValue) => string | number;
  getFieldName: (field: PivotSliceField) => string;
  /** The metric's name with its aggregation, such as "Sum of hours". */
  getMetricName: (metric: PivotSliceMeasure) => string;
}

export interface ChartSource {
  data: PivotData;
  settings: PivotSettings;
  names: ChartNames;
  /** The table's calculated metrics. They override those that are stored with a chart. */
  calculatedMetrics?: readonly PivotSliceMeasure[];
}

/** A value of a chart's first or second field, such as one cost center. */
interface Member {
  place: AxisPlace;
  /** Identifies the field's value by its name in the report. */
  id: string;
  text: string | number;
}

/** The options for drawing a chart, and the rows behind them. */
export function buildChartData(
  request: ChartDataRequest,
  { data, settings, names, calculatedMetrics = [] }: ChartSource,
): [ChartOptions, RawChartData] {
  const { slice = {}, maxDimensions, type, prepareDataFunction } = request;
  const { rows = [], columns = [], reportFilters = [], measures = [] } = slice;
  const isKnown = ({ uniqueName }: PivotSliceField) =>
    uniqueName !== MEASURES_FIELD && Boolean(data.getColumn(uniqueName));
  const row = rows.find(isKnown);
  const column = columns.find(isKnown);
  const fields = [row, column].filter((field) => field !== undefined).slice(0, maxDimensions);
  const [main, second] = fields;
  // If the fields include both year and month, the chart shows each month of each year separately.
  const mains = main && withYear(main, main === row ? rows : columns);
  const seconds = second && withYear(second, columns);
  const onAxes = [...(mains ?? []), ...(seconds ?? [])];

  const sorting = readSorting(slice.sorting);
  const table = buildPivotTable(
    data,
    {
      rows: mains?.map(withoutLimit),
      columns: seconds?.map(withoutLimit),
      // Fields that the chart has no axis for still filter it.
      reportFilters: [...rows, ...columns, ...reportFilters]
        .filter((field) => !onAxes.includes(field))
        .map(withoutLimit),
      measures: [...measures, ...calculatedMetrics],
    },
    settings,
    row ? sorting : { rows: sorting?.columns },
  );
  const metrics = measures.filter(({ active }) => active !== false);
  const { cube } = table;
  const allMains = listMembers(table.rows, main, names, (place) =>
    listYears(data, fields, main, cube.listDataRows(place, TOTAL_PLACE)),
  );
  const allSeconds = listMembers(table.columns, second, names, (place) =>
    listYears(data, fields, second, cube.listDataRows(TOTAL_PLACE, place)),
  );
  const chart: Chart = {
    table,
    metrics,
    main,
    second,
    names,
    mains: keepLargest(allMains, main, (metric, place) =>
      cube.getValue(metric, place, TOTAL_PLACE),
    ),
    seconds: keepLargest(allSeconds, second, (metric, place) =>
      cube.getValue(metric, TOTAL_PLACE, place),
    ),
  };
  const rawData = buildRawData(chart, main === row ? ['r', 'c'] : ['c', 'r']);
  if (type === 'kpi') return [{}, rawData];
  const frame = { chart: { type } } as ChartOptions;
  const options = prepareDataFunction
    ? prepareDataFunction(rawData, frame)
    : { ...frame, ...buildOptions(request, chart) };
  return [options, rawData];
}

interface Chart {
  table: PivotTable;
  metrics: PivotSliceMeasure[];
  main?: PivotSliceField;
  second?: PivotSliceField;
  names: ChartNames;
  /** The values of the chart's first field. Without a field, the list contains only the total. */
  mains: Member[];
  seconds: Member[];
}

const withoutLimit = (field: PivotSliceField): PivotSliceField =>
  field.filter?.isLimit ? { ...field, filter: undefined } : field;

/** Keeps only a field's largest values, such as 20 teams. The others still count in the total. */
function keepLargest(
  members: Member[],
  { filter }: Partial<PivotSliceField> = {},
  getValue: (metric: MetricKey, place: AxisPlace) => number,
) {
  const { isLimit, measure, query } = filter ?? {};
  if (!isLimit || !measure) return members;
  const getSize = ({ place }: Member) => getValue(measure, place) || 0;
  const largest = members.toSorted((a, b) => getSize(b) - getSize(a)).slice(0, Number(query?.top));
  return members.filter((member) => largest.includes(member));
}

function listMembers(
  levels: PivotTable['rows'],
  field: PivotSliceField | undefined,
  names: ChartNames,
  getYears: (place: AxisPlace) => readonly unknown[],
): Member[] {
  const level = levels.at(-1);
  if (!field || !level?.field) return [{ place: TOTAL_PLACE, id: '', text: '' }];
  const hasYears = getYears(TOTAL_PLACE).length > 1;
  return listLastPlaces(levels).map((place) => {
    const name = names.writeMember(field, getMember(level, place.group));
    const years = hasYears ? getYears(place) : [];
    const period = [...new Set([years[0], years.at(-1)])].join('–');
    const id = getPath(levels, place).join('-');
    return { place, id, text: period ? `${name} ${period}` : name };
  });
}

const listLastPlaces = (levels: PivotTable['rows'], place = TOTAL_PLACE): AxisPlace[] =>
  place.level === levels.length - 1
    ? [place]
    : Array.from(listChildren(levels, place)).flatMap((group) =>
        listLastPlaces(levels, { level: place.level + 1, group }),
      );

/**
 * A field with months follows the field with their years, if the user has chosen both. Any other field stands
 * alone.
 */
function withYear(field: PivotSliceField, chosen: readonly PivotSliceField[]) {
  const name = getYearOfMonth(field);
  const year = chosen.find(({ uniqueName }) => uniqueName === name);
  return year ? [year, field] : [field];
}

/** If a chart has months without their years, returns the years that a month's values come from. */
function listYears(
  data: PivotData,
  fields: readonly PivotSliceField[],
  field: PivotSliceField | undefined,
  rows: Int32Array,
) {
  const year = field && getYearOfMonth(field);
  const column = year && data.getColumn(year);
  if (!column || fields.some(({ uniqueName }) => uniqueName === year)) return [];
  const codes = new Set(Array.from(rows, (row) => column.codes[row] ?? 0));
  return Array.from(codes, (code) => column.members[code])
    .filter((member) => member !== null)
    .sort();
}

function buildRawData(
  { table, metrics, main, second, names, mains, seconds }: Chart,
  [mainKey, secondKey]: ['r', 'c'] | ['c', 'r'],
): RawChartData {
  const counts = { [mainKey]: Number(Boolean(main)), [secondKey]: Number(Boolean(second)) };
  const meta: RawChartMeta = {
    rAmount: counts.r ?? 0,
    cAmount: counts.c ?? 0,
    vAmount: metrics.length,
  };
  if (main) meta[`${mainKey}0Name`] = names.getFieldName(main);
  if (second) meta[`${secondKey}0Name`] = names.getFieldName(second);
  metrics.forEach((metric, i) => {
    meta[`v${i}Name`] = names.getMetricName(metric);
  });
  const cells = table.cube.getCells(table.rows.length - 1, table.columns.length - 1);
  const data = mains.flatMap((one) =>
    seconds
      .filter((other) => cells.find(one.place.group, other.place.group) >= 0)
      .map((other) => ({
        ...(main && { [`${mainKey}0`]: one.text, [`${mainKey}0_full`]: one.id }),
        ...(second && { [`${secondKey}0`]: other.text, [`${secondKey}0_full`]: other.id }),
        ...Object.fromEntries(
          metrics.map((metric, i) => [
            `v${i}`,
            table.cube.getValue(metric, one.place, other.place),
          ]),
        ),
      })),
  );
  return { data, meta };
}

function buildOptions({ type, isDrillable }: ChartDataRequest, chart: Chart): ChartOptions {
  const { metrics, main, names } = chart;
  const [first, ...others] = metrics;
  const dimensionAxis = { title: { text: main ? names.getFieldName(main) : '' } };
  if (!first) return { xAxis: dimensionAxis, yAxis: [], series: [] };
  const toAxis = (metric: PivotSliceMeasure) => ({
    ...toKey(metric),
    title: { text: names.getMetricName(metric) },
  });
  if (type === 'scatter' || type === 'bubble') {
    return {
      xAxis: toAxis(first),
      yAxis: others.slice(0, 1).map(toAxis),
      series: buildPoints(chart),
    };
  }
  if (type === 'pie' || isDrillable) {
    return {
      xAxis: { ...dimensionAxis, type: 'category' },
      yAxis: [toAxis(first)],
      ...buildSlices(chart, first, isDrillable),
    };
  }
  return {
    xAxis: { ...dimensionAxis, categories: chart.mains.map(({ text }) => String(text)) },
    yAxis: metrics.map((metric, i) => ({ ...toAxis(metric), opposite: i % 2 === 1 })),
    series: buildLanes(chart),
  };
}

const toKey = ({ uniqueName, aggregation }: PivotSliceMeasure) => ({ uniqueName, aggregation });

/** Values that can't be drawn become gaps. */
function readValue(
  { table }: Chart,
  metric: PivotSliceMeasure | undefined,
  one: Member,
  other?: Member,
) {
  const value = metric && table.cube.getValue(metric, one.place, other?.place ?? TOTAL_PLACE);
  return Number.isFinite(value) ? Number(value) : null;
}

/** A series for each metric and value of the second field, with a number for each of the first. */
function buildLanes(chart: Chart): SeriesOptions[] {
  const { metrics, second, mains, seconds, names } = chart;
  return metrics.flatMap((metric, yAxis) => {
    const title = names.getMetricName(metric);
    return seconds.map((other) => {
      const member = String(other.text);
      const nameWithMember =
        metrics.length > 1 ? `${title} - ${member || EMPTY_VALUE_MARK}` : member;
      return {
        ...toKey(metric),
        name: second ? nameWithMember : title,
        yAxis,
        data: mains.map((one) => readValue(chart, metric, one, other)),
      };
    });
  });
}

/** A series for each value of the second field. Axes show two metrics, a third sets the dots' size. */
function buildPoints(chart: Chart): SeriesOptions[] {
  const { metrics, main, second, mains, seconds, names } = chart;
  const [ofX, ofY, ofSize] = metrics;
  return seconds.map((other) => ({
    name: second ? String(other.text) : main && names.getFieldName(main),
    data: mains.flatMap((one): PointOptions[] => {
      const x = readValue(chart, ofX, one, other);
      const y = readValue(chart, ofY, one, other);
      if (x === null || y === null) return [];
      const z = ofSize && { z: readValue(chart, ofSize, one, other) };
      return [{ name: String(one.text), x, y, ...z }];
    }),
  }));
}

/** A single series. If the chart is drillable, a click on a point splits it up by the second field. */
function buildSlices(
  chart: Chart,
  metric: PivotSliceMeasure,
  isDrillable = false,
): Pick<ChartOptions, 'series' | 'drilldown'> {
  const { second, mains, seconds, names } = chart;
  const series = { ...toKey(metric), name: names.getMetricName(metric) };
  const hasMore = isDrillable && second;
  const data = mains.map((one) => ({
    name: String(one.text),
    y: readValue(chart, metric, one),
    ...(hasMore && { drilldown: `member ${one.id}` }),
  }));
  if (!hasMore) return { series: [{ ...series, data }] };
  const behind = mains.map((one) => ({
    ...series,
    id: `member ${one.id}`,
    name: String(one.text),
    axisTitle: names.getFieldName(second),
    data: seconds.flatMap((other) => {
      const y = readValue(chart, metric, one, other);
      return y === null ? [] : [{ name: String(other.text), y }];
    }),
  }));
  return { series: [{ ...series, data }], drilldown: { series: behind } };
}
