/*
 * Describes the report of a cost center's employees: which report to run, which columns to request
 * and search, and what the button and the popup say. `withReportPopup` turns this into a cell
 * converter and calls the functions with the properties of the cell. The same column constants
 * serve as requested fields, table columns, searchable columns and row key, so the parts can't
 * drift apart.
 */
import { localize } from '@tovu/i18n';
import { readField, type TableColumn } from '../../../../../components/table/TableColumn';
import { withReportPopup } from './withReportPopup';
import '../texts';

interface CostCenterCell {
  CostName?: string;
  CostId?: string | number;
  TreeRootId?: string | number;
}

/**
 * The order of the entries is the order in which the columns are requested, since
 * `getReportColumns` takes the values of this object.
 */
export const EMPLOYEE_REPORT_COLUMNS = {
  ID: 'EmplEmployeeId',
  FIRST_NAME: 'EmplFirstName',
  LAST_NAME: 'EmplLastName',
  USERNAME: 'EmplUserName',
  STATUS: 'EmplStatusName',
  EIN: 'EmplEIN',
} as const;
const { ID, FIRST_NAME, LAST_NAME, USERNAME, STATUS, EIN } = EMPLOYEE_REPORT_COLUMNS;

/**
 * Runs when the popup opens, so the labels are looked up then and not when the module loads.
 */
const listColumns = (): TableColumn[] => [
  { name: FIRST_NAME, label: localize('core.firstName'), isSortable: true },
  { name: LAST_NAME, label: localize('core.lastName'), isSortable: true },
  {
    name: EIN,
    label: localize('core.ein'),
    isSortable: true,
    isTransformOnMobile: true,
    cellRender: ({ data }) => readLabel(readField(data, EIN)),
  },
  ...[
    { name: ID, label: localize('core.employeeId') },
    { name: USERNAME, label: localize('employee.username') },
    { name: STATUS, label: localize('employee.status') },
  ].map((column) => ({ ...column, isSortable: true, isTransformOnMobile: true })),
];

/** The service sends an employer as a text, or as a link whose label is the name. */
function readLabel(value: unknown) {
  // `null` and `undefined` would make the destructuring throw, so an empty object replaces them.
  const { properties } = (value ?? {}) as { properties?: { label?: string } };
  // Both `{ properties: { label: 'Halden' } }` and the text 'Halden' give 'Halden'. An object
  // without a label must not reach `String`, which would show it as '[object Object]'.
  return properties?.label ?? (typeof value === 'object' ? '' : String(value ?? ''));
}

/** Adds a button to each cost center of a report, which opens a report of its employees. */
export const ViewCostCenterAccountsConverter = withReportPopup<CostCenterCell>({
  // The search service passes the address through `encodeURI`, which turns `|` into `%7C`.
  // Encoding it here too would give `%257C`.
  getReportApi: ({ CostName, CostId, TreeRootId }) => ({
    endpoint: '/ui/reports/;company|cc|ViewAccountsWithDefaultCostCenter;/execution',
    parameters: { CostName, CostId, TreeRootId },
  }),
  getReportColumns: () => Object.values(EMPLOYEE_REPORT_COLUMNS),
  getTableSettings: () => ({ columns: listColumns(), rowKey: ID }),
  // The popup starts with a search in the first name, as that is the first entry.
  getSearchableColumns: () => [FIRST_NAME, LAST_NAME, EIN],
  // The default keeps a missing name from appearing in the title as 'undefined'.
  getTitle: ({ CostName = '' }) =>
    `${localize('reports.viewAccountsOfCostCenter.title')} - ${CostName}`,
  getButtonLabel: () => localize('reports.viewAccountsOfCostCenter.actionTooltip'),
  getButtonIcon: () => 'icon-team',
  trackingIds: {
    BTN: '7ed8fec2-b7d3-43c6-aeea-2800711366d5',
    BTN_HYBRID: 'cda15f12-a350-490b-ade7-00dfb5a6cd27',
  },
});
