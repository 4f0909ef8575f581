/*
 * Defines the lookups that offer records for adding to a selection, such as employees, groups or
 * saved lists. `ofSelection` makes each report from a kind of record and its columns. On each run,
 * it reads what the selection already holds, lists the entities of that kind for the signed-in
 * user and leaves out those held. The keys of `selectionReports` are report names with slashes, by
 * which a lookup is found.
 */
import { getEmployer } from '../../data/companies';
import { text } from '../../data/languages';
import type { EntityKind } from '../../data/selections';
import { getSelection, listEntities } from '../../selections';
import type { LookupColumn, LookupReport } from './LookupReport';

/** The records that can still be added to a selection. */
const ofSelection = (kind: EntityKind, columns: LookupColumn[]): LookupReport => ({
  columns,
  // An entity stays if the selection lacks it, it isn't deleted and, if `CompanyEINId` is given,
  // it has that employer. Entities without an employer therefore disappear once an employer is
  // given. Cells are read from the record by column name. The employer's name is spread last so
  // that it replaces anything the record has under `ein`.
  listRows: (service, request, { EmployeeSelectorId, CompanyEINId }) => {
    const { held } = getSelection(service, EmployeeSelectorId);
    const entities = listEntities(service, service.sessions.require(request), kind);
    return entities
      .filter(
        ({ key, ein_id, isDeleted }) =>
          !held[kind].has(key) && !isDeleted && (!CompanyEINId || ein_id === Number(CompanyEINId)),
      )
      .map(({ key, title, ein_id, record }) => ({
        row_id: key,
        row_desc: title,
        cells: {
          ...Object.fromEntries(columns.map(({ name }) => [name, Reflect.get(record, name)])),
          ...(ein_id && { ein: getEmployer(ein_id).display_name }),
        },
      }));
  },
});

/**
 * Shared by the groups and the company profiles. The names must be those of the records' fields,
 * because `ofSelection` reads the cells with them.
 */
const GROUP_COLUMNS: LookupColumn[] = [
  { name: 'name', label: text('Name', 'Name', 'Nom') },
  { name: 'type_name', label: text('Type', 'Art', 'Type') },
  { name: 'num_members', label: text('Members', 'Mitglieder', 'Membres'), alignment: 'right' },
  { name: 'description', label: text('Description', 'Beschreibung', 'Description') },
];

/** Reports of the records that can be added to a selection. The parameters contain the selection's id. */
export const selectionReports: Record<string, LookupReport> = {
  'company/selectors/EmployeeList_Missing': ofSelection('employees', [
    { name: 'display_name', label: text('Employee', 'Person', 'Personne') },
    { name: 'employee_id', label: text('Employee number', 'Personalnummer', 'Matricule') },
    { name: 'username', label: text('User name', 'Benutzername', 'Identifiant') },
    { name: 'ein', label: text('Employer', 'Arbeitgeber', 'Employeur') },
  ]),
  'company/selectors/AccountGroups': ofSelection('groups', GROUP_COLUMNS),
  'company/selectors/CompanyProfiles': ofSelection('profiles', GROUP_COLUMNS),
  'company/selectors/SavedEmployeeLists': ofSelection('lists', [
    { name: 'name', label: text('List', 'Liste', 'Liste') },
    { name: 'num_members', label: text('Members', 'Mitglieder', 'Membres'), alignment: 'right' },
  ]),
  'company/selectors/ServiceAccountList_Missing': ofSelection('serviceaccounts', [
    { name: 'username', label: text('User name', 'Benutzername', 'Identifiant') },
    { name: 'category_name', label: text('Category', 'Kategorie', 'Catégorie') },
  ]),
  'company/selectors/OAuthAccountList_Missing': ofSelection('oauthapplications', [
    { name: 'application_name', label: text('Application', 'Anwendung', 'Application') },
    {
      name: 'security_profile',
      label: text('Security profile', 'Sicherheitsprofil', 'Profil de sécurité'),
    },
  ]),
};
