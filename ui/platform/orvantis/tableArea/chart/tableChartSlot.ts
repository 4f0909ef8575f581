import type { ComponentType } from 'react';
import type { PivotChartRecord } from '../../contract/chartRecords';
import type { TableApi } from '../../contract/TableApi';
import type { ChartModel } from '../../rules/chartModel';

interface ChartSettingsRequest {
  chart: PivotChartRecord;
  chartModel?: ChartModel;
  tableApi: TableApi;
  /** Gets only what has changed. */
  onUpdatePivotChart: (charts: Partial<PivotChartRecord>[]) => Promise<void>;
}

/** What shows the table as cards, and what edits its chart. Without them, neither is offered. */
export const tableChartSlot: {
  KpiCards?: ComponentType<{ chartModel: ChartModel }>;
  openSettings?: (request: ChartSettingsRequest) => unknown;
} = {};
