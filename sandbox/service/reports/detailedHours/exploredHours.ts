/*
 * Builds the pivot explorer's contents for the hours report: a standard table with charts, a
 * header that names the span of the worked days, and three ready views. Field constants go through
 * createSlice and then createChart while the module loads, so both helpers have to stand above the
 * lists that call them. describeAllMonths waits for a run, from which it takes its days, language
 * and locale. Slices share the field constants by reference, so changing a field in place in one
 * slice would change it in the others.
 */
import { Temporal } from 'temporal-polyfill';
import type {
  PivotChartRecord,
  PivotChartType,
} from '../../../../ui/platform/orvantis/contract/chartRecords';
import type { ExploreHeader } from '../../../../ui/platform/orvantis/contract/explorerRecords';
import type { PivotSlice } from '../../../../ui/platform/orvantis/contract/tableRecords';
import { FOLDED, UNFOLDED } from '../../../../ui/platform/orvantis/engine/folding';
import { text } from '../../data/languages';
import type { ReportExplorerDraft, ReportRun, ViewDraft } from '../engine/reportTypes';
import { STORED_HOURS_SETTINGS } from './hoursSettings';
import { listWorkedDays } from './workedDays';

/**
 * Marks the place of the measures among a slice's columns. createSlice appends it, so callers
 * leave it out.
 */
const MEASURES = { uniqueName: '[Measures]' };
const DEPARTMENT = { uniqueName: 'Department' };
const JOB = { uniqueName: 'Job' };
/**
 * Year and month are separate fields, so MONTH as rows with YEAR as columns sets the same month of
 * different years side by side.
 */
const YEAR = { uniqueName: 'DaySplit.Year' };
const MONTH = { uniqueName: 'DaySplit.Month' };
/**
 * The name alone doesn't identify a measure: the standard table lists Hours twice, as this sum and
 * as a percentage.
 */
const HOURS = { uniqueName: 'Hours', aggregation: 'sum' };
const OVERTIME = { uniqueName: 'Overtime', aggregation: 'sum' };
const COST = { uniqueName: 'Cost_USD', aggregation: 'sum' };
/**
 * A distinct count, so a person with many rows in a group still counts once.
 */
const PEOPLE = { uniqueName: 'Person', aggregation: 'distinctcount' };

/**
 * Puts the measures after the given columns. Without columns, as in createSlice([MONTH], [],
 * [HOURS, COST]), the list still holds the one entry for the measures. Parts such as `expands`
 * aren't set here, so callers spread the result and add them.
 */
const createSlice = (
  rows: PivotSlice['rows'],
  columns: NonNullable<PivotSlice['columns']>,
  measures: PivotSlice['measures'],
): PivotSlice => ({ rows, columns: [...columns, MEASURES], measures, reportFilters: [] });

/**
 * Creates a hidden chart of width 1 and height 5 unless `further` says otherwise. It is spread
 * last, so its values win: the first chart of CHARTS ends up visible with width 2 and keeps height
 * 5. The function sets no orderIndex. CHARTS adds that from each chart's place, 1 to 10, so moving
 * a chart there renumbers the ones around it.
 */
const createChart = (
  type: PivotChartType,
  name: string,
  slice: PivotSlice,
  further?: Partial<PivotChartRecord>,
): PivotChartRecord => ({
  name,
  chart: { type },
  slice,
  viewType: 'chart',
  visible: false,
  contentWidth: 1,
  contentHeight: 5,
  ...further,
});

