import { holds } from './holds';
import type { Sample } from './isLike';
import { quietService, read, TOLD_IN_FORM } from './siteService';

export interface Person {
  account_id: number;
  employee_id: string;
  first_name: string;
  last_name: string;
  display_name: string;
  email: string;
  phone: string;
  /** A day: YYYY-MM-DD. */
  hired_on: string;
  ein: { id: number; display_name: string };
  default_job: { display_name: string };
  status: { terminated: boolean };
  _links: { photo_href?: string };
}

export interface PeopleQuery {
  q: string;
  /** A column, with "-" in front for the descending order. */
  sort: string;
  page: number;
  /** How many a page has. */
  rows: number;
}

export async function findPeople({ q, sort, page, rows }: PeopleQuery) {
  const query = { q: encodeURIComponent(q), sort, page, size: rows };
  const answer = await read<{ employees: Person[]; _total_count: number }>(
    '/ui/lookup/employees',
    { employees: [{ _links: {}, default_job: {}, ein: {}, status: {} }], _total_count: 0 },
    query,
  );
  return { people: answer.employees, total: answer._total_count };
}

export type ContactData = Pick<Person, 'first_name' | 'last_name' | 'email' | 'phone'>;

const PERSON: Sample<Person> = { account_id: null };

export const loadPerson = (id: number | string) => read<Person>(`/ui/employees/${id}`, PERSON);

export const saveContactData = (id: number | string, data: ContactData) =>
  quietService.confirm<Person>(
    quietService.put(`/ui/employees/${id}`, data, undefined, TOLD_IN_FORM),
    { sample: PERSON, readAnew: () => loadPerson(id), isSaved: (person) => holds(person, data) },
  );
