import type { ReportChartSetting } from './chartRecords';

interface Charts {
  chartSettings?: readonly ReportChartSetting[];
  maxChartsPerReport?: number;
}

/** Hides charts if the view has too many: only those that the system has added, from the end. */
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
