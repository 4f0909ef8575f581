/*
 * Chooses the function that makes a chart's categories and series by the exact, upper-case chart
 * type, and puts a limit on the number of rows in front of it. The lookup happens once, when the
 * transform is created, while the limit is checked at each call of `transformData`.
 */
import { isMetricChart, MAX_CHART_DATA_POINTS } from '../model/chartConstants';
import { transformEmployeeHistory, transformMetricHistory } from './transformHistory';
import { type TransformData, tooMuch } from './transformInput';
import { transformHeatMap, transformTalentMatrix } from './transformMatrix';
import { transformMetricBars, transformMetricPie } from './transformRatings';
import { transformRows } from './transformRows';

const TRANSFORMS = new Map<string, TransformData>([
  ['VBAR', transformRows],
  ['HBAR', transformRows],
  ['LINE', transformRows],
  ['PIE', transformRows],
  ['HEATMAP', transformHeatMap],
  ['EMHLINE', transformEmployeeHistory],
  ['MHGLINE', transformMetricHistory],
  ['METRICPIE', transformMetricPie],
  ['METRICVBAR', transformMetricBars],
  ['METRICHBAR', transformMetricBars],
  ['TALENTMATRIX', transformTalentMatrix],
]);

/** Makes the categories and series of a chart from its rows, by the chart's type. */
export const ChartDataTransformFactory = {
  /** Returns `undefined` for an unknown chart type. */
  createTransform(chartType: string): { transformData: TransformData } | undefined {
    const transform = TRANSFORMS.get(chartType);
    if (!transform) {
      console.warn(`${chartType} is unknown chart type`);
      return undefined;
    }
    return {
      transformData(input) {
        // The check comes before the transform, so that too many rows cost no work. The comparison
        // is strict: exactly `MAX_CHART_DATA_POINTS` rows are still passed on, one more is not.
        const isMuch = input.chartData.length > MAX_CHART_DATA_POINTS && !isMetricChart(chartType);
        return isMuch ? tooMuch(MAX_CHART_DATA_POINTS) : transform(input);
      },
    };
  },
};
