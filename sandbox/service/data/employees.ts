import { Temporal } from 'temporal-polyfill';
import { now } from '../clock';
import { fold } from '../lists';
import { getCompany, getEmployer, TRIALS } from './companies';
import { allJobs, getJobKey, type Job } from './jobNames';
import type { LocaleId } from './locales';
import { TRIAL_NAMES } from './trials';

/** The visible part of a photo, in pixels of the upright photo. */
export interface PhotoCrop {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface StoredPhoto {
  /** Part of the photo's address. Changes whenever the photo looks different. */
  version: string;
  /** The version of the photo as it was uploaded. */
  originVersion: string;
  type: string;
  content: Buffer;
  crop?: PhotoCrop;
}

export interface Employee {
  account_id: number;
  employee_id: string;
  username: string;
  first_name: string;
  last_name: string;
  email: string;
  phone: string;
  ein_id: number;
  job: Job;
  /** A day: YYYY-MM-DD. */
  hired_on: string;
  isTerminated: boolean;
  hasPhoto: boolean;
  /** `false` for new employees, who haven't told payroll yet. */
  hasBankAccount: boolean;
  /** Set if a photo was uploaded. Other photos are generated. */
  photo?: StoredPhoto;
  /** Minutes worked on each day of this week. */
  workedMinutes: number[];
  /** The hours on the timesheet, or null if they haven't been calculated yet. */
  total_hours: number | null;
  /** Settings that the employee has changed from the defaults. */
  settings?: { locale: LocaleId; first_week_day: string; signing_method: string };
  /** Created by the client for a new employee, so that a repeated request adds nobody twice. */
  request_key?: string;
}

const FIRST_NAMES =
  'Aoife Mateo Élodie Dariusz Noor Søren Priya Łukasz Chloé Ngozi Tomáš Ingrid Rafael Yuki Zeynep Owen Giulia Anil Brigitte Çağla Håkon Leïla Marek Olivia Ravi Sinéad Thijs Valentina Władysława'.split(
    ' ',
  );
const LAST_NAMES =
  "Abbott Bäcker Castaño Dubois Eriksen Fernández García Hägglund Ibrahim Jørgensen Kowalczyk Lefèvre MacLeod Núñez O'Brien Papadopoulos Quirós Rossi Şahin Thompson Ünal Véron Weiß Xavier Yılmaz Žižka Ahmed Björk Chaudhary D’Angelo Ñíguez".split(
    ' ',
  );

/** Chosen names of employees: first the sandbox's main users, then some very long or accented ones. */
const CHOSEN_PEOPLE: readonly (readonly [first: string, last: string, job?: string])[] = [
  ['Amélie', 'Novak', 'Team lead'],
  ['Jörg', 'Weißmüller', 'Team lead'],
  ['Zoé', 'Lefèvre-Dubois', 'Controller'],
  ['Bram', 'Ødegård', 'Planner'],
  ['Ioana', 'Pătrașcu', 'Buyer'],
  ['Paulo', 'Prado'],
  ['Priya', 'Nair'],
  ['Søren', 'Holm'],
  ['Tom', 'Berg'],
  ['Ada', 'Lindgren'],
  ['Marie', "St. John O'Neill"],
  ['Maria Aparecida dos Santos', 'Albuquerque de Oliveira Cavalcanti'],
  ['ليلى', 'حداد'],
  ['秀英', '王'],
  ['Suharto', ''],
  ['Hélène', 'Marchand'],
];

/** The employer of the employees whose names break careless code. */
const TRIAL_EMPLOYER = 8;

const COUNT = 120;
/** How phone numbers begin, by employer. These numbers belong to nobody. */
const OFFICES: Record<number, string> = {
  2: '+49 40 555',
  3: '+33 4 78 55',
  4: '+1 510 555',
  5: '+91 20 555',
  6: '+44 117 555',
};
/** Indexes of employees who were hired a few months ago, whatever day it is. */
const HIRED_RECENTLY = [40, 79, 118];

export function createEmployees(): Employee[] {
  return [
    ...Array.from({ length: COUNT }, (_, index) => createEmployee(index, nameOf(index))),
    createEmployee(COUNT, ['Callum', 'Voss'], 6),
    ...TRIAL_NAMES.map((name, index) => createEmployee(COUNT + 1 + index, name, TRIAL_EMPLOYER)),
  ];
}

/** Picks a first and a last name. The lists' lengths have no common divisor, so no name occurs twice. */
function nameOf(index: number) {
  const first = FIRST_NAMES[index % FIRST_NAMES.length] ?? '';
  const last = LAST_NAMES[(index * 7) % LAST_NAMES.length] ?? '';
  return CHOSEN_PEOPLE[index] ?? ([first, last] as const);
}

function createEmployee(
  index: number,
  [first_name, last_name, chosenJob]: readonly [first: string, last: string, job?: string],
  ein_id = index < 3 ? index + 1 : (index % 5) + 1,
) {
  const account_id = 1001 + index;
  const username = toUsername(first_name, last_name) || `user${account_id}`;
  const job =
    allJobs.find((each) => getJobKey(each) === chosenJob) ?? allJobs[(index * 5) % allJobs.length];
  if (!job) throw new Error('There are no jobs.');
  const isTrial = getEmployer(ein_id).company_id === TRIALS;
  const start = Temporal.PlainDate.from('2009-03-02');
  return {
    account_id,
    employee_id: `HV-${String(index + 1).padStart(4, '0')}`,
    username,
    first_name,
    last_name,
    email: `${username}@${isTrial ? getCompany(TRIALS).short_name : 'halden-voss'}.example`,
    phone: `${OFFICES[ein_id] ?? '+1 201 555'} 01${String(index % 100).padStart(2, '0')}`,
    ein_id,
    job,
    hired_on: (HIRED_RECENTLY.includes(index)
      ? now()
          .toZonedDateTimeISO('UTC')
          .toPlainDate()
          .subtract({ days: index * 2 })
      : start.add({ days: (index * 397) % 6000 })
    ).toString(),
    isTerminated: index > 3 && index % 17 === 0,
    hasPhoto: index % 4 !== 1,
    hasBankAccount: !HIRED_RECENTLY.includes(index),
    workedMinutes: [0, 1, 2, 3, 4].map((day) => 420 + ((index * 37 + day * 53) % 120)),
    total_hours: null,
  };
}

/** Adds an employee with the next free number. */
export function addEmployee(
  employees: Employee[],
  {
    first_name,
    last_name,
    ...fields
  }: Partial<Employee> & Pick<Employee, 'first_name' | 'last_name'>,
) {
  const employee = createEmployee(employees.length, [first_name, last_name]);
  const isNameTaken = employees.some(({ username }) => username === employee.username);
  if (isNameTaken) employee.username += employee.account_id;
  employees.push(Object.assign(employee, fields, NEW));
  return employee;
}

const NEW = { hasPhoto: false, hasBankAccount: false, isTerminated: false };

function toUsername(first: string, last: string) {
  return (fold(`${first} ${last}`).match(/[a-z0-9]+/g) ?? []).slice(0, 3).join('.').slice(0, 60);
}

export const nameOfEmployee = ({ first_name, last_name }: Employee) =>
  `${first_name} ${last_name}`.trim();
