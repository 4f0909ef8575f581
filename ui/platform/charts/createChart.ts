import { User } from '@tovu/runtime';
import type { ChartOptions } from './ChartOptions';
import { chartTheme } from './chartTheme';
import { drawChart } from './drawChart';
import { mergeOptions } from './model/mergeOptions';

interface ChartRequest {
  chartOptions?: ChartOptions | null;
  chartContainer?: HTMLElement | null;
  /** The classes of the theme's switches. */
  brandingModifiers?: Record<string, boolean>;
}

/** Lays the caller's tree over the defaults and the user's notation, and draws it. */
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

/** Read anew for each chart: the user's can change. */
const readNumberSigns = () => ({
  thousandsSep: User.locale?.group_separator ?? '',
  decimalPoint: User.locale?.decimal_separator || '.',
});
