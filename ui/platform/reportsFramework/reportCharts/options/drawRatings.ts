/*
 * Draws charts of ratings as lines, pies and bars. Each drawing lets `drawPlot` build the options
 * from the same input, then spreads them and replaces the axes, labels or tooltips that ratings
 * need differently. The order of the spreads matters, as the later values win. In the other
 * direction, `readPress` turns a clicked point back into a category and its value.
 */
import { localize } from '@tovu/i18n';
import type { ChartPoint } from '../../../charts/Chart';
import { MARKER_SYMBOLS } from '../../../charts/chartTypeCatalog';
import { addPercentSign, formatNumber } from '../../../core/numbers/numberFormatUtils';
import { roundToText } from '../../../core/numbers/numberUtils';
import { escapeText } from '../../../core/text/escapeText';
import { COLON } from '../../../core/text/punctuation';
import { getChartHeight } from '../model/layoutChartSettings';
import { drawPlot } from './drawPlot';
import { type ChartDrawing, createAxis, pairCategories } from './optionsInput';
import '../model/texts';

const PERCENT = { min: 0, max: 100 };

/** Draws ratings over time. The tooltip says what each number means. */
export const tendencyLines: ChartDrawing = {
  draw(input) {
    const options = drawPlot('line', input);
    // All axes range from 0 to 100, so only the first one has labels.
    const [first, ...others] = [options.yAxis ?? []].flat();
    // The series refer to their axes by index, so the axes keep the order that `drawPlot` gave
    // them and the additional one for the trend comes last.
    const same = [...others, createAxis(localize('reports.tendency'))].map((axis) => ({
      ...axis,
      ...PERCENT,
      title: { ...axis.title, enabled: false },
      labels: { enabled: false },
    }));
    return {
      ...options,
      yAxis: [{ ...first, ...PERCENT }, ...same],
      tooltip: {
        shared: true,
        // The tooltip is shared, so `points` holds the points of the lines at the same category,
        // and each adds a row below the heading.
        formatter: ({ point, points }) =>
          `<b>${escapeText(point.category)}</b>${points.map(writeRating).join('')}`,
      },
    };
  },
  readPress: ({ category }, { chartSetting }) =>
    pairCategories(chartSetting.categories, [category]),
};

/**
 * Writes the point's key after the series name, not its number. Names and keys are escaped because
 * the tooltip is markup.
 */
function writeRating({ series, color, key }: ChartPoint) {
  const symbol = MARKER_SYMBOLS[series.symbol as keyof typeof MARKER_SYMBOLS];
  const mark = `<span style="color: ${escapeText(color)}">${symbol};</span>`;
  return `<br/>${mark} ${escapeText(series.name)}${COLON} ${escapeText(key)}`;
}

/**
 * Rounds first, so 33.3333 becomes 33.33 with a percent sign.
 */
const writePercent = (value: number) => addPercentSign(formatNumber(roundToText(value, 2)));

/**
 * The label distance is 10 at height 1, 0 at height 2 and -10 at height 3. The tooltip text comes
 * ready-made with each point, and is empty if there is none.
 */
export const metricPie: ChartDrawing = {
  draw(input) {
    const options = drawPlot('pie', input, writePercent);
    // The higher the chart, the nearer its labels are to the pie.
    const distance = 20 - 10 * getChartHeight(input.chartSetting);
    return {
      ...options,
      series: options.series?.map((one) => ({
        ...one,
        dataLabels: { distance },
        tooltip: { valueDecimals: 2, valueSuffix: '%' },
      })),
      tooltip: { formatter: ({ point }) => String(point.options.tooltip ?? '') },
    };
  },
  readPress: ({ key }, { chartSetting }) => pairCategories(chartSetting.categories, [key]),
};

/**
 * The horizontal axis of `drawPlot` is replaced, because here the positions are the chart's
 * categories themselves. A press at position 1 on the segment "Good" therefore gives the second
 * category with the value "Good", and a position without a category gives an empty list.
 */
const drawRatingBars = (kind: 'column' | 'bar'): ChartDrawing => ({
  draw(input) {
    const options = drawPlot(kind, input);
    const title = input.chartSetting.show_category_title ? localize('reports.metrics') : '';
    return {
      ...options,
      xAxis: [createAxis(title, { categories: input.categories.map(String) })],
      tooltip: { shared: false, formatter: ({ series }) => String(series.options.tooltip ?? '') },
    };
  },
  // Each bar stands for a category, and each of its segments for one of the category's values.
  readPress: ({ x, series }, { chartSetting }) =>
    pairCategories(chartSetting.categories.slice(x, x + 1), [series.name]),
});

export const ratingColumns = drawRatingBars('column');
export const ratingBars = drawRatingBars('bar');
