import type {
  SelectorCounters,
  SelectorRowType,
} from '../../../../services/selectorLists/selectorTypes';
import type { TableSortItem } from '../../../table/TableColumn';
import type { ExpandableType } from '../selection/confirmations';
import '../texts';

/** A row of what the selection holds; which fields it has depends on its kind. */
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
  /** The key of the label. */
  label: string;
  isTransformOnMobile?: boolean;
  isHiddenIfEmpty?: boolean;
  read?: (row: SelectedEntity) => string;
}

interface SelectedEntitiesSettings {
  /** The key of the title. */
  title: string;
  /** The key of what its rows' buttons say. */
  removal: string;
  /** The counter that says whether there are any. */
  counter: keyof SelectorCounters;
  columns: readonly EntityColumn[];
  sorting: readonly TableSortItem[];
  /** Where employees can take their place: what they are called then. */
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

/** The tables of what a selection holds, in their order. */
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

/** Empty only where there is nothing: 0 is something to read. */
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
