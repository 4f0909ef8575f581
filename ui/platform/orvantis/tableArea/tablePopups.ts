import type { TableApi } from '../contract/TableApi';
import type { FilterPanelRequest } from '../controls/PivotFilters';

/** Further popups that change the table. A control whose popup is missing isn't drawn. */
export const tablePopups: {
  openFilterPanel?: (request: FilterPanelRequest) => unknown;
  openConditionalFormatting?: (request: { tableApi: TableApi }) => unknown;
} = {};
