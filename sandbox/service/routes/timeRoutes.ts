import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { now } from '../clock';
import { getSignedIn } from '../people';
import { readChanges } from '../readChanges';
import { fail } from '../refusals';
import type { Service } from '../Service';
import { addPunch, findClockedIn } from '../stints';
import { enterDay, findDay, listDays, listRecentCostCenters, WEEKS } from '../timesheet';
import { readManaged } from './employeeRoutes';

/** The regular working time of a week, in minutes. */
const TARGET = 2310;

const TIMESHEET = '/ui/time/timesheet';
const OF_EMPLOYEE = '/ui/employees/:id/timesheet';

/** The signed-in person's hours, and the timesheets of those whom they manage. */
export function timeRoutes(service: Service) {
  const router = Router();

  const readClock = (request: Request) => {
    const { account_id } = getSignedIn(service, request);
    return { clocked_in_at: findClockedIn(service, account_id)?.toString() ?? null };
  };

  const readWeek = (request: Request) => ({
    days: listDays(service, request, 1),
    target_minutes: TARGET,
    ...readClock(request),
  });
  router.get('/ui/time/week', (request, response) => {
    response.json(readWeek(request));
  });

  /** Takes `{clocked_in}`: whether the user is at work from now on. */
  router.put('/ui/time/clock', (request, response) => {
    const { account_id } = getSignedIn(service, request);
    addPunch(service, account_id, { isIn: Boolean(request.body?.clocked_in), moment: now() });
    response.json(readWeek(request));
  });

  /**
   * Takes `{user_id, punches}`: the punches that the user's phone has stored without a network, the oldest
   * first. They can arrive twice, and after later punches from other devices.
   */
  router.post('/ui/time/offline-punches', (request, response) => {
    const { account_id } = getSignedIn(service, request);
    const { user_id, punches } = request.body ?? {};
    if (user_id !== account_id) throw fail(400, 'OTHER_USER', 'These are somebody else’s punches.');
    if (!Array.isArray(punches)) throw fail(400, 'INCOMPLETE', 'Send the "punches".');
    for (const { raw_type, timestamp } of punches.filter(Boolean)) {
      const moment = readMoment(timestamp);
      if (!moment || !['PUNCH_IN', 'PUNCH_OUT'].includes(raw_type)) continue;
      addPunch(service, account_id, { isIn: raw_type === 'PUNCH_IN', moment });
    }
    response.json(readClock(request));
  });

  /** The timesheet's days, the latest first. */
  const readTimesheet = (request: Request) => ({
    days: listDays(service, request, WEEKS, readManaged(service, request)).reverse(),
  });
  router.get([TIMESHEET, OF_EMPLOYEE], (request, response) => {
    response.json(readTimesheet(request));
  });

  router.get('/ui/time/recent-cost-centers', (request, response) => {
    response.json({ cost_centers: listRecentCostCenters(service, request) });
  });

  /** Takes the changed fields of `{start, end, break_minutes, cost_center}`, and corrects the day. */
  router.put([`${TIMESHEET}/:date`, `${OF_EMPLOYEE}/:date`], (request, response) => {
    const employee = readManaged(service, request);
    const date = String(request.params.date);
    const day = findDay(service, request, employee, date);
    const { start, end, break_minutes, cost_center } = day ?? {};
    const stored = { start, end, break_minutes, cost_center };
    enterDay(service, request, employee, date, { ...stored, ...readChanges(request, stored) });
    response.json(readTimesheet(request));
  });
  return router;
}

function readMoment(timestamp: unknown) {
  try {
    return Temporal.Instant.from(String(timestamp));
  } catch {
    return undefined;
  }
}
