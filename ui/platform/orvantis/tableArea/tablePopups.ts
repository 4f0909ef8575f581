import type { TableApi } from '../contract/TableApi';
import type { FilterPanelRequest } from '../controls/PivotFilters';
import { openFormatMetrics } from '../popups/formats/openFormatMetrics';

/** Further popups that change the table. A control whose popup is missing isn't drawn. */
export const tablePopups: {
  openFilterPanel?: (request: FilterPanelRequest) => unknown;
  /** Begins with a metric, if one is given. */
  openFormatMetrics: (request: { tableApi: TableApi; measureUniqueName?: string }) => unknown;
  openConditionalFormatting?: (request: { tableApi: TableApi }) => unknown;
} = { openFormatMetrics };
