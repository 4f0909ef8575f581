import { User } from '@tovu/runtime';
import type { ChartOptions } from './ChartOptions';
import { chartTheme } from './chartTheme';
import { drawChart } from './drawChart';
import { mergeOptions } from './model/mergeOptions';

interface ChartRequest {
  chartOptions?: ChartOptions | null;
  chartContainer?: HTMLElement | null;
  /** Whether each modifier of the theme is on, such as rounded corners, by class name. */
  brandingModifiers?: Record<string, boolean>;
}

/** Draws a chart from the given options, the defaults and the user's number format. */
export function createChart({ chartOptions, chartContainer, brandingModifiers }: ChartRequest) {
  if (!chartContainer) throw new Error('chart container not found');
  const options = mergeOptions(
    chartTheme.DEFAULT_CHART_OPTIONS,
    { lang: readNumberSigns() },
    chartOptions,
    chartTheme.getBrandingChartOptions(brandingModifiers),
  );
  return drawChart(chartContainer, options);
}

/** Read again for each chart, since the user can change the number format. */
const readNumberSigns = () => ({
  thousandsSep: User.locale?.group_separator ?? '',
  decimalPoint: User.locale?.decimal_separator || '.',
});