/** The pivot explorer's charts, one of each type. Three of them are visible. */
const CHARTS: readonly PivotChartRecord[] = [
  createChart('column', 'Hours and cost by month', createSlice([MONTH], [], [HOURS, COST]), {
    visible: true,
    contentWidth: 2,
  }),
  createChart('kpi', 'Overtime by department', createSlice([DEPARTMENT], [], [OVERTIME]), {
    visible: true,
    thresholdSettings: {
      type: 'KPI',
      metric: 'Overtime',
      aggregation: 'sum',
      condition: { type: 'CONSTANT_VALUE' },
      valueSettings: {
        conditions: [
          { condition: '>=', value: 0, color: '#1f7a4d' },
          { condition: '>', value: 2000, color: '#9a5b00' },
          { condition: '>', value: 2600, color: '#b3261e' },
        ],
      },
    },
    tooltipSettings: { measures: [HOURS, PEOPLE] },
  }),
  createChart('line', 'Overtime by month and year', createSlice([MONTH], [YEAR], [OVERTIME]), {
    visible: true,
    thresholdSettings: {
      type: 'REFERENCE_LINE',
      metric: 'Overtime',
      aggregation: 'sum',
      condition: { type: 'CONSTANT_VALUE', value: 600, color: '#b3261e' },
      displaySettings: { showTitle: true, showValue: true, title: 'Too much' },
    },
  }),
  createChart('bar', 'Hours by job and year', createSlice([JOB], [YEAR], [HOURS]), {
    displaySettings: { isStacked: true },
  }),
  createChart(
    'horizontal_drillable_bar',
    'Hours by department and job',
    createSlice([DEPARTMENT], [JOB], [HOURS]),
  ),
  createChart(
    'vertical_drillable_bar',
    'Hours by year and month',
    createSlice([YEAR], [MONTH], [HOURS]),
  ),
  createChart('pie', 'Hours by department', createSlice([DEPARTMENT], [], [HOURS])),
  createChart('scatter', 'Hours and overtime', createSlice([DEPARTMENT], [], [HOURS, OVERTIME])),
  createChart(
    'bubble',
    'Hours, overtime and people',
    createSlice([DEPARTMENT], [], [HOURS, OVERTIME, PEOPLE]),
  ),
  createChart('treemap', 'People and hours by job', createSlice([JOB], [], [PEOPLE, HOURS])),
].map((chart, index) => ({ ...chart, orderIndex: index + 1 }));

/**
 * The second Hours measure finds its format by the name "share", so that name has to stay the same
 * in the measure and in `formats`. `expands` folds the rows but unfolds the columns, which keeps
 * the months visible below their years.
 */
export const EXPLORED_HOURS: ReportExplorerDraft = {
  label: text(
    'Hours by cost center, month and more',
    'Stunden nach Kostenstelle, Monat und mehr',
    'Heures par centre de coûts, mois et plus encore',
  ),
  table: {
    slice: {
      ...createSlice(
        [{ uniqueName: 'CostCenter' }],
        [YEAR, MONTH],
        [HOURS, { uniqueName: 'Hours', aggregation: 'percent', format: 'share' }],
      ),
      expands: { rows: FOLDED, columns: UNFOLDED },
    },
    formats: [
      {
        name: 'share',
        type: 'PERCENT',
        isUseCompDefaults: true,
        isPercent: true,
        decimalPlaces: 2,
      },
    ],
    contentHeight: 6,
  },
  charts: CHARTS,
  describePeriod: describeAllMonths,
};

/** Says that the pivot explorer covers all months. */
export function describeAllMonths(run: ReportRun): ExploreHeader {
  // The dates are YYYY-MM-DD, so sorting them as text also sorts them by time. `map` has already
  // made a new array, so `sort` doesn't reorder the shared one that listWorkedDays keeps.
  const days = listWorkedDays(run)
    .map(({ date }) => date)
    .sort();
  // Only the first and last day matter, and both are reduced to month and year: 2023-03-14 becomes
  // "March 2023" in an English locale. `day &&` keeps Temporal from parsing undefined when there
  // are no days.
  const [from, to] = [days[0], days.at(-1)].map(
    (day) =>
      day &&
      Temporal.PlainDate.from(day).toLocaleString(run.locale, { month: 'long', year: 'numeric' }),
  );
  return {
    title: { value: `${TEXTS.standard[run.language]}: ${from} – ${to}` },
    subtitle: { value: TEXTS.allMonths[run.language] },
  };
}

