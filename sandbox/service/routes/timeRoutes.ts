import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { now } from '../clock';
import { getSignedIn } from '../people';
import { readChanges } from '../readChanges';
import { fail } from '../refusals';
import type { Service } from '../Service';
import { enterDay, listDays, listRecentCostCenters } from '../timesheet';

/** Per week, in minutes. */
const TARGET = 2310;
const WEEKS = 12;

/** The signed-in person's hours. */
export function timeRoutes(service: Service) {
  const router = Router();

  const readClock = (request: Request) => {
    const { account_id } = getSignedIn(service, request);
    return { clocked_in_at: service.data.clockedIn.get(account_id) ?? null };
  };

  router.get('/ui/time/week', (request, response) => {
    const days = listDays(service, request, 1);
    response.json({ days, target_minutes: TARGET, ...readClock(request) });
  });

  /** `{clocked_in}`: whether the person is at work from now on. */
  router.put('/ui/time/clock', (request, response) => {
    const { account_id } = getSignedIn(service, request);
    punch(service, account_id, Boolean(request.body?.clocked_in), now());
    response.json(readClock(request));
  });

  /**
   * `{user_id, punches}`: what that person's phone has kept while it had no network, oldest first. It may
   * come twice, and after newer punches from elsewhere.
   */
  router.post('/ui/time/offline-punches', (request, response) => {
    const { account_id } = getSignedIn(service, request);
    const { user_id, punches } = request.body ?? {};
    if (user_id !== account_id) throw fail(400, 'OTHER_USER', 'These are somebody else’s punches.');
    if (!Array.isArray(punches)) throw fail(400, 'INCOMPLETE', 'Send the "punches".');
    for (const { raw_type, timestamp } of punches.filter(Boolean)) {
      const moment = readMoment(timestamp);
      if (!moment || !['PUNCH_IN', 'PUNCH_OUT'].includes(raw_type)) continue;
      punch(service, account_id, raw_type === 'PUNCH_IN', moment);
    }
    response.json(readClock(request));
  });

  /** The last weeks day by day, the newest first. */
  const readTimesheet = (request: Request) => ({
    days: listDays(service, request, WEEKS).reverse(),
  });
  router.get('/ui/time/timesheet', (request, response) => {
    response.json(readTimesheet(request));
  });

  router.get('/ui/time/recent-cost-centers', (request, response) => {
    response.json({ cost_centers: listRecentCostCenters(service, request) });
  });

  /** The changed fields of `{start, end, break_minutes, cost_center}`: completes a day without an end. */
  router.put('/ui/time/timesheet/:date', (request, response) => {
    const { date } = request.params;
    const day = listDays(service, request, WEEKS).find((known) => known.date === date);
    const { start, end, break_minutes, cost_center } = day ?? {};
    const stored = { start, end, break_minutes, cost_center };
    enterDay(service, request, date, { ...stored, ...readChanges(request, stored) });
    response.json(readTimesheet(request));
  });
  return router;
}

/** The newest punch tells whether somebody is at work. */
function punch({ data }: Service, account: number, isIn: boolean, moment: Temporal.Instant) {
  const last = data.lastPunches.get(account);
  if (last && Temporal.Instant.compare(moment, last) <= 0) return;
  data.lastPunches.set(account, moment);
  const stints = data.stints.get(account) ?? [];
  data.stints.set(account, stints);
  if (!isIn) {
    data.clockedIn.delete(account);
    const stint = stints.at(-1);
    if (stint) stint.end ??= moment;
  } else if (!data.clockedIn.has(account)) {
    data.clockedIn.set(account, moment.toString());
    stints.push({ start: moment });
  }
}

function readMoment(timestamp: unknown) {
  try {
    return Temporal.Instant.from(String(timestamp));
  } catch {
    return undefined;
  }
}
