import type { LinksModel } from '../../../ui/platform/components/notes/notesSlot';
import { QueryKeySet } from '../../../ui/platform/core/navigation/keySets/QueryKeySet';
import type { Sample } from './isLike';
import { saveChanges } from './saveChanges';
import { read, readList } from './siteService';

/** The address of the page about an employee, without the id. */
export const PERSON_PAGE = 'manage/myEmployees/employeeInformation/profile';

export interface Person {
  account_id: number;
  employee_id: string;
  first_name: string;
  last_name: string;
  display_name: string;
  email: string;
  phone: string;
  /** The employee's initials. */
  abbr: string;
  /** A day: YYYY-MM-DD. */
  hired_on: string;
  ein: { id: number; display_name: string };
  default_job: { display_name: string };
  status: { terminated: boolean };
  _links: { photo_href?: string };
  /** What the user may do with the employee's record. */
  links?: LinksModel;
}

export interface PeopleQuery {
  q: string;
  /** The column by which the employees are sorted, with "-" in front for the descending order. */
  sort: string;
  page: number;
  /** The number of employees on a page. */
  rows: number;
  /** The id of a job, or an empty text for all jobs. `ein` does the same for employers. */
  job: string;
  ein: string;
}

interface FoundPeople {
  employees: Person[];
  _total_count: number;
  /** Identifies the search's result, so that an employee's page can link to the next employee in it. */
  keys_ref: number;
}

const FOUND: Sample<FoundPeople> = {
  employees: [{ _links: {}, default_job: {}, ein: {}, status: {} }],
  _total_count: 0,
  keys_ref: 0,
};

export async function findPeople({ q, sort, page, rows, job, ein }: PeopleQuery) {
  const { employees, _total_count, keys_ref } = await readList<FoundPeople>(
    '/ui/lookup/employees',
    FOUND,
    { q: encodeURIComponent(q), sort, page, size: rows, ...(job && { job }), ...(ein && { ein }) },
  );
  const keySet = new QueryKeySet({
    ref: keys_ref,
    pagination: { totalRows: _total_count, rowsOnPage: rows, pageNumber: page },
    keys: employees.map(({ account_id }) => account_id),
  });
  return { people: employees, total: _total_count, objects: keySet.toString() };
}

export type ContactData = Pick<Person, 'first_name' | 'last_name' | 'email' | 'phone'>;

const PERSON: Sample<Person> = { account_id: null };

export const loadPerson = (id: number | string) => read<Person>(`/ui/employees/${id}`, PERSON);

export const saveContactData = (id: number | string, data: ContactData, known: ContactData) =>
  saveChanges<Person, ContactData>(`/ui/employees/${id}`, data, known, {
    sample: PERSON,
    readAnew: () => loadPerson(id),
  });
