/*
 * Keeps selections of employees and other records, and works out whom they contain. A selection
 * stores keys of groups, profiles and lists and possibly a filter, not the resulting people, so
 * resolveSelection computes the employees anew on each call. describeSelection counts that result,
 * and expandSelection turns it into fixed employee keys. listEntities supplies the selectable
 * records, with keys in the same string form that the held sets use.
 */
import {
  type AccountGroup,
  accountGroups,
  accountProfiles,
  toGroupKey,
} from './data/accountGroups';
import { isFilterMatch } from './data/filterConditions';
import {
  type EntityKind,
  hold,
  oauthApplications,
  type Selection,
  serviceAccounts,
} from './data/selections';
import { employeesOf, toEmployeeRecord } from './people';
import { notFound } from './refusals';
import type { Service } from './Service';
import type { Session } from './sessions';

/** Creates a selection, which can start with employees or with the content of another selection. */
export function createSelection({ data }: Service, origin: Partial<Selection> = {}) {
  // One more than the highest id in use: 1 if there are no selections, 5 if the ids are 1 and 4.
  // The 0 keeps Math.max from returning -Infinity for an empty map.
  const id = Math.max(0, ...data.selections.keys()) + 1;
  const selection: Selection = { id, held: hold(origin.held), filter: origin.filter };
  data.selections.set(id, selection);
  return selection;
}

export function getSelection({ data }: Service, id: unknown) {
  // Ids may arrive as text, so "7" finds selection 7. Anything that isn't a number becomes NaN and
  // ends in the "not found" error.
  const selection = data.selections.get(Number(id));
  if (!selection) throw notFound(`The selection ${id}`);
  return selection;
}

/** The employees whom a selection contains today. Former employees don't belong to any selection. */
export function resolveSelection(
  service: Service,
  session: Session,
  { held, filter }: Pick<Selection, 'held' | 'filter'>,
) {
  // The held keys are strings, while account ids are numbers. Without the conversion, the lookup
  // in the set below would find nobody.
  const picked = new Set([...held.employees].map(Number));
  for (const list of service.data.savedEmployeeLists.values()) {
    if (!held.lists.has(String(list.id)) || list.isDeleted) continue;
    for (const accountId of list.accountIds) picked.add(accountId);
  }
  const groups = [
    ...accountGroups.filter((group) => held.groups.has(toGroupKey(group))),
    ...accountProfiles.filter((profile) => held.profiles.has(toGroupKey(profile))),
  ];
  // Forms a union: one matching source is enough, and somebody who is picked and also in a group
  // appears once. Picked ids that employeesOf doesn't return drop out.
  return employeesOf(service, session).filter(
    (employee) =>
      !employee.isTerminated &&
      (picked.has(employee.account_id) ||
        groups.some(({ isMember }) => isMember(employee)) ||
        Boolean(filter && isFilterMatch(employee, filter))),
  );
}

/** Parts of a selection whose employees can change. Users can replace a part with its employees. */
const CHANGING = ['groups', 'profiles', 'lists', 'filter'] as const;

export function expandSelection(
  service: Service,
  session: Session,
  selection: Selection,
  kind?: string,
) {
  // Without a kind, all four parts are expanded. A kind outside CHANGING leaves the array empty,
  // and then nothing changes.
  const kinds = CHANGING.filter((changing) => !kind || changing === kind);
  // The copy is shallow, so its sets are still the selection's own. Parts that aren't expanded
  // must be replaced by new sets, as clearing them here would empty the selection. With kind
  // "lists", for example, the groups are ignored here and remain held.
  const held = { ...selection.held, employees: new Set<string>() };
  for (const other of ['groups', 'profiles', 'lists'] as const) {
    if (!kinds.includes(other)) held[other] = new Set();
  }
  const filter = kinds.includes('filter') ? selection.filter : undefined;
  for (const { account_id } of resolveSelection(service, session, { held, filter })) {
    selection.held.employees.add(String(account_id));
  }
  // Clearing has to come after resolving, because the resolved copy shares these sets.
  for (const expanded of kinds) {
    if (expanded === 'filter') selection.filter = undefined;
    else selection.held[expanded].clear();
  }
}

export function describeSelection(service: Service, session: Session, selection: Selection) {
  const { held, filter } = selection;
  const people = resolveSelection(service, session, selection).length;
  // Counts resolved people, unlike visible_items. Two picked employees and a group of five that
  // includes one of them make 6 people, but 2 visible items.
  const total = people + held.serviceaccounts.size + held.oauthapplications.size;
  // Mixed mode needs at least two different kinds of changing parts. Three groups alone aren't
  // mixed, but one group and a filter are.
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

/** A record that can be selected, as responses and reports contain it. */
interface SelectionEntity {
  /** The key of the record in selections, and of its row in reports. */
  key: string;
  title: string;
  /**
   * Set for employees only.
   */
  ein_id?: number;
  /**
   * Set for saved lists only, which stay listed after their deletion.
   */
  isDeleted?: boolean;
  record: object;
}

/** All records of one kind that can be selected. */
export function listEntities(
  service: Service,
  session: Session,
  kind: EntityKind,
): SelectionEntity[] {
  const people = employeesOf(service, session).filter(({ isTerminated }) => !isTerminated);
  // Takes isMember out of the record, since a function can't be part of a JSON response. Members
  // are counted among current employees only.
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
      // Here num_members is the length of the stored list, so it can include former employees,
      // unlike the count for groups. Fixed and deleted lists get no edit link.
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