/**
 * Read only when describeAllMonths runs. That function is hoisted and already used above, but
 * calling it before this constant is set would throw.
 */
const TEXTS = {
  standard: text('Standard view', 'Standardansicht', 'Vue standard'),
  allMonths: text(
    'Here you see all months, whatever period the report shows.',
    'Hier sehen Sie alle Monate, welchen Zeitraum der Bericht auch zeigt.',
    'Vous voyez ici tous les mois, quelle que soit la période du rapport.',
  ),
};

/**
 * The first view marks overtime in two steps, and a value of 2700 meets both formulas. The second
 * holds fields of removed columns, two formulas that refer to each other, a height of 0 and a
 * chart without size, so readers of views can't rely on complete or valid entries. The third has
 * neither table nor charts, just a filter and a header.
 */
export const EXPLORED_VIEWS: ViewDraft[] = [
  {
    name: 'Overtime and pay',
    settings: {
      selectors: [STORED_HOURS_SETTINGS],
      // This view has two columns called "Hours".
      formats: [{ field_name: 'Overtime', format: { label: 'Hours' } }],
    },
    explorer: {
      table: {
        grid: { type: 'flat', showTotals: 'off', showGrandTotals: 'on' },
        contentHeight: 5,
        slice: createSlice(
          [DEPARTMENT, JOB],
          [],
          [
            HOURS,
            OVERTIME,
            COST,
            {
              uniqueName: 'extra_share',
              caption: 'Share of overtime',
              format: 'extra_share',
              formula: 'sum("Overtime") / sum("Hours")',
            },
          ],
        ),
        conditions: [
          {
            formula: '#value > 2000',
            measure: 'Overtime',
            format: { backgroundColor: '#fff1d6', color: '#5c3700' },
          },
          {
            formula: '#value > 2600',
            measure: 'Overtime',
            format: { backgroundColor: '#fbdcd9', color: '#7a1510' },
          },
        ],
        formats: [
          null,
          {
            name: 'extra_share',
            type: 'PERCENT',
            isUseCompDefaults: true,
            isPercent: true,
            decimalPlaces: 2,
          },
        ],
      },
      charts: [
        createChart(
          'column',
          'Hours and overtime by job',
          createSlice([JOB], [], [HOURS, OVERTIME]),
          {
            visible: true,
          },
        ),
      ],
    },
  },
  {
    // A view that was saved before some of the report's columns were removed.
    name: 'Last year’s layout',
    explorer: {
      table: {
        contentHeight: 0,
        slice: {
          ...createSlice(
            [{ uniqueName: 'FormerNumber' }, DEPARTMENT],
            [{ uniqueName: 'DaySplit' }],
            [
              HOURS,
              { uniqueName: 'FormerPay', aggregation: 'sum' },
              { uniqueName: 'first_share', caption: 'First share', formula: '"second_share" / 2' },
              { uniqueName: 'second_share', caption: 'Second share', formula: '"first_share" * 2' },
            ],
          ),
          expands: { expandAll: false, rows: [{ tuple: ['department.[inbound]'] }] },
        },
      },
      charts: [
        createChart(
          'bar',
          'Former numbers',
          createSlice([{ uniqueName: 'FormerNumber' }], [], [HOURS]),
          {
            visible: true,
          },
        ),
        // An old chart, which was stored without its size and visibility.
        { name: 'Hours by job', chart: { type: 'pie' }, slice: createSlice([JOB], [], [HOURS]) },
      ],
    },
  },
  {
    name: 'Days of 24 hours',
    settings: {
      filters: [{ field_name: 'Hours', operator: { name: '>' }, values: ['24:00'] }],
    },
    explorer: {
      header: {
        info: {
          message: { type: 'INFO', label: 'Nobody worked more than 24 hours in a day.' },
        },
      },
    },
  },
];
