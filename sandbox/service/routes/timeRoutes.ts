import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { now } from '../clock';
import type { Employee } from '../data/employees';
import { startOfWeek } from '../data/timeOff';
import { getWorkedMinutes } from '../data/workdays';
import { getLocalTime, getSignedIn } from '../people';
import type { Service } from '../Service';

/** Per week, in minutes. */
const TARGET = 2310;
const WEEKS = 12;

/** The signed-in person's hours. */
export function timeRoutes(service: Service) {
  const router = Router();

  const readDays = (request: Request, weeks: number) => {
    const employee = getSignedIn(service, request);
    const isAtWork = service.data.clockedIn.has(employee.account_id);
    return listDays(employee, getLocalTime(service, request), weeks, isAtWork);
  };

  const readClock = (request: Request) => {
    const { account_id } = getSignedIn(service, request);
    return { clocked_in_at: service.data.clockedIn.get(account_id) ?? null };
  };

  router.get('/ui/time/week', (request, response) => {
    response.json({ days: readDays(request, 1), target_minutes: TARGET, ...readClock(request) });
  });

  /** `{clocked_in}`: whether the person is at work from now on. */
  router.put('/ui/time/clock', (request, response) => {
    const { account_id } = getSignedIn(service, request);
    const { clockedIn } = service.data;
    if (!request.body?.clocked_in) clockedIn.delete(account_id);
    else if (!clockedIn.has(account_id)) clockedIn.set(account_id, now().toString());
    response.json(readClock(request));
  });

  /** The last weeks day by day, the newest first. */
  router.get('/ui/time/timesheet', (request, response) => {
    response.json({ days: readDays(request, WEEKS).reverse() });
  });
  return router;
}

/** The workdays of the last weeks, the present one included, up to its Friday. */
function listDays(
  employee: Employee,
  now: Temporal.PlainDateTime,
  weeks: number,
  isAtWork: boolean,
) {
  const thisWeek = startOfWeek(now.toPlainDate());
  const firstWeek = thisWeek.subtract({ weeks: weeks - 1 });
  return Array.from({ length: weeks * 5 }, (_, index) => {
    const date = firstWeek.add({ weeks: Math.floor(index / 5), days: index % 5 });
    const work = describeWork(employee, date, index, now, isAtWork);
    const isApproved = Temporal.PlainDate.compare(date, thisWeek) < 0 && work.end;
    return {
      date: date.toString(),
      ...work,
      job: employee.job.display_name,
      status: isApproved ? 'APPROVED' : 'OPEN',
    };
  });
}

const NO_WORK = { minutes: 0, start: null, end: null, break_minutes: 0 };

function describeWork(
  employee: Employee,
  date: Temporal.PlainDate,
  index: number,
  now: Temporal.PlainDateTime,
  isAtWork: boolean,
) {
  const today = now.toPlainDate();
  const planned = getWorkedMinutes(employee, date);
  const start = 475 + ((index * 7 + employee.account_id) % 25);
  // Last Wednesday the person forgot to clock out, of which they find an alert.
  if (date.equals(startOfWeek(today).subtract({ days: 5 }))) {
    return { ...NO_WORK, start: toClock(start) };
  }
  if (Temporal.PlainDate.compare(date, today) < 0) {
    const end = toClock(start + planned + 30);
    return { minutes: planned, start: toClock(start), end, break_minutes: 30 };
  }
  // Nobody has worked longer than the day is old.
  const soFar = Math.min(Math.round(planned * 0.4), now.hour * 60 + now.minute - start);
  if (!date.equals(today) || soFar <= 0) return NO_WORK;
  const end = isAtWork ? null : toClock(start + soFar);
  return { minutes: soFar, start: toClock(start), end, break_minutes: 0 };
}

/** Of a day's minute: "08:05". */
const toClock = (minutes: number) =>
  `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`;
