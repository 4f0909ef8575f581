import type { ReportChartSetting } from './chartRecords';

interface Charts {
  chartSettings?: readonly ReportChartSetting[];
  maxChartsPerReport?: number;
}

/** A view may have more charts than can be shown. Those that the system added go first, from the end. */
export function hideSystemChartsWhenAmountExceedsLimit({
  chartSettings = [],
  maxChartsPerReport = Number.POSITIVE_INFINITY,
}: Charts) {
  const shown = chartSettings.filter(({ visible }) => visible !== false);
  const excess = shown.length - maxChartsPerReport;
  const hidden = excess > 0 ? shown.filter(({ system }) => system).slice(-excess) : [];
  return chartSettings.map((chart) =>
    hidden.includes(chart) ? { ...chart, visible: false } : chart,
  );
}
