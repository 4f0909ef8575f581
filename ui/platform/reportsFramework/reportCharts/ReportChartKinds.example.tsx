/*
 * Draws one example for each kind of chart from invented rows, and measures how long a large
 * stacked chart takes. Rows and a partial setting go through `build`, which runs the same steps of
 * transforming data and building options for every kind, and `draw` turns the result into a
 * component. The options are built while the module loads, so rendering an example only draws
 * them. The measurement uses `build` too, but creates its charts directly, without React.
 */
import { ChartInner } from '../../charts/ChartInner';
import { formatDate } from '../../core/dates/dateFormatUtils';
import { formatDurationToUserFormat } from '../../core/dates/durationUtils';
import { ChartDataTransformFactory } from './data/ChartDataTransformFactory';
import { fakeChart, fakeChartFields, fakeRows } from './fakeCharts';
import { chartOptionsBuilderFactory } from './options/chartOptionsBuilderFactory';
import { SystemDefinedChartTooltip } from './SystemDefinedChartTooltip';

const TEAMS = ['Care', 'Kitchen', 'Logistics', 'Office'];
/** Dates in the user's format, as the service sends them. */
const DAYS = ['2027-01-01', '2027-02-01', '2027-03-01'].map((day) => formatDate(day));
/**
 * Four teams times three days give 12 rows. The first string names the columns and the others fill
 * them in the same order.
 */
const ROWS = fakeRows(
  'Team Day Hours Pay People',
  ...TEAMS.flatMap((team, i) =>
    DAYS.map((day, month) => {
      // Care in the first month gets 2 * 37 + 0 * 9 + 1/3, which is 74 and a third. The third
      // makes sure that the examples show durations that aren't whole numbers.
      const hours = formatDurationToUserFormat((i + 2) * 37 + month * 9 + 1 / 3);
      // Pay runs from 1 * 1450 * 1 = 1450 for Care in the first month to 4 * 1450 * 3 = 17400 for
      // Office in the last.
      return `${team} ${day} ${hours} ${(i + 1) * 1450 * (month + 1)} ${i + 2}`;
    }),
  ),
);
/**
 * Ann has two rows with the same account but different plans, so grouping by person and grouping
 * by plan give different results.
 */
const RATINGS = fakeRows(
  'Day Created EmplAccountId SuccessionPlanId EmplFullName SkillMetricsValues SkillMetrics Skill Potential Team',
  '01/01/2027 1 1 1 Ann 40 Fair Fair Low Care',
  '02/01/2027 2 1 2 Ann 80 High High High Care',
  '03/01/2027 3 2 3 Bob 60 Good Good High Office',
);

const OF_TEAM = { show_category_title: true, show_metric_title: true, show_category_labels: true };
const TYPES = [
  { type: 'METRICPIE', secondary_category: 'EmplFullName' },
  { type: 'METRICVBAR', primary_category: 'SuccessionPlanId', secondary_category: 'EmplFullName' },
];

function build(own: Parameters<typeof fakeChart>[0], chartData = ROWS) {
  // Later spreads win: category labels are off unless an example turns them on itself, which
  // overrides the shared settings.
  const setting = fakeChart({ ...OF_TEAM, show_category_labels: false, ...own });
  const { transformData } = ChartDataTransformFactory.createTransform(setting.chart_type) ?? {};
  const input = {
    chartSetting: setting,
    chartFields: fakeChartFields,
    chartData,
    chartTypes: TYPES,
  };
  // A chart type without a transform ends up with empty categories and series instead of throwing.
  const { categories = [], series = [] } = transformData?.(input) ?? {};
  const builder = chartOptionsBuilderFactory.createBuilder(
    setting,
    fakeChartFields,
    categories,
    series,
  );
  builder?.setPointClickEvent((pressed) => console.info(pressed));
  // `chart` is taken out so that the fixed height can be added without losing the builder's other
  // chart options.
  const { chart, ...options } = builder?.build() ?? {};
  return { ...options, chart: { ...chart, height: 300 } };
}

