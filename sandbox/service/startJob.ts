import type { Request } from 'express';
import { type Employee, nameOfEmployee } from './data/employees';
import { languageOf, speak, type Text, text } from './data/languages';
import { startOfWeek } from './data/timeOff';
import { settingsOf } from './data/users';
import type { JobSettings } from './jobs';
import { getLocalTime, getSignedIn } from './people';
import { notFound } from './refusals';
import { showHoursAndMinutes } from './reports/engine/valueKinds';
import type { Service } from './Service';
import { listHours } from './timesheet';

interface JobKind {
  /** The column names of the CSV file with a background job's results. */
  columns: Text[];
  /** Does the job for one employee. Returns a row of the result file, or `undefined` if nothing was done. */
  work: (employee: Employee, service: Service, request: Request) => string[] | undefined;
}

const PERSON = text('Person', 'Person', 'Personne');

const KINDS: Record<string, JobKind> = {
  'recalculate-timesheets': {
    columns: [PERSON, text('Hours', 'Stunden', 'Heures')],
    work: (employee, service, request) => {
      if (employee.isTerminated) return undefined;
      const today = getLocalTime(service, request, employee).toPlainDate();
      const week = { from: startOfWeek(today), to: today };
      const days = listHours(service, request, [employee], week);
      const worked = days.reduce((sum, { minutes }) => sum + minutes, 0);
      employee.total_hours = Math.round((worked / 60) * 100) / 100;
      return [nameOfEmployee(employee), showHoursAndMinutes(worked)];
    },
  },
  'send-payslips': {
    columns: [PERSON, text('Email', 'E-Mail', 'E-mail')],
    work: (employee) => {
      if (employee.isTerminated)
        throw new Error(`${nameOfEmployee(employee)} has left the company.`);
      return [nameOfEmployee(employee), employee.email];
    },
  },
};

/** Whether a manager still has to recalculate the company's hours, since the rules for overtime are new. */
export const needsRecalculation = (service: Service, request: Request) =>
  settingsOf(getSignedIn(service, request)).isManager &&
  !service.jobs.hasFinished('recalculate-timesheets', service.sessions.require(request).company_id);

/** Starts a job for employees of the user's company. `type` is what the job does, such as "send-payslips". */
export function startJob(
  service: Service,
  request: Request,
  type: string,
  settings: Pick<JobSettings, 'employees' | 'isMaster' | 'key'>,
) {
  const kind = Object.hasOwn(KINDS, type) ? KINDS[type] : undefined;
  if (!kind) throw notFound(`The job "${type}"`);
  return service.jobs.start({
    ...settings,
    type,
    company_id: service.sessions.require(request).company_id,
    columns: kind.columns.map((name) => speak(name, languageOf(request))),
    work: (employee) => kind.work(employee, service, request),
  });
}
