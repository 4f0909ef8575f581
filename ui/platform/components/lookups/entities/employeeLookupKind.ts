import {
  EmployeeLookupService,
  type EmployeeRow,
  type EmployerRecord,
} from '../../../services/lookups/EmployeeLookupService';
import type { ListSearch } from '../../../services/lookups/searchList';
import type { LookupTableSettings } from '../lookupTable';
import { createColumns } from './columns';
import { type LookupKind, searchOnService } from './LookupKind';
import '../texts';

/** An employee among suggestions and in the table. */
interface EmployeeOption
  extends Pick<EmployeeRow, 'first_name' | 'last_name' | 'username' | 'employee_id'> {
  value: EmployeeRow['account_id'];
  label: string;
  /** The employer's name. `ein_info` is the employer's record. */
  ein?: string;
  ein_info?: EmployerRecord;
}

export interface EmployeeValue {
  account_id?: EmployeeRow['account_id'];
  display_name?: string;
  ein?: EmployerRecord;
}

export interface EmployeeScope {
  /** Search parameters that limit which employees can be found. */
  filter?: object;
  /** Replaces the search in the list of all employees. */
  getEmployees?: (
    search: ListSearch,
  ) => Promise<{ employees: readonly EmployeeRow[]; totalCount?: number }>;
  /** Whether the lookup's value contains the selected employee's employer (EIN), not only the employee. */
  canSelectEINInfo?: boolean;
}

/** Columns of the table of employees that are shown if any row has their field. */
const FURTHER_COLUMNS = createColumns(
  { employee_id: 'employee.employee_id', username: 'employee.username', ein: 'employee.ein' },
  { isSortable: true, isTransformOnMobile: true },
);

export const EMPLOYEE_LOOKUP_FIELDS = {
  LABEL: 'label',
  VALUE: 'value',
  DISPLAY_NAME: 'display_name',
  ACCOUNT_ID: 'account_id',
  TABLE_SETTINGS: {
    columns: createColumns({ label: 'core.employeeName' }, { isSortable: true }),
    rowKey: 'value',
    highlightColumns: ['label'],
  },
} as const satisfies Record<string, string | LookupTableSettings>;

function toEmployeeOption({ account_id, display_name, ein, ...row }: EmployeeRow) {
  const { username, employee_id, first_name, last_name } = row;
  const option: EmployeeOption = { value: account_id, label: display_name };
  Object.assign(option, dropMissing({ username, employee_id, first_name, last_name }));
  return ein ? { ...option, ein: ein.display_name, ein_info: ein } : option;
}

/** Removes missing fields, since a column is shown for each field that any row has, even an empty one. */
const dropMissing = (fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

export const employeeLookupKind: LookupKind<EmployeeOption, EmployeeValue, EmployeeScope> = {
  valueField: 'value',
  labelField: 'label',
  toRow: ({ account_id, display_name, ein }) => ({
    value: account_id,
    label: display_name,
    ein_info: ein,
  }),
  toValue: ({ value, label, ein_info }, { canSelectEINInfo }) => ({
    account_id: value,
    display_name: label,
    ...(canSelectEINInfo && ein_info && { ein: ein_info }),
  }),
  scope: ['filter'],
  describeTable(rows) {
    const { columns, highlightColumns, rowKey } = EMPLOYEE_LOOKUP_FIELDS.TABLE_SETTINGS;
    const further = FURTHER_COLUMNS.filter(({ name }) => rows.some((row) => name in row));
    return {
      rowKey,
      columns: [...columns, ...further],
      highlightColumns: [...highlightColumns, ...further.map(({ name }) => name)],
    };
  },
  ...searchOnService<EmployeeOption, EmployeeScope>({
    getFilter: ({ filter }) => filter,
    async load(search, { getEmployees = EmployeeLookupService.getEmployees }) {
      const { employees, totalCount } = await getEmployees(search);
      return { rows: employees.map(toEmployeeOption), total: totalCount };
    },
  }),
};
