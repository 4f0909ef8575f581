import { HIRE_DATE } from './conditionData';
import { TIME_SINCE_DATE } from './conditionTypes';
import type { FilterNode } from './filterConditions';
import { text } from './languages';

export interface SavedEmployeeList {
  id: number;
  name: string;
  accountIds: number[];
  /** Whether the list of employees belongs to the company, so that users can't change it. */
  isFixed?: boolean;
  /** Whether the list of employees is deleted. Selections that were saved before may still contain it. */
  isDeleted?: boolean;
}

export const ENTITY_KINDS = [
  ...(['employees', 'groups', 'profiles', 'lists'] as const),
  ...(['serviceaccounts', 'oauthapplications'] as const),
];
export type EntityKind = (typeof ENTITY_KINDS)[number];

/** A selection of employees: records by their keys, and a filter that adds all who match. */
export interface Selection {
  id: number;
  held: Record<EntityKind, Set<string>>;
  filter?: FilterNode | null;
}

/** The selection of employees that a page shows. */
export interface ChosenSelection {
  id: number;
  display_name?: string;
}

export const createSavedEmployeeLists = () => {
  const lists: SavedEmployeeList[] = [
    { id: 1, name: 'Crane & rigging crew', accountIds: [1004, 1011, 1023, 1042] },
    { id: 2, name: 'Safety committee', accountIds: [1001, 1002, 1003], isFixed: true },
    { id: 3, name: 'Summer help', accountIds: [1030, 1031], isDeleted: true },
    { id: 4, name: 'Next intake', accountIds: [] },
  ];
  return new Map(lists.map((list) => [list.id, list]));
};

/** A filter for employees hired over a year ago. */
export const NOT_NEWLY_HIRED: FilterNode = {
  type: 'NOT',
  children: [
    {
      type: 'EmplDateBetween',
      type_name: TIME_SINCE_DATE,
      date_type: { value: 1, display_name: HIRE_DATE },
      period_type_value: 2,
      period_from: 0,
      period_to: 12,
    },
  ],
};

export const NOT_NEWLY_HIRED_NAME = text(
  'Everybody but new people',
  'Alle außer den Neuen',
  'Tous sauf les nouveaux',
);

/** Two selections of employees: by a filter, and by saved lists, of which one is empty and one deleted. */
export function createSelections() {
  const selections: Selection[] = [
    { id: 1, held: hold({}), filter: NOT_NEWLY_HIRED },
    { id: 2, held: hold({ employees: ['1004', '1006'], lists: ['1', '2', '3', '4'] }) },
  ];
  return new Map(selections.map((selection) => [selection.id, selection]));
}

/** The keys of the records that a selection contains, by kind. Kinds without keys get an empty set. */
export const hold = (keys: Partial<Record<EntityKind, Iterable<string>>> = {}) =>
  Object.fromEntries(ENTITY_KINDS.map((kind) => [kind, new Set(keys[kind])])) as Selection['held'];

/** Accounts that programs use. */
export const serviceAccounts = [
  { account_id: 9001, username: 'svc.payroll', external_id: 'PR-1', category_name: 'Payroll' },
  { account_id: 9002, username: 'svc.turnstile', external_id: '', category_name: '' },
].map((account) => ({ ...account, category_type: '' }));
export const oauthApplications = [
  {
    account_id: 9101,
    application_name: 'Shift board',
    client_id: 'b2f1',
    security_profile: 'Read',
  },
  { account_id: 9102, application_name: 'Badge printer', client_id: '', security_profile: 'Read' },
];
