import { holds } from './holds';
import type { Person } from './people';
import { quietService, readList, TOLD_IN_FORM } from './siteService';

export interface NewEmployee {
  first_name: string;
  last_name: string;
  email: string;
  phone: string;
  /** The id of the employer for whom the new employee will work. */
  ein_id: number | null;
  job_id: number | null;
  /** A day: YYYY-MM-DD. */
  hired_on: string;
  /** Identifies the new employee, so that a second attempt creates no duplicate. */
  request_key: string;
}

interface Choice {
  id: number;
  display_name: string;
}

/** The employers and jobs among which the user can choose for a new employee. */
export interface WorkChoices {
  employers: Choice[];
  jobs: Choice[];
}

const CHOICE = { id: 0, display_name: '' };

export async function loadWorkChoices(): Promise<WorkChoices> {
  const [{ eins }, { items }] = await Promise.all([
    readList<{ eins: Choice[] }>('/ui/lookup/eins', { eins: [CHOICE] }),
    readList<{ items: Choice[] }>('/ui/lookup/cost-center/jobs', { items: [CHOICE] }),
  ]);
  return { employers: eins, jobs: items };
}

/** Rejects if the service wouldn't accept these values. */
export async function checkNewEmployee(part: Partial<NewEmployee>) {
  const path = '/ui/employees/checks';
  const answer = await quietService.post(path, part, undefined, TOLD_IN_FORM);
  if (!Object(answer).valid) throw new Error(`${path} didn’t tell whether the entries are right.`);
}

export type AddedEmployee = Pick<Person, 'display_name' | 'employee_id'>;

const NOBODY: AddedEmployee = { display_name: '', employee_id: '' };

export function addEmployee(entries: NewEmployee) {
  const { first_name, last_name, hired_on, email } = entries;
  const answer = quietService.post('/ui/employees', entries, undefined, TOLD_IN_FORM);
  return quietService.confirm<AddedEmployee>(answer, {
    sample: NOBODY,
    readAnew: () => findByEmail(email),
    // The email address may belong to another employee by now, so the name and first day are compared.
    isSaved: (found) => holds(found, { first_name, last_name, hired_on }),
  });
}

async function findByEmail(email: string) {
  const { employees } = await readList<{ employees: AddedEmployee[] }>(
    '/ui/lookup/employees',
    { employees: [NOBODY] },
    { email: encodeURIComponent(email.trim()) },
  );
  return employees[0] ?? NOBODY;
}
