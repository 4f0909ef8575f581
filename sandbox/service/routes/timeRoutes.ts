import { type Request, Router } from 'express';
import { now } from '../clock';
import { getSignedIn } from '../people';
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
    const { clockedIn } = service.data;
    if (!request.body?.clocked_in) clockedIn.delete(account_id);
    else if (!clockedIn.has(account_id)) clockedIn.set(account_id, now().toString());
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

  /** `{start, end, break_minutes, cost_center}`: completes a day on which the person forgot to clock out. */
  router.put('/ui/time/timesheet/:date', (request, response) => {
    enterDay(service, request, request.params.date, request.body);
    response.json(readTimesheet(request));
  });
  return router;
}
