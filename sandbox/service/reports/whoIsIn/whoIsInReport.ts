import { type Employee, nameOfEmployee } from '../../data/employees';
import { text } from '../../data/languages';
import { isAway, listAbsences } from '../../data/timeOff';
import { isUser } from '../../data/users';
import { getWorkedMinutes } from '../../data/workdays';
import { getLocalTime, photoAddress } from '../../people';
import { findClockedIn } from '../../stints';
import { getUsualStart } from '../../timesheet';
import type { ReportRun } from '../engine/reportTypes';
import { createReport } from '../runReport';
import { createPeopleSelector, listPeople } from '../selectors/people';

/** A report that shows who is at work now. It has a layout of its own, and so no columns. */
export const whoIsInReport = createReport<Employee>({
  title: text('Who is in', 'Wer ist da', 'Qui est là'),
  listSelectors: (run) => [createPeopleSelector(run)],
  listColumns: () => [],
  listRows: (run) => listPeople(run).filter(({ isTerminated }) => !isTerminated),
  getKey: ({ account_id }) => account_id,
  describe: nameOfEmployee,
  layout: {
    name: 'time-dot-board',
    describe: (people, run) => ({
      people: people.map((person) => ({
        account_id: person.account_id,
        display_name: nameOfEmployee(person),
        photo_href: photoAddress(person),
        job: person.job.display_name,
        is_in: isIn(person, run),
      })),
    }),
  },
});

/** Whether an employee is at work: users if they have clocked in, all others within their usual hours. */
function isIn(person: Employee, { service, request }: ReportRun) {
  if (findClockedIn(service, person.account_id)) return true;
  if (isUser(person)) return false;
  const now = getLocalTime(service, request, person);
  const today = now.toPlainDate();
  const absences = listAbsences(service.data.timeOffRequests, person.account_id, today);
  if (isAway(absences, today.toString())) return false;
  const minute = now.hour * 60 + now.minute;
  const start = getUsualStart(person, now);
  return start <= minute && minute < start + getWorkedMinutes(person, today);
}
