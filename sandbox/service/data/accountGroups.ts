import { getEmployer } from './companies';
import type { Employee } from './employees';
import { getJobKey } from './jobNames';

/** A group of employees. Its members follow from a rule, so they change by themselves. */
export interface AccountGroup {
  /** The id of the group of employees, which is unique only among groups of the same type. */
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
    names.includes(getJobKey(job));
const isNth =
  (step: number, rest: number) =>
  ({ account_id }: Employee) =>
    account_id % step === rest;

export const accountGroups: AccountGroup[] = [
  {
    ...GROUP,
    id: 1,
    name: 'Drivers',
    description: 'Whoever drives a forklift or a crane',
    isMember: hasJob('Forklift driver', 'Crane mechanic'),
  },
  {
    ...GROUP,
    id: 2,
    name: 'First aid & fire safety',
    description: 'Trained every year',
    isMember: isNth(13, 4),
  },
  // A group without members yet.
  { ...GROUP, id: 3, name: 'Night shift', description: '', isMember: () => false },
  ...['Amélie Novak', 'Jörg Weißmüller', 'Zoé Lefèvre-Dubois'].map((name, index) => ({
    ...TEAM,
    id: index + 1,
    name,
    description: 'Reports to this manager',
    // The group contains some of the employees who have the same employer as its manager.
    isMember: ({ account_id, ein_id }: Employee) =>
      ein_id === index + 1 && account_id > 1003 && account_id % 4 === index,
  })),
];

const REGIONS = ['North', 'East', 'South', 'West'];
const CREWS = ['Cranes', 'Drivers', 'Office & sales', 'Warehouse', 'Workshop'];

/** Thousands of groups, so that pickers have to search and to load them by page. */
export const crews = Array.from({ length: 5000 }, (_, index): AccountGroup => {
  const step = 10 + (index % 37);
  return {
    ...(index % 2 ? { type: 'SHIFT', type_name: 'Shift' } : { type: 'CREW', type_name: 'Crew' }),
    id: index + 1,
    name: `${CREWS[index % 5]} ${REGIONS[Math.floor(index / 5) % 4]} ${Math.floor(index / 20) + 1}`,
    description: `Meets in room ${(index % 40) + 1}`,
    isMember: isNth(step, index % step),
  };
});

/** All groups that the user can choose from where a single group is selected. */
export const companyGroups = [...accountGroups, ...crews];

export const accountProfiles: AccountGroup[] = [
  ...['Hours by day', 'In and out'].map((name, index) => ({
    ...TIMESHEET,
    id: index + 1,
    name,
    description: '',
    isMember: isNth(2, index),
  })),
  ...['Berlin', 'Paris', 'Kolkata', 'Madrid'].map((city, index) => ({
    ...HOLIDAY,
    id: index + 1,
    name: city,
    description: 'Public holidays of this place',
    isMember: ({ ein_id }: Employee) => getEmployer(ein_id).zone.endsWith(city),
  })),
];

/** Whether the employee reports to this manager. */
export const isInTeamOf = (manager: Employee, employee: Employee) =>
  accountGroups.some(
    ({ type, id, isMember }) =>
      type === TEAM.type && id === manager.account_id - 1000 && isMember(employee),
  );

/** The key of a group in selections and in the rows of reports. */
export const toGroupKey = ({ type, id }: Pick<AccountGroup, 'type'> & { id: number | string }) =>
  `${type}:${id}`;
