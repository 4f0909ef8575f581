import { getEmployer } from './companies';
import type { Employee } from './employees';

/** Employees who belong together by a rule, and so change by themselves. */
export interface AccountGroup {
  /** Unique among those of its type only. */
  id: number;
  type: string;
  type_name: string;
  name: string;
  description: string;
  isMember: (employee: Employee) => boolean;
}

const GROUP = { type: 'ACCOUNT_GROUP', type_name: 'Group' };
const TEAM = { type: 'MANAGED_TEAM', type_name: 'Team' };
const TIMESHEET = { type: 'TIMESHEET_PROFILE', type_name: 'Timesheet profile' };
const HOLIDAY = { type: 'HOLIDAY_PROFILE', type_name: 'Holiday profile' };

const hasJob =
  (...names: string[]) =>
  ({ job }: Employee) =>
    names.includes(job.display_name);
const isNth =
  (step: number, rest: number) =>
  ({ account_id }: Employee) =>
    account_id % step === rest;

export const accountGroups: AccountGroup[] = [
  {
    ...{ ...GROUP, id: 1, name: 'Drivers', description: 'Whoever drives a forklift or a crane' },
    isMember: hasJob('Forklift driver', 'Crane mechanic'),
  },
  {
    ...{ ...GROUP, id: 2, name: 'First aid & fire <safety>', description: 'Trained every year' },
    isMember: isNth(13, 4),
  },
  // For people who are still to come.
  { ...{ ...GROUP, id: 3, name: 'Night shift', description: '' }, isMember: () => false },
  ...['Amélie Novak', 'Jörg Weißmüller', 'Zoé Lefèvre-Dubois'].map((name, index) => ({
    ...{ ...TEAM, id: index + 1, name, description: 'Reports to this manager' },
    isMember: isNth(20, index),
  })),
];

export const accountProfiles: AccountGroup[] = [
  ...['Hours by day', 'In and out'].map((name, index) => ({
    ...{ ...TIMESHEET, id: index + 1, name, description: '' },
    isMember: isNth(2, index),
  })),
  ...['Berlin', 'Paris', 'Kolkata', 'Madrid'].map((city, index) => ({
    ...{ ...HOLIDAY, id: index + 1, name: city, description: 'Public holidays of this place' },
    isMember: ({ ein_id }: Employee) => getEmployer(ein_id).zone.endsWith(city),
  })),
];

/** Whether somebody reports to this manager. */
export const isInTeamOf = (manager: Employee, employee: Employee) =>
  accountGroups.some(
    ({ type, id, isMember }) =>
      type === TEAM.type && id === manager.account_id - 1000 && isMember(employee),
  );

/** How a selection holds it, and a report names its row. */
export const toGroupKey = ({ type, id }: Pick<AccountGroup, 'type'> & { id: number | string }) =>
  `${type}:${id}`;
