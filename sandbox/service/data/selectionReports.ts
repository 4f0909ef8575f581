/*
 * Builds lookup reports that list the records a selection of employees could still take in. One
 * factory turns a kind of entity and its columns into a report, and the exported map files the
 * results under report paths. On a request, the selection's held keys are compared with the
 * entities listed for the session, and what is left becomes rows.
 */
import { getEmployer } from './companies';
import type { LookupColumn, LookupReport } from './lookupReports';
import { type EntityKind, getSelection, listEntities } from './selections';

/** What a selection can take in, and lacks. */
const ofSelection = (kind: EntityKind, columns: LookupColumn[]): LookupReport => ({
  columns,
  // Drops entities that the selection holds, that are deleted, or that belong to another employer;
  // an empty or missing `CompanyEINId` lets all employers through, while a given one also drops
  // entities without an `ein_id`. Selection 2 starts with employees 1004 and 1006, so neither gets
  // a row. The employer's name is spread last, so it replaces any `ein` read from the record.
  listRows: (service, request, { EmployeeSelectorId, CompanyEINId }) => {
    const { held } = getSelection(service, EmployeeSelectorId);
    const entities = listEntities(service, service.sessions.require(request), kind);
    return entities
      .filter(
        ({ key, ein_id, isDeleted }) =>
          !held[kind].has(key) && !isDeleted && (!CompanyEINId || ein_id === Number(CompanyEINId)),
      )
      .map(({ key, title, ein_id, record }) => ({
        ...{ row_id: key, row_desc: title },
        cells: {
          ...Object.fromEntries(columns.map(({ name }) => [name, Reflect.get(record, name)])),
          ...(ein_id && { ein: getEmployer(ein_id).display_name }),
        },
      }));
  },
});

/**
 * Each `name` is both the property read from the record and the key of the cell, so it must match
 * the record's spelling.
 */
const GROUP_COLUMNS: LookupColumn[] = [
  { name: 'name', label: 'Name' },
  { name: 'type_name', label: 'Kind' },
  { name: 'num_members', label: 'Members', alignment: 'right' },
  { name: 'description', label: 'Description' },
];

/** The reports that are about a selection, where it is named in their parameters. */
export const selectionReports: Record<string, LookupReport> = {
  'company/selectors/EmployeeList_Missing': ofSelection('employees', [
    { name: 'display_name', label: 'Employee' },
    { name: 'employee_id', label: 'Employee number' },
    { name: 'username', label: 'User name' },
    { name: 'ein', label: 'Employer' },
  ]),
  'company/selectors/AccountGroups': ofSelection('groups', GROUP_COLUMNS),
  'company/selectors/CompanyProfiles': ofSelection('profiles', GROUP_COLUMNS),
  'company/selectors/SavedEmployeeLists': ofSelection('lists', [
    { name: 'name', label: 'List' },
    { name: 'num_members', label: 'Members', alignment: 'right' },
  ]),
  'company/selectors/ServiceAccountList_Missing': ofSelection('serviceaccounts', [
    { name: 'username', label: 'User name' },
    { name: 'category_name', label: 'Category' },
  ]),
  'company/selectors/OAuthAccountList_Missing': ofSelection('oauthapplications', [
    { name: 'application_name', label: 'Application' },
    { name: 'security_profile', label: 'Security profile' },
  ]),
};
