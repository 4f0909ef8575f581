import type { ChartChange, PivotChartRecord } from '../contract/chartRecords';
import type { TableApi } from '../contract/TableApi';
import type { ChartModel } from '../rules/chartModel';

interface ChartSettingsRequest {
  chart: PivotChartRecord;
  chartModel?: ChartModel;
  tableApi: TableApi;
  /** Gets only what has changed. */
  onUpdatePivotChart: (changes: Partial<ChartChange>[]) => Promise<void>;
}

/** Panels that change a chart. A control whose panel is missing isn't drawn. */
export const chartCardPopups: {
  openChartSettings?: (request: ChartSettingsRequest) => unknown;
} = {};
