import type { ComponentType } from 'react';
import type { PivotChartRecord } from '../../orvantis/contract/chartRecords';
import type { PivotFieldMapping } from '../../orvantis/contract/fieldMapping';
import type { TableApi } from '../../orvantis/contract/TableApi';
import type { MetricFormat } from '../../orvantis/contract/tableRecords';
import type { ExplorerCharts } from './ExplorerCharts';
import type { ExplorerData } from './useExplorerData';

export interface ChartsListProps {
  charts: readonly PivotChartRecord[];
  tableApi: TableApi;
  /** True until the table has its first data. */
  isChartSettingsLoading: boolean;
  isReadOnly: boolean;
  isContentDirty: boolean;
  onSetIsContentDirty: (isDirty: boolean) => void;
  isChartsListFullScreen: boolean;
  onToggleIsChartsListFullScreen: () => void;
  spotlightId?: number;
  onToggleSpotlight: (chartId?: number) => void;
  exportSettings: ExplorerData['exportSettings'];
  metaFields: PivotFieldMapping;
  formats: readonly MetricFormat[];
  /** Takes only what changes; rejects with the reason when it is refused. */
  onUpdatePivotChart: ExplorerCharts['update'];
  /** Opens the list of all charts. */
  onSelectCharts: () => void;
}

/** What stands on the page once it is there. */
export const explorerParts: {
  ChartsList?: ComponentType<ChartsListProps>;
} = {};
