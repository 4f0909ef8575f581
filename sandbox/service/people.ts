import type { IncomingMessage } from 'node:http';
import type { Applicant } from './data/applicants';
import { getEmployer, getTimeAt } from './data/companies';
import { type Employee, nameOfEmployee } from './data/employees';
import { isLocale } from './data/locales';
import { settingsOf, users } from './data/users';
import { notFound } from './refusals';
import type { Service } from './Service';
import type { Session } from './sessions';

/** The employees whom a session can see: those of its company. */
export const employeesOf = ({ data }: Service, { company_id }: Session) =>
  data.employees.filter(({ ein_id }) => getEmployer(ein_id).company_id === company_id);

/** The employees of a company who can sign in. */
export const listUsers = ({ data }: Service, company_id: number) =>
  data.employees.filter(
    ({ account_id, ein_id }) => users[account_id] && getEmployer(ein_id).company_id === company_id,
  );

export function getEmployee({ data }: Service, id: unknown) {
  const employee = data.employees.find(({ account_id }) => account_id === Number(id));
  if (!employee) throw notFound('This person');
  return employee;
}

export const getSignedIn = (service: Service, request: IncomingMessage) =>
  getEmployee(service, service.sessions.require(request).account_id);

/** The local time of an employee, by default of the user, who may have switched to another employer. */
export function getLocalTime(
  { sessions }: Service,
  request: IncomingMessage,
  person?: Pick<Employee, 'account_id' | 'ein_id'>,
  moment?: Temporal.Instant,
) {
  const { account_id, ein_id } = sessions.require(request);
  const isOther = person && person.account_id !== account_id;
  return getTimeAt(isOther ? person.ein_id : ein_id, moment);
}

/** The locale for numbers and dates. The page may be open in another language than the user's. */
export function getLocale(service: Service, request: IncomingMessage) {
  const asked = request.headers['accept-language'];
  return isLocale(asked) ? asked : settingsOf(getSignedIn(service, request)).locale;
}

/** An employee as lists and profiles show them. */
export function toEmployeeRecord(employee: Employee) {
  const { ein_id, job, isTerminated, hasPhoto, photo, settings, ...others } = employee;
  const { workedMinutes: _, request_key: __, hasBankAccount: ___, ...fields } = others;
  const { id, display_name } = getEmployer(ein_id);
  return {
    ...fields,
    display_name: nameOfEmployee(employee),
    abbr: initials(employee),
    ein: { id, display_name },
    default_job: job,
    status: { terminated: isTerminated },
    _links: { photo_href: photoAddress(employee) },
  };
}

export function toApplicantRecord({ isHired, hasPhoto, company_id: _, ...applicant }: Applicant) {
  return {
    ...applicant,
    display_name: `${applicant.first_name} ${applicant.last_name}`,
    hired: isHired,
    _links: {
      photo_href: hasPhoto
        ? `/ta/rest/ui/recruitment/applicants/${applicant.account_id}/profile/photo`
        : '',
    },
  };
}

export const initials = ({ first_name, last_name }: Employee) =>
  `${[...first_name][0] ?? ''}${[...last_name][0] ?? ''}`;

const photoPath = ({ account_id }: Employee) => `/ta/rest/ui/employees/${account_id}/profile/photo`;

/** The address of an employee's photo, or an empty text. It changes with the photo's visible part, too. */
export function photoAddress(employee: Employee) {
  const { hasPhoto, photo } = employee;
  return hasPhoto ? photoPath(employee) + (photo ? `?v=${photo.version}` : '') : '';
}

/** The address of the whole photo, not only of the visible part. */
export const photoOriginAddress = (employee: Employee) =>
  employee.hasPhoto
    ? `${photoPath(employee)}?origin=${employee.photo?.originVersion ?? 'first'}`
    : null;
