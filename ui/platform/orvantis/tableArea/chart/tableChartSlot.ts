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

/** What edits the table's chart. Until it is there, that isn't offered. */
export const tableChartSlot: {
  openSettings?: (request: ChartSettingsRequest) => unknown;
} = {};
