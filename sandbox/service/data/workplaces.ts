import { type CostCenter, costCenterTrees, departments } from './costCenters';
import type { Employee } from './employees';
import { allJobs, getJobKey } from './jobNames';

type Person = Pick<Employee, 'account_id' | 'ein_id' | 'job'>;

/** Each employer's cities, by their index in the tree of locations. */
const LOCATIONS: Record<number, readonly number[]> = {
  1: [3],
  2: [0, 1],
  3: [2, 6],
  4: [4],
  5: [5],
};

/** The departments in which employees with a job work, by their index in the tree of departments. */
const DEPARTMENTS: Record<string, readonly number[]> = {
  'Warehouse operative': [1, 2, 3],
  'Forklift driver': [1, 2, 3],
  'Team lead': [0, 1, 2, 3],
  Planner: [0],
  'Safety officer': [0],
  'Crane mechanic': [4],
  Electrician: [4],
  'Payroll specialist': [5],
  Controller: [5],
  Buyer: [6],
  'Sales & service': [6],
};

const [locations = [], , projects = []] = costCenterTrees.map(({ costCenters }) => costCenters);

const choose = (list: readonly CostCenter[], places: readonly number[], number: number) =>
  list[places[number % places.length] ?? -1];

/** Employees have three projects each, and change to the next one every week. */
export const getUsualProject = (
  { account_id }: Pick<Person, 'account_id'>,
  { weekOfYear = 0 }: { weekOfYear?: number } = {},
) => projects[(account_id % 20) * 3 + (weekOfYear % 3)];

/** An employee's location, department and usual project, in the order of `costCenterTrees`. */
export const listWorkplaces = (person: Person) => [
  choose(locations, LOCATIONS[person.ein_id] ?? [], person.account_id),
  getDepartment(person),
  getUsualProject(person),
];

/** An employee's department, which depends on the job. */
export function getDepartment({ account_id, job }: Pick<Person, 'account_id' | 'job'>) {
  const department = choose(departments, DEPARTMENTS[getJobKey(job)] ?? [0], account_id);
  if (!department) throw new Error(`Nobody knows where a ${getJobKey(job)} works.`);
  return department;
}

/** The jobs in the same department, whose employees can replace each other. */
export const listRelatedJobs = (job: Employee['job']) => {
  const findDepartment = (each: Employee['job']) => DEPARTMENTS[getJobKey(each)]?.[0];
  return allJobs.filter((other) => findDepartment(other) === findDepartment(job));
};
