/*
 * Tests the rules that lead from the pivot table to its charts: limits of the types, model, stored
 * record, data request, warnings, titles and default visibility. The shared fixtures describe a
 * table with Team in the rows, Month in the columns and the metrics Hours and Pay, of which Pay is
 * inactive. `buildModel` starts from a chart that has enough of everything, so a case states only
 * what differs from that.
 */
import { Config, User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import type { ChartOptions } from '../../charts/ChartOptions';
import type { RawChartRow } from '../contract/chartData';
import { PIVOT_CHART_TYPES, type PivotChartType } from '../contract/chartRecords';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { TableFieldDescription } from '../contract/TableApi';
import type { PivotSlice } from '../contract/tableRecords';
import { buildChartModel, buildChartRecord, getDisplaySettings } from './chartModel';
import { CHART_PRINT_KIND, PIVOT_CHART_TYPE_CONFIG } from './chartTypes';
import { getChartWarning } from './chartWarning';
import { getDefaultExportTitle, sanitizeFileName } from './exportTitles';
import { buildGetDataOptions } from './pivotChartDataUtils';

// Formats and titles depend on the user's locale and the configured date format, so both are set
// before each test. The patterns for default titles rely on `MM/DD/YYYY`.
beforeEach(() => {
  User.set({ locale: { decimal_separator: '.', group_separator: ',', currency_symbol: '$' } });
  Config.set({ dateFormat: 'MM/DD/YYYY' });
});

const describeField = (name: string, type = 'string'): TableFieldDescription => ({
  uniqueName: name,
  name: `The ${name}`,
  type,
});

const allMeasures = [
  describeField('Team'),
  describeField('Month'),
  describeField('Hours', 'number'),
  describeField('Pay', 'number'),
];

const toEntry = (uniqueName: string, type: string) => ({
  uniqueName,
  type,
  caption: uniqueName,
  dataColumnName: uniqueName,
});
/**
 * Hours is a `number` in `allMeasures` but a `time` here. Formats follow this mapping, so the
 * model test expects `TIME`.
 */
const metaFields: PivotFieldMapping = {
  Team: toEntry('Team', 'string'),
  Month: toEntry('Month', 'string'),
  Hours: toEntry('Hours', 'time'),
  Pay: toEntry('Pay', 'money'),
};

/**
 * `[Measures]` marks the place of the metrics and isn't a field, so the main dimension must be
 * Team although it comes second.
 */
const slice: PivotSlice = {
  rows: [{ uniqueName: '[Measures]' }, { uniqueName: 'Team', caption: 'Team' }],
  columns: [{ uniqueName: 'Month' }],
  measures: [
    { uniqueName: 'Hours', aggregation: 'sum', availableAggregations: ['sum'] },
    { uniqueName: 'Pay', aggregation: 'percentofrow', active: false },
  ],
};

interface Case {
  chartType?: PivotChartType;
  changed?: PivotSlice;
  rows?: RawChartRow[];
  data?: ChartOptions;
}

/**
 * Names a cell on both axes. A row without the `_full` keys counts as a total, as in the case with
 * totals only.
 */
const whole = { r0: 'A', r0_full: 'A', c0: 'May', c0_full: 'May' };

const buildModel = ({
  chartType = 'bar',
  changed,
  rows = [{ ...whole, v0: 8 }],
  data = {},
}: Case = {}) => {
  // Counts keys such as `v0` and `v1` in the first row, so that the metadata fits the rows of the
  // case. Without rows, the count is 0.
  const vAmount = Object.keys(rows[0] ?? {}).filter((key) => key.startsWith('v')).length;
  // A changed part replaces the whole part: `rows: [gone]` also removes Team and `[Measures]`.
  return buildChartModel({
    chartType,
    slice: { ...slice, ...changed },
    data,
    rawData: { data: rows, meta: { rAmount: 1, cAmount: 1, vAmount } },
    allMetrics: allMeasures,
    metaFields,
    formats: [],
  });
};

test('each type that can be stored keeps to what its form and drawing rely on', () => {
  // Compares the order as well as the names, since arrays are equal only if each position matches.
  expect(Object.keys(PIVOT_CHART_TYPE_CONFIG)).toEqual(Object.values(PIVOT_CHART_TYPES));
  for (const [id, config] of Object.entries(PIVOT_CHART_TYPE_CONFIG)) {
    expect(config.displayName).not.toContain('Lang.');
    expect(config.minMetrics).toBeGreaterThan(0);
    expect(config.maxMetrics).toBeGreaterThanOrEqual(config.minMetrics);
    expect(config.maxDimensions).toBeGreaterThanOrEqual(config.minDimensions);
    // A chart model has room for a main and a second dimension, so a third one would be dropped
    // without notice.
    expect(config.maxDimensions).toBeLessThan(3);
    expect(config.isLibraryChart).toBe(id !== 'kpi');
    expect(config.chartNameForPrint).toBe(id === 'kpi' ? 'kpi' : CHART_PRINT_KIND);
  }
});

test('a chart shows the first field of each axis, as many as its type takes', () => {
  const model = buildModel();
  expect(model.mainChartDimension).toMatchObject({
    uniqueName: 'Team',
    name: 'The Team',
    dimensionType: 'string',
  });
  expect(model.secondChartDimension?.uniqueName).toBe('Month');
  expect(buildModel({ chartType: 'pie' }).secondChartDimension).toBeUndefined();
  // Only Hours is left, because Pay is inactive.
  expect(model.chartMetrics.map(({ metricFormat }) => metricFormat.type)).toEqual(['TIME']);
});

test('a new chart stores what it shows, with the formats that differ from the company', () => {
  const record = buildChartRecord({
    allMeasures,
    metaFields,
    formats: [{ name: 'Pay', type: 'MONEY', decimalPlaces: 2, isUseCompDefaults: true }],
    selectedChartType: 'bar',
    slice,
    visible: true,
    tooltipSettings: { measures: [] },
  });
  expect(record.name).toMatch(/^Chart \d\d\/\d\d\/\d{4}, \d\d:\d\d$/);
  expect(record).not.toHaveProperty('tooltipSettings');
  // `[Measures]` keeps its place at index 0, so Team is at index 1. Its caption is gone, and its
  // name comes from `allMeasures`.
  expect(record.slice.rows?.[1]).toEqual({ uniqueName: 'Team', name: 'The Team' });
  const [hours, pay] = record.slice.measures ?? [];
  expect(hours).not.toHaveProperty('availableAggregations');
  expect(pay).toMatchObject({
    active: false,
    formatSettings: { type: 'MONEY', decimalPlaces: 2 },
  });
  // The format that was passed in sets no currency symbol, so the `$` of the user's locale must
  // not end up in the record.
  expect(pay?.formatSettings).not.toHaveProperty('currencySymbol');
});

test('the table is asked for the metrics that are shown', () => {
  const request = buildGetDataOptions({ chartTypeName: 'vertical_drillable_bar', slice });
  expect(request).toMatchObject({ type: 'column', isDrillable: true, maxDimensions: 2 });
  // The slice has two metrics, but the inactive one isn't requested.
  expect(request.slice?.measures).toHaveLength(1);
  expect(buildGetDataOptions({ chartTypeName: 'line' }).slice).toBeUndefined();
});

/**
 * Each point has the same valid value, so only the number of points can lead to a warning.
 */
const listPoints = (count: number) => ({
  series: [{ data: Array.from({ length: count }, () => ({ value: 1 })) }],
});
/**
 * Absent from `allMeasures`, which is what makes a field count as gone. Warnings are expected to
 * show its name, not its unique name.
 */
const gone = { uniqueName: 'Gone', name: 'Overtime' };

// The last value is a part of the expected warning, or undefined if there must be none. Fee has no
// name, so its unique name is expected in the text. A filter counts as soon as it has `members`,
// even an empty list, whereas `{}` doesn't. For pies, 1000 and 1001 points test both sides of the
// limit.
test.each<[string, Case, string | undefined]>([
  ['enough of everything', {}, undefined],
  ['a field that is gone', { changed: { rows: [gone] } }, 'needs Overtime, which'],
  [
    'several fields that are gone',
    { changed: { rows: [gone], measures: [{ uniqueName: 'Fee' }] } },
    'no longer has: Fee, Overtime',
  ],
  [
    'a filter on a field that is gone',
    { changed: { reportFilters: [{ ...gone, filter: { members: [] } }] } },
    'Overtime',
  ],
  [
    'an empty filter on a field that is gone',
    { changed: { reportFilters: [{ ...gone, filter: {} }] } },
    undefined,
  ],
  ['no metric', { changed: { measures: [] } }, 'add dimensions ({1})'],
  ['cards without a metric', { chartType: 'kpi', changed: { measures: [] } }, 'Add a metric'],
  ['no numbers', { rows: [{ ...whole, v0: Number.NaN }] }, 'enough data'],
  ['totals only', { rows: [{ r0: 'A', v0: 8 }] }, 'enough data'],
  [
    'points without a second number',
    {
      chartType: 'scatter',
      changed: { measures: [{ uniqueName: 'Hours' }, { uniqueName: 'Pay' }] },
      rows: [{ ...whole, v0: 8, v1: Number.NaN }],
    },
    'enough data',
  ],
  [
    'tiles without a size',
    { chartType: 'treemap', data: { series: [{ data: [{ value: 0 }] }] } },
    'enough data',
  ],
  ['1000 slices', { chartType: 'pie', data: listPoints(1000) }, undefined],
  ['1001 slices', { chartType: 'pie', data: listPoints(1001) }, 'too many values'],
])('a chart with %s', (_, chart, text) => {
  const warning = getChartWarning(buildModel(chart));
  // The template is checked before its placeholders are filled in, which is why one case expects a
  // literal `{1}`.
  if (text) expect(warning?.template).toContain(text);
  else expect(warning).toBeNull();
});

test('tiles are coloured by their second metric, and marked where it is missing', () => {
  const request = buildGetDataOptions({ chartTypeName: 'treemap', slice });
  // The second metric is a number for A, missing for B and infinite for C. The last row has no
  // `r0_full`, so it is a total and must not become a tile.
  const rows = [
    { r0: 'A', r0_full: 'A', v0: 1, v1: -4 },
    { r0: 'B', r0_full: 'B', v0: 2, v1: Number.NaN },
    { r0: 'C', r0_full: 'C', v0: 3, v1: Number.POSITIVE_INFINITY },
    { r0: 'Total', v0: 6, v1: 1 },
  ];
  const meta = { rAmount: 1, cAmount: 0, vAmount: 2, r0Name: 'Team', v0Name: 'Hours' };
  const { series } = request.prepareDataFunction?.({ data: rows, meta }, {}) ?? {};
  // B takes over -4, the only finite colour value among the tiles, and is marked as empty. C isn't
  // marked, but gets a fixed colour of its own.
  expect(series?.[0]?.data).toEqual([
    { name: 'A', value: 1, colorValue: -4, isEmptyColorValue: false },
    { name: 'B', value: 2, colorValue: -4, isEmptyColorValue: true },
    expect.objectContaining({ name: 'C', color: '#24100B', isEmptyColorValue: false }),
  ]);
});

test('a title can name a file', () => {
  // The colon becomes a hyphen, while slashes, angle brackets, quotes and the other special
  // characters disappear. Of `<b>`, only the letter remains.
  expect(sanitizeFileName('12/31/2024, 10:05 <b>"?*|\\')).toBe('12312024, 10-05 b');
  // Without its slashes, the date is a run of eight digits.
  expect(getDefaultExportTitle({ isEscapeSpecialChart: true })).toMatch(/^Table \d{8}, \d\d-\d\d$/);
});

test.each<[PivotChartType, number, number, boolean]>([
  ['column', 1, 1, false],
  ['column', 1, 2, true],
  ['line', 2, 1, true],
  ['scatter', 1, 2, false],
])(
  'where colours differ, there is a legend: %s, %i fields, %i metrics',
  (type, fields, metrics, isShown) => {
    // One field goes to the rows and the rest to the columns, so two fields give 1 and 1, which
    // `getDisplaySettings` adds up again. Scatter charts have two metrics but no legend by
    // default, as their configuration has no `canOneAxis`.
    const meta = { rAmount: 1, cAmount: fields - 1, vAmount: metrics };
    expect(getDisplaySettings(type, { data: [], meta }).visibility?.legend).toBe(isShown);
    // The opposite of the default, so the test fails if the default wins over the user's choice.
    const chosen = { visibility: { legend: !isShown } };
    expect(getDisplaySettings(type, { data: [], meta }, chosen)).toEqual(chosen);
  },
);
