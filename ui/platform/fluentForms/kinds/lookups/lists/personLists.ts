/*
 * Describes lookup lists about people and what is assigned to them, such as contacts,
 * certifications, documents, groups and profiles. Most entries are fixed data with a small filter,
 * but some work out their path from the field's name or from the current user's company. The
 * profile field entry is the most flexible: one address setting supplies both its path and part of
 * its filter, and other settings can replace its title, label and table. Its callbacks read the
 * same settings object independently and share no state.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { createColumns } from '../../../../components/lookups/entities/columns';
import { encodePath, readListAddress } from '../../../../services/lookups/encodePath';
import { BARE, type LookupFieldKind, SORTED, UNEXPLAINED } from '../LookupFieldKind';
import { markupCell } from '../markupCell';
import '../texts';

/**
 * The position is the meaning: a row's numeric source is used as the index, so source 2 shows
 * learning.selfStudy. Append new entries at the end; inserting or reordering would relabel
 * existing rows.
 */
const CERTIFICATION_SOURCES = [
  'hr.external',
  'hr.internal',
  'learning.selfStudy',
  'career.learning',
];

/**
 * The delivery policy and demographic profile lists hold this same array, so changing it in place
 * would alter both.
 */
const NAME_COLUMNS = [
  ...createColumns({ display_name: 'employee.name' }, SORTED),
  ...createColumns({ description: 'employee.description' }),
];

