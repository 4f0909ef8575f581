import type { FilterPanelRequest } from '../controls/PivotFilters';
import type { TableApi } from '../contract/TableApi';
import type { PivotSliceMeasure } from '../contract/tableRecords';
import { openLayoutOptions } from '../popups/layout/openLayoutOptions';

interface FieldsListRequest {
  tableApi: TableApi;
  /** The table has another layout, with these metrics. */
  onApply?: (metrics: readonly PivotSliceMeasure[], isChanged: boolean) => void;
  onOpenGuidedAnalysis?: () => void;
}

/** What opens the popups that change the table. A control whose popup is missing isn't drawn. */
interface TablePopups {
  openLayoutOptions: (tableApi: TableApi) => unknown;
  openFieldsList?: (request: FieldsListRequest) => unknown;
  openFilterPanel?: (request: FilterPanelRequest) => unknown;
  openHeaderFilter?: (request: { tableApi: TableApi; uniqueName: string; button: HTMLElement }) => unknown;
  /** Begins with a metric, if one is given. */
  openFormatMetrics?: (request: { tableApi: TableApi; measureUniqueName?: string }) => unknown;
  openConditionalFormatting?: (request: { tableApi: TableApi }) => unknown;
  openCalculatedMetric?: (request: { tableApi: TableApi; measure?: PivotSliceMeasure }) => unknown;
}

export const tablePopups: TablePopups = { openLayoutOptions };
