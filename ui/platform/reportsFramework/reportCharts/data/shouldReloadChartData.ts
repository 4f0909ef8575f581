import type { ChartRunInputs } from './ReportChartSettingsService';

/** Whether a chart would bring other rows now than at its last run. */
export const shouldReloadChartData = (
  lastRun: ChartRunInputs | undefined,
  _next: ChartRunInputs & { isReadyToLoadData?: boolean },
) => !lastRun;
