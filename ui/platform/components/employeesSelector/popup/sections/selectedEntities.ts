import type {
  SelectorCounters,
  SelectorRowType,
} from '../../../../services/selectorLists/selectorTypes';
import type { TableSortItem } from '../../../table/TableColumn';
import type { ExpandableType } from '../selection/confirmations';
import '../texts';

/** An entry of an employee selection, such as a group. Its fields depend on its kind. */
export interface SelectedEntity {
  account_id?: string | number;
  id?: string | number;
  type?: string;
  name?: string;
  is_deleted?: boolean;
  _links?: { edit?: unknown };
  [field: string]: unknown;
}

interface EntityColumn {
  name: string;
  /** The text key of the column's label. */
  label: string;
  isTransformOnMobile?: boolean;
  isHiddenIfEmpty?: boolean;
  read?: (row: SelectedEntity) => string;
}

interface SelectedEntitiesSettings {
  /** The text key of the table's title. */
  title: string;
  /** The text key for the buttons that remove a row. */
  removal: string;
  /** The selection's counter for records of this kind, such as groups. */
  counter: keyof SelectorCounters;
  columns: readonly EntityColumn[];
  sorting: readonly TableSortItem[];
  /** Set if entries such as groups can be replaced with the employees in them. */
  expandedAs?: ExpandableType;
}

const onMobile = { isTransformOnMobile: true };
const optional = { ...onMobile, isHiddenIfEmpty: true };

const readEmployer = ({ ein }: SelectedEntity) =>
  String((ein as { display_name?: string } | null | undefined)?.display_name ?? '');

const byTypeAndName = (typeLabel: string, countLabel: string): readonly EntityColumn[] => [
  { name: 'type_name', label: typeLabel },
  { name: 'name', label: 'core.name', ...onMobile },
  { name: 'num_members', label: countLabel, ...onMobile },
  { name: 'description', label: 'core.description', ...onMobile },
];

/** The table for each kind of record in a selection of employees, such as groups. */
export const selectedEntities: Record<SelectorRowType, SelectedEntitiesSettings> = {
  employees: {
    title: 'core.employees',
    removal: 'core.removeEmployee',
    counter: 'visible_items',
    columns: [
      { name: 'display_name', label: 'core.employeesSelectorColumnsFullName' },
      { name: 'employee_id', label: 'employee.employee_id', ...optional },
      { name: 'username', label: 'employee.username', ...optional },
      { name: 'ein', label: 'core.ein', ...optional, read: readEmployer },
    ],
    sorting: [{ name: 'display_name' }],
  },
  lists: {
    title: 'core.employeesSelectorSavedLists',
    removal: 'core.removeList',
    counter: 'visible_saved_lists',
    columns: [
      { name: 'name', label: 'reports.listName' },
      { name: 'num_members', label: 'core.numberOfEmployees', ...onMobile },
    ],
    sorting: [{ name: 'name' }],
    expandedAs: 'lists',
  },
  groups: {
    title: 'core.employeesSelectorCompanyGroups',
    removal: 'core.removeGroup',
    counter: 'visible_groups',
    columns: byTypeAndName('core.type', 'core.numberOfMembers'),
    sorting: [{ name: 'type_name' }],
    expandedAs: 'groups',
  },
  profiles: {
    title: 'core.employeesSelectorCompanyProfiles',
    removal: 'core.removeProfile',
    counter: 'visible_profiles',
    columns: byTypeAndName('core.profilePolicy', 'core.numberOfEmployees'),
    sorting: [{ name: 'type_name' }],
    expandedAs: 'profiles',
  },
  serviceaccounts: {
    title: 'core.serviceAccounts',
    removal: 'core.removeServiceAccount',
    counter: 'visible_service_accounts',
    columns: [
      { name: 'username', label: 'employee.username' },
      { name: 'external_id', label: 'core.externalId', ...optional },
      { name: 'category_name', label: 'core.categoryName', ...optional },
      { name: 'category_type', label: 'core.categoryType', ...optional },
    ],
    sorting: [{ name: 'username' }],
  },
  oauthapplications: {
    title: 'core.oauthAccounts',
    removal: 'core.removeOauthAccount',
    counter: 'visible_oauth_accounts',
    columns: [
      { name: 'application_name', label: 'core.applicationName' },
      { name: 'client_id', label: 'core.clientId', isHiddenIfEmpty: true },
      { name: 'security_profile', label: 'core.securityProfile' },
    ],
    sorting: [{ name: 'application_name', isDescending: true }],
  },
};

/** Returns the text of a table cell. The text is empty only for a missing value, not for 0. */
export const readCell = (row: SelectedEntity, { name, read }: EntityColumn) =>
  read ? read(row) : String(row[name] ?? '');

export const listShownColumns = (
  columns: readonly EntityColumn[],
  rows: readonly SelectedEntity[],
) =>
  columns.filter(
    (column) =>
      !column.isHiddenIfEmpty ||
      rows.some((row) => !['', '0', 'false'].includes(readCell(row, column))),
  );
