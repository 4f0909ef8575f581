import type { ComponentType } from 'react';
import type { Chart } from '../../../charts/Chart';
import type { PivotChartRecord } from '../../contract/chartRecords';
import type { TableApi } from '../../contract/TableApi';
import type { ChartModel } from '../../rules/chartModel';
import type { ChartWarning } from '../../rules/chartWarning';

export interface TableChartProps {
  /** Of the element in which it is drawn. */
  containerId: string;
  chartModel?: ChartModel;
  /** It takes the table's place. */
  isIeTable: true;
  /** Why there is no chart. */
  error?: ChartWarning | null;
  onChartRendered: (chart: Chart) => void;
}

interface ChartSettingsRequest {
  chart: PivotChartRecord;
  chartModel?: ChartModel;
  tableApi: TableApi;
  /** Gets only what has changed. */
  onUpdatePivotChart: (charts: Partial<PivotChartRecord>[]) => Promise<void>;
}

/** What draws and edits the table's chart. Without the first, the table can't be shown as one. */
export const tableChartSlot: {
  Chart?: ComponentType<TableChartProps>;
  openSettings?: (request: ChartSettingsRequest) => unknown;
} = {};
