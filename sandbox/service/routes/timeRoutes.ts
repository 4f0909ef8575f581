import { type Request, Router } from 'express';
import { now } from '../clock';
import { languageOf, type Text, text } from '../data/languages';
import { getSignedIn } from '../people';
import { refuse, refuseFields } from '../refusals';
import type { Service } from '../Service';
import {
  countMinutes,
  type EnteredDay,
  findForgottenDay,
  findProject,
  getEnteredDays,
  listDays,
  listRecentCostCenters,
} from '../timesheet';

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
    const { date } = request.params;
    const entered = getEnteredDays(service, request);
    const say = (words: Text) => words[languageOf(request)];
    // Who hasn't heard of a save, or sees a slip of the pen, saves again.
    const isOpen = entered.has(date) || findForgottenDay(service, request)?.date === date;
    if (!isOpen) throw refuse(say(TEXTS.closed));
    const day = readEnteredDay(request);
    if (!day) throw refuse(say(TEXTS.incomplete));
    if (countMinutes({ ...day, break_minutes: 0 }) <= 0) {
      throw refuseFields({ text: say(TEXTS.reversed), field: 'end' });
    }
    if (countMinutes(day) <= 0) {
      throw refuseFields({ text: say(TEXTS.allBreak), field: 'break_minutes' });
    }
    entered.set(date, day);
    response.json(readTimesheet(request));
  });
  return router;
}

function readEnteredDay({ body }: Request): EnteredDay | undefined {
  const { start, end, break_minutes = 0, cost_center } = body ?? {};
  const isRight = [start, end].every((time) => /^([01]\d|2[0-3]):[0-5]\d$/.test(time));
  return isRight && Number.isFinite(break_minutes) && break_minutes >= 0
    ? { start, end, break_minutes, cost_center: findProject(cost_center?.id) ?? null }
    : undefined;
}

const TEXTS = {
  closed: text(
    'This day can’t be changed any more.',
    'Dieser Tag kann nicht mehr geändert werden.',
    'Ce jour ne peut plus être modifié.',
  ),
  incomplete: text(
    'Enter when the day began and ended.',
    'Geben Sie Beginn und Ende des Tages ein.',
    'Saisissez le début et la fin de la journée.',
  ),
  reversed: text(
    'The day must end after it began.',
    'Der Tag muss enden, nachdem er begonnen hat.',
    'La journée doit finir après son début.',
  ),
  allBreak: text(
    'The break must be shorter than the day.',
    'Die Pause muss kürzer sein als der Tag.',
    'La pause doit être plus courte que la journée.',
  ),
} satisfies Record<string, Text>;
