import { HIRE_DATE } from './conditionData';
import { TIME_SINCE_DATE } from './conditionTypes';
import type { FilterNode } from './filterConditions';
import { text } from './languages';

/** A list of employees that somebody has saved. */
export interface SavedEmployeeList {
  id: number;
  name: string;
  accountIds: number[];
  /** It is the company's, and nobody can change it. */
  isFixed?: boolean;
  /** It is no longer offered, but selections may still hold it. */
  isDeleted?: boolean;
}

export const ENTITY_KINDS = [
  ...(['employees', 'groups', 'profiles', 'lists'] as const),
  ...(['serviceaccounts', 'oauthapplications'] as const),
];
export type EntityKind = (typeof ENTITY_KINDS)[number];

/** What somebody has selected: records by their keys, and a filter for whoever else fits. */
export interface Selection {
  id: number;
  held: Record<EntityKind, Set<string>>;
  filter?: FilterNode | null;
}

/** Whom a page is for, as people have chosen it there. */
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

/** Everybody but those who were hired within a year, as the filter was stored: without its choices. */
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
  'Hired over a year ago',
  'Vor über einem Jahr eingestellt',
  'En poste depuis plus d’un an',
);

/** One by a filter, and one of saved lists that can be changed or not, are empty or deleted. */
export function createSelections() {
  const selections: Selection[] = [
    { id: 1, held: hold({}), filter: NOT_NEWLY_HIRED },
    { id: 2, held: hold({ employees: ['1004', '1006'], lists: ['1', '2', '3', '4'] }) },
  ];
  return new Map(selections.map((selection) => [selection.id, selection]));
}

/** What a selection has of each kind; nothing where no keys are named. */
export const hold = (keys: Partial<Record<EntityKind, Iterable<string>>> = {}) =>
  Object.fromEntries(ENTITY_KINDS.map((kind) => [kind, new Set(keys[kind])])) as Selection['held'];

/** Accounts of programs. */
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