function draw(...args: Parameters<typeof build>) {
  const chartOptions = build(...args);
  return () => <ChartInner chartOptions={chartOptions} />;
}

/**
 * Charts with the team as their only category use one day, which leaves one row per team.
 */
const MARCH = ROWS.filter(({ Day }) => Day === DAYS[2]);
const byMonth = { categories: ['Team', ['Day', 'MONTH']] as const };

export const Columns = draw({ metrics: ['Hours', 'Pay'] }, MARCH);
export const Bars = draw({ chart_type: 'HBAR', metrics: ['Hours'], show_data_labels: true }, MARCH);
export const TwoCategories = draw({ ...byMonth, metrics: ['Hours', 'Pay'] });
export const Stacked = draw({
  ...byMonth,
  metrics: ['Hours', 'Pay'],
  is_stacked: true,
  show_stack_sum_labels: true,
});
export const Lines = draw({ ...byMonth, chart_type: 'LINE', metrics: ['Hours'] });
export const Pie = draw(
  { chart_type: 'PIE', metrics: ['Pay'], show_data_labels: true, show_category_labels: true },
  MARCH,
);
export const HeatMap = draw({
  ...byMonth,
  chart_type: 'HEATMAP',
  metrics: ['Hours'],
  show_category_labels: true,
});
export const TalentMatrix = draw(
  { chart_type: 'TALENTMATRIX', categories: ['Skill', 'Potential'], show_category_labels: true },
  RATINGS,
);
export const History = draw(
  { chart_type: 'MHGLINE', categories: ['Day'], metrics: ['SkillMetricsValues'] },
  RATINGS,
);
export const RatingBars = draw(
  { chart_type: 'METRICVBAR', categories: ['Skill', 'Potential'], is_stacked: true },
  RATINGS,
);
export const RatingPie = draw(
  { chart_type: 'METRICPIE', categories: ['Skill'], show_data_labels: true },
  RATINGS,
);

/**
 * The empty callback is needed for the copy button to appear, as the tooltip leaves it out without
 * one.
 */
export const OfTheReport = () => <SystemDefinedChartTooltip onSaveCopy={() => {}} />;

/** Measures how long the user waits for a chart after its rows have been loaded. */
async function measureStacks() {
  // Loaded before the clock starts, so that fetching the chart modules isn't counted.
  const { createChart } = await import('../../charts/ChartModules');
  // The three remainders make 50 different dates: index 0 gives 1/1/2020 and index 13 gives
  // 2/14/2026. The combination repeats only after 84 steps.
  const days = Array.from(
    { length: 50 },
    (_, i) => `${1 + (i % 12)}/${1 + (i % 28)}/${2020 + (i % 7)}`,
  );
  // 50 days times 20 teams give the 1,000 rows, with hours from 0:20 to 68:20.
  const lines = days.flatMap((day, i) =>
    Array.from({ length: 20 }, (_, team) => `Team${team} ${day} ${i + team}:20`),
  );
  const rows = fakeRows('Team Day Hours', ...lines);
  const chartContainer = document.createElement('div');
  chartContainer.style.cssText = 'width: 900px; height: 300px';
  document.body.append(chartContainer);
  const times = Array.from({ length: 5 }, () => {
    const start = performance.now();
    const categories = ['Team', ['Day', 'DATE']] as const;
    const chartOptions = build({ categories, metrics: ['Hours'], is_stacked: true }, rows);
    const chart = createChart({ chartOptions, chartContainer });
    // Asking for the size forces the browser to do the layout now, so it falls within the measured
    // time.
    chartContainer.getBoundingClientRect();
    const time = performance.now() - start;
    chart.destroy();
    return time;
  });
  chartContainer.remove();
  // The first of the five runs is dropped as a warm-up, and the slowest of the other four counts.
  return `${Math.round(Math.max(...times.slice(1)))} ms at most`;
}

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, {
  measurements: { 'From 1,000 rows to a stacked chart': measureStacks },
});