/** Lists about employees: their contacts, certifications, groups and profiles. */
export const personLists = {
  'contacts-lookup': {
    ...BARE,
    name: 'withContactsLookup',
    list: 'contacts',
    getFilter: ({ account_id }) => ({ account_id }),
    title: 'core.contacts',
    columns: [
      ...createColumns(
        {
          first_name: 'core.firstName',
          last_name: 'core.lastName',
          relationship: 'core.relationship',
          birthdate: 'core.birthday',
        },
        SORTED,
      ),
      ...createColumns(
        { gender: 'core.gender' },
        {
          ...SORTED,
          cellClasses: 'capitalize',
          // Lowers the text first, since the capitalize class affects first letters only: "FEMALE"
          // becomes "female" and then shows as "Female". A missing gender gives an empty cell.
          cellRender: ({ data }: { data: { gender?: string } }) => data.gender?.toLowerCase(),
        },
      ),
    ],
    keeps: ['id', 'display_name'],
  },
  'certification-lookup': {
    ...BARE,
    name: 'WithCertificationLookup',
    // An employee who enters a training selects from the employee's own certifications.
    list: (_settings, fieldName) =>
      fieldName === 'TRAINING_CERTIFICATION' ? 'certifications-ess' : 'certifications',
    title: 'core.browseAndSelectCourse',
    labelField: 'name',
    columns: [
      ...createColumns({ name: 'learning.trainingsCertificationsAddPopupTable.course' }, SORTED),
      ...createColumns({ type: 'core.type' }),
      ...createColumns(
        { description: 'learning.trainingsCertificationsAddPopupTable.description' },
        markupCell,
      ),
      ...createColumns(
        { source: 'hr.source' },
        {
          // A missing source becomes index -1, which finds nothing, so the cell stays empty and
          // localize is not called. Source 0 is a real entry, hr.external, which is why the
          // fallback uses ?? and the check is on the key, not on the number.
          cellRender({ data }: { data: { source?: number } }) {
            const key = CERTIFICATION_SOURCES[data.source ?? -1];
            return key && localize(key);
          },
        },
      ),
    ],
    highlighted: ['name'],
  },
  'document-type-lookup': {
    ...BARE,
    name: 'WithDocumentTypeLookup',
    // The path contains the current company's id, so it is built when the list is requested. As a
    // constant it would keep whatever company was known at module load.
    list: () => encodePath(['companies', User.company?.id, 'document-types']),
    title: 'core.browseAndSelectDocument',
    columns: [
      ...createColumns({ display_name: 'core.documentType' }, SORTED),
      ...createColumns(
        { description: 'core.description' },
        { isSortable: true, isTransformOnMobile: true },
      ),
    ],
  },
  checklist_single_select_lookup: {
    name: 'withChecklistSingleSelectLookup',
    list: 'checklists',
    // Passes on any parameters the field brings, as a copy. Spreading undefined adds nothing, so a
    // field without this setting gets an empty filter.
    getFilter: ({ extraQueryParams }) => ({ ...(extraQueryParams as object) }),
    title: 'core.browseAndSelectChecklist',
    columns: createColumns(
      { display_name: 'employee.name', description: 'employee.description' },
      SORTED,
    ),
  },
  delivery_policy_lookup: {
    ...BARE,
    name: 'withDeliveryPolicyLookup',
    list: 'profiles/delivery-policies',
    // The service expects the plain name type; the longer setting name exists only on the field's
    // side.
    getFilter: ({ deliveryPolicyType }) => ({ type: deliveryPolicyType }),
    title: 'core.deliveryPolicyLookup',
    columns: NAME_COLUMNS,
    highlighted: ['display_name'],
    keeps: ['id'],
  },
  'demographic-profile-lookup': {
    ...UNEXPLAINED,
    name: 'withDemographicProfileLookup',
    list: 'demographic-profiles',
    title: 'core.demographicProfileLookup',
    columns: NAME_COLUMNS,
    highlighted: ['display_name'],
    keeps: ['id'],
  },
  'security-profile-lookup': {
    ...UNEXPLAINED,
    name: 'withSecurityProfileLookup',
    list: 'security-profiles',
    title: 'core.securityProfileLookup',
    columns: [
      ...createColumns(
        {
          display_name: 'employee.name',
          authentication_level: 'employee.authenticationLevel',
        },
        SORTED,
      ),
      ...createColumns({ description: 'employee.description' }),
    ],
    highlighted: ['display_name'],
    keeps: ['id', 'display_name'],
  },
  'first-screen-lookup': {
    ...UNEXPLAINED,
    name: 'withFirstScreensLookup',
    list: 'first-screens',
    title: 'core.firstScreenLookup',
    labelField: 'name',
    columns: createColumns({ name: 'employee.name' }, SORTED),
    keeps: ['id'],
  },
  'single-select-group-lookup': {
    name: 'withGroupLookup',
    list: 'groups',
    // Limits the groups list to account groups; the hiring manager lookup in jobLists uses the
    // same list with HR_APPLICANT.
    getFilter: () => ({ object_type: 'ACCOUNT' }),
    rowsField: 'groups',
    title: 'core.browseAndSelectGroup',
    labelField: 'name',
    columns: createColumns(
      { name: 'core.name', type_name: 'core.group', num_members: 'core.numberOfMembers' },
      SORTED,
    ),
    highlighted: ['name', 'type_name'],
    keeps: ['id', 'name', 'type_name', 'num_members'],
  },
  union_lookup: {
    name: 'withUnionLookup',
    list: 'unions',
    title: 'core.unionLookupTitle',
    labelField: 'name',
    columns: createColumns({ name: 'employee.name', description: 'employee.description' }, SORTED),
    keeps: ['id'],
  },
  /** The field's settings define the path of the list, and its table. */
  hcm_profile_field_lookup: {
    ...BARE,
    name: 'withHCMProfileFieldLookup',
    // Takes only the path part of the configured address and falls back to hcm-profiles when none
    // is set. Query parameters in the address are handled by getFilter, so the two must keep
    // reading the same setting.
    list: ({ endPointUrl }) => readListAddress(endPointUrl ?? 'hcm-profiles').path,
    // Joins the address's own query with the param setting. param comes last and wins on equal
    // names: a query of { type: 'A' } with a param of { type: 'B' } filters by B. An absent param
    // adds nothing.
    getFilter: ({ endPointUrl, param }) => ({
      ...readListAddress(endPointUrl).query,
      ...(param as object),
    }),
    // A title from the settings is used as it stands and is not localized here; only the fallback
    // goes through localize.
    title: ({ popupTitle }) =>
      (popupTitle as string | undefined) ?? localize('employee.payGradeLookupTitle'),
    // The chosen name has to be a field of the rows. It affects the label only: the default
    // columns and the sort order still use display_name.
    labelField: ({ listLabelFieldName }) =>
      (listLabelFieldName as string | undefined) ?? 'display_name',
    columns: createColumns(
      { display_name: 'employee.name', description: 'employee.description' },
      SORTED,
    ),
    sortedBy: 'display_name',
    // Given tableSettings, the entry's own table is dropped except for rowKey, and both column
    // lists start empty. Settings of { columns: [a] } therefore give the columns [a] and no
    // highlighted ones, rather than a mixture with the defaults. Without the setting, the table
    // stays as defined above.
    changeTable: ({ rowKey, ...own }, { tableSettings }) => ({
      rowKey,
      ...(tableSettings
        ? { columns: [], highlightColumns: [], ...(tableSettings as object) }
        : own),
    }),
    keeps: ['id'],
    emptyValue: { id: '' },
  },
} satisfies Record<string, LookupFieldKind>;
