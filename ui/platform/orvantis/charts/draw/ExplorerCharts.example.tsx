/*
 * Draws sample charts of the pivot explorer from test data, to look at chart types and display
 * settings side by side. Nearly all go through Sample, which builds a chart model from a slice and
 * settings and gives it to InsightsExplorerChart. The last one passes an error instead of a model.
 * The slices and visibility flags are shared constants, which samples extend by spreading and do
 * not change.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import type {
  ChartDisplaySettings,
  PivotChartType,
  ThresholdSettings,
} from '../../contract/chartRecords';
import type { PivotSlice } from '../../contract/tableRecords';
import { createTestTable } from '../../table/createTestTable';
import { createExampleModel } from './exampleCharts';
import { InsightsExplorerChart } from './InsightsExplorerChart';
import '../../rules/texts';

/**
 * Labels with dimension names are off here, so samples that want them switch them on themselves.
 */
const ALL = {
  dimensionsTitle: true,
  metricsTitle: true,
  dimensionsLabel: false,
  metricsLabel: true,
  legend: true,
};
const DEPARTMENTS = [{ uniqueName: 'Department' }];
const YEARS = [{ uniqueName: 'WorkDateSplit.Year' }];
const MONTHS = [{ uniqueName: 'WorkDateSplit.Month' }];
const sum = (uniqueName: string) => ({ uniqueName, aggregation: 'sum' });

interface SampleProps {
  type: PivotChartType;
  slice: PivotSlice;
  displaySettings?: ChartDisplaySettings;
  thresholdSettings?: ThresholdSettings;
}

function Sample({ type, slice, displaySettings, thresholdSettings }: SampleProps) {
  // The settings become part of the stored chart in the model, which is where the threshold is
  // read from when drawing. A new model draws the chart anew, so it is kept while the props stay
  // the same objects.
  const chartModel = useMemo(
    () =>
      createExampleModel(createTestTable(), type, { slice, displaySettings, thresholdSettings }),
    [type, slice, displaySettings, thresholdSettings],
  );
  // The chart is 100% high, so it needs a parent with a fixed height.
  return (
    <div style={{ height: 400 }}>
      <InsightsExplorerChart containerId={`example-${type}`} chartModel={chartModel} />
    </div>
  );
}

const HOURS = { rows: DEPARTMENTS, measures: [sum('Hours')] };
const HOURS_BY_YEAR = { ...HOURS, columns: YEARS };
const HOURS_AND_COST = { rows: DEPARTMENTS, measures: [sum('Hours'), sum('Cost')] };

/**
 * Metric and aggregation must both match a measure of the slice, or no line is drawn. That is why
 * the samples sum their measures too.
 */
const threshold = (metric: string, value: number): ThresholdSettings => ({
  metric,
  aggregation: 'sum',
  condition: { value, color: '#b51e00' },
  displaySettings: { showTitle: true, showMetricLabel: true, showValue: true, title: 'Budget' },
});

export const Column = () => (
  <Sample type="column" slice={HOURS_BY_YEAR} thresholdSettings={threshold('Hours', 1200)} />
);

export const ColumnOfTwoMetrics = () => (
  <Sample
    type="column"
    slice={HOURS_AND_COST}
    displaySettings={{ visibility: ALL }}
    thresholdSettings={threshold('Cost', 30_000)}
  />
);

/**
 * Both metrics move to the first axis, whose title then joins the two names with a comma.
 */
export const OneAxis = () => (
  <Sample
    type="column"
    slice={HOURS_AND_COST}
    displaySettings={{ visibility: ALL, isOneAxis: true }}
  />
);

/**
 * In a stack, the department's or month's name is written once, on the first visible series with a
 * value there, while each part keeps its own number.
 */
export const Stacked = () => (
  <Sample
    type="column"
    slice={{ rows: MONTHS, columns: DEPARTMENTS, measures: [sum('Hours')] }}
    displaySettings={{ visibility: { ...ALL, dimensionsLabel: true }, isStacked: true }}
  />
);

export const Bar = () => (
  <Sample
    type="bar"
    slice={HOURS_BY_YEAR}
    displaySettings={{ visibility: ALL }}
    thresholdSettings={threshold('Hours', 850)}
  />
);

export const Line = () => (
  <Sample type="line" slice={{ rows: MONTHS, columns: DEPARTMENTS, measures: [sum('Cost')] }} />
);

/**
 * The rows give the bars, and the columns give the details: a click on a department shows its
 * employees.
 */
export const DrillDown = () => (
  <Sample
    type="vertical_drillable_bar"
    slice={{ ...HOURS, columns: [{ uniqueName: 'Employee' }] }}
    displaySettings={{ visibility: ALL }}
    thresholdSettings={threshold('Hours', 900)}
  />
);

export const LyingDrillDown = () => (
  <Sample
    type="horizontal_drillable_bar"
    slice={{ ...HOURS, columns: [{ uniqueName: 'Employee' }] }}
  />
);

export const Pie = () => (
  <Sample
    type="pie"
    slice={HOURS}
    displaySettings={{ visibility: { ...ALL, dimensionsLabel: true } }}
  />
);

/**
 * Hours run along the horizontal axis and Cost along the vertical one, so the threshold of 8000
 * belongs to the vertical axis. The departments form the series, which gives the legend its use.
 */
export const Scatter = () => (
  <Sample
    type="scatter"
    slice={{
      rows: [{ uniqueName: 'Employee' }],
      columns: DEPARTMENTS,
      measures: [sum('Hours'), sum('Cost')],
    }}
    thresholdSettings={threshold('Cost', 8000)}
  />
);

/**
 * Overtime, the third metric, sets the size of the dots. With no second dimension the legend stays
 * hidden, although ALL asks for it.
 */
export const Bubble = () => (
  <Sample
    type="bubble"
    slice={{
      rows: [{ uniqueName: 'Employee' }],
      measures: [sum('Hours'), sum('Cost'), sum('Overtime')],
    }}
    displaySettings={{ visibility: { ...ALL, metricsLabel: false, dimensionsLabel: true } }}
    thresholdSettings={threshold('Hours', 200)}
  />
);

/**
 * Hours set the size of the tiles and Cost their colour.
 */
export const TreeMap = () => (
  <Sample
    type="treemap"
    slice={{ rows: [{ uniqueName: 'Employee' }], measures: [sum('Hours'), sum('Cost')] }}
    displaySettings={{ visibility: { ...ALL, dimensionsLabel: true } }}
  />
);

export const NotEnoughFields = () => (
  <InsightsExplorerChart
    containerId="example-missing"
    error={{ type: 'bubble', template: localize('charts.chartWarningMessage') }}
  />
);
