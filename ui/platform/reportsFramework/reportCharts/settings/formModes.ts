import { localize } from '@tovu/i18n';
import { isSystemDefinedChart } from '../model/chartConstants';
import type { ReportChartSetting } from '../model/chartRecords';
import './texts';

/** What the form for a chart does. In the external modes, the page stores the chart, not the service. */
export const CHART_SETTINGS_FORM_MODES = {
  CREATE: 'CREATE',
  EDIT: 'EDIT',
  EXTERNAL_EDIT: 'EXTERNAL_EDIT',
  EXTERNAL_CREATE: 'EXTERNAL_CREATE',
  CLONE: 'CLONE',
} as const;
export type ChartFormMode = keyof typeof CHART_SETTINGS_FORM_MODES;

interface ChartToOpen {
  chartSetting?: ReportChartSetting;
  isExternalChangeHandling?: boolean;
}

/**
 * Whether the form creates, edits or copies a chart. The system's own charts can only be copied, except on
 * pages that store charts themselves.
 */
export function getFormMode({
  chartSetting,
  isExternalChangeHandling,
}: ChartToOpen): ChartFormMode {
  if (isExternalChangeHandling) return chartSetting ? 'EXTERNAL_EDIT' : 'EXTERNAL_CREATE';
  if (!chartSetting) return 'CREATE';
  return isSystemDefinedChart(chartSetting.id) ? 'CLONE' : 'EDIT';
}

const TITLES: Record<ChartFormMode, string> = {
  CREATE: 'reports.createChart',
  EXTERNAL_CREATE: 'reports.createChart',
  EDIT: 'reports.editChart',
  EXTERNAL_EDIT: 'reports.editChart',
  CLONE: 'reports.createACopy',
};
export const getFormTitle = (mode: ChartFormMode) => localize(TITLES[mode]);
