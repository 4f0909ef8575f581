import { employeesOf, toEmployeeRecord } from '../people';
import { notFound } from '../refusals';
import type { Service } from '../Service';
import type { Session } from '../sessions';
import { type AccountGroup, accountGroups, accountProfiles, toGroupKey } from './accountGroups';
import { HIRE_DATE } from './conditionData';
import { TIME_SINCE_DATE } from './conditionTypes';
import { type FilterNode, isFilterMatch } from './filterConditions';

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
const NOT_NEWLY_HIRED: FilterNode = {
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

/** One by a filter, and one of saved lists that can be changed or not, are empty or deleted. */
export function createSelections() {
  const selections: Selection[] = [
    { id: 1, held: hold({}), filter: NOT_NEWLY_HIRED },
    { id: 2, held: hold({ employees: ['1004', '1006'], lists: ['1', '2', '3', '4'] }) },
  ];
  return new Map(selections.map((selection) => [selection.id, selection]));
}

const hold = (keys: Partial<Record<EntityKind, Iterable<string>>> = {}) =>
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

/** What a new selection begins with: some employees, or what another one holds. */
export function createSelection({ data }: Service, origin: Partial<Selection> = {}) {
  const id = Math.max(0, ...data.selections.keys()) + 1;
  const selection: Selection = { id, held: hold(origin.held), filter: origin.filter };
  data.selections.set(id, selection);
  return selection;
}

export function getSelection({ data }: Service, id: unknown) {
  const selection = data.selections.get(Number(id));
  if (!selection) throw notFound(`The selection ${id}`);
  return selection;
}

/** The employees for whom a selection stands today. Whoever has left isn't part of any. */
export function resolveSelection(
  service: Service,
  session: Session,
  { held, filter }: Pick<Selection, 'held' | 'filter'>,
) {
  const picked = new Set([...held.employees].map(Number));
  for (const list of service.data.savedEmployeeLists.values()) {
    if (!held.lists.has(String(list.id)) || list.isDeleted) continue;
    for (const accountId of list.accountIds) picked.add(accountId);
  }
  const groups = [
    ...accountGroups.filter((group) => held.groups.has(toGroupKey(group))),
    ...accountProfiles.filter((profile) => held.profiles.has(toGroupKey(profile))),
  ];
  return employeesOf(service, session).filter(
    (employee) =>
      !employee.isTerminated &&
      (picked.has(employee.account_id) ||
        groups.some(({ isMember }) => isMember(employee)) ||
        Boolean(filter && isFilterMatch(employee, filter))),
  );
}

/** The parts that change by themselves; all of them, or those of one kind, can become employees. */
const CHANGING = ['groups', 'profiles', 'lists', 'filter'] as const;

export function expandSelection(
  service: Service,
  session: Session,
  selection: Selection,
  kind?: string,
) {
  const kinds = CHANGING.filter((changing) => !kind || changing === kind);
  const held = { ...selection.held, employees: new Set<string>() };
  for (const other of ['groups', 'profiles', 'lists'] as const) {
    if (!kinds.includes(other)) held[other] = new Set();
  }
  const filter = kinds.includes('filter') ? selection.filter : undefined;
  for (const { account_id } of resolveSelection(service, session, { held, filter })) {
    selection.held.employees.add(String(account_id));
  }
  for (const expanded of kinds) {
    if (expanded === 'filter') selection.filter = undefined;
    else selection.held[expanded].clear();
  }
}

export function describeSelection(service: Service, session: Session, selection: Selection) {
  const { held, filter } = selection;
  const people = resolveSelection(service, session, selection).length;
  const total = people + held.serviceaccounts.size + held.oauthapplications.size;
  const changing = [held.groups.size, held.profiles.size, held.lists.size, filter ? 1 : 0];
  return {
    counters: {
      total,
      visible: total,
      visible_items: held.employees.size,
      visible_service_accounts: held.serviceaccounts.size,
      visible_oauth_accounts: held.oauthapplications.size,
      visible_groups: held.groups.size,
      visible_profiles: held.profiles.size,
      visible_saved_lists: held.lists.size,
      advanced_filter_configured: Boolean(filter),
    },
    mixed_mode: changing.filter(Boolean).length > 1,
  };
}

/** A record that can be selected, as answers and reports tell of it. */
interface SelectionEntity {
  /** By it a selection holds the record, and a report names its row. */
  key: string;
  title: string;
  ein_id?: number;
  isDeleted?: boolean;
  record: object;
}

/** What can be selected of one kind. */
export function listEntities(
  service: Service,
  session: Session,
  kind: EntityKind,
): SelectionEntity[] {
  const people = employeesOf(service, session).filter(({ isTerminated }) => !isTerminated);
  const toGroups = (groups: AccountGroup[]) =>
    groups.map(({ isMember, ...group }) => ({
      key: toGroupKey(group),
      title: group.name,
      record: { ...group, num_members: people.filter(isMember).length },
    }));
  switch (kind) {
    case 'employees':
      return people.map((employee) => {
        const { account_id, display_name, employee_id, username, ein } = toEmployeeRecord(employee);
        return {
          key: String(account_id),
          title: display_name,
          ein_id: ein.id,
          record: { account_id, display_name, employee_id, username, ein },
        };
      });
    case 'groups':
      return toGroups(accountGroups);
    case 'profiles':
      return toGroups(accountProfiles);
    case 'lists':
      return [...service.data.savedEmployeeLists.values()].map(
        ({ id, name, accountIds, isFixed, isDeleted = false }) => ({
          key: String(id),
          title: name,
          isDeleted,
          record: {
            id,
            name,
            num_members: accountIds.length,
            is_deleted: isDeleted,
            _links: isFixed || isDeleted ? {} : { edit: `saved-lists/${id}` },
          },
        }),
      );
    case 'serviceaccounts':
      return serviceAccounts.map((record) => ({
        key: String(record.account_id),
        title: record.username,
        record,
      }));
    case 'oauthapplications':
      return oauthApplications.map((record) => ({
        key: String(record.account_id),
        title: record.application_name,
        record,
      }));
  }
}
