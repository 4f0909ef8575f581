import { Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { getLocalTime, getSignedIn } from '../people';
import { Refusal } from '../refusals';
import type { Service } from '../Service';

/** The days for which nobody has planned anything yet, or any more. */
const FIRST_DAY = Temporal.PlainDate.from('2019-12-30');
const LAST_DAY = Temporal.PlainDate.from('2028-12-31');
const NO_SUCH_PERIOD = 17420;

interface Profile {
  id: number;
  name: string;
  active: boolean;
  /** The first day of the period that holds the day. */
  findStart(day: Temporal.PlainDate): Temporal.PlainDate;
  length: Temporal.DurationLike;
}

const byWeeks = (weeks: number) => ({
  findStart(day: Temporal.PlainDate) {
    const { days } = FIRST_DAY.until(day);
    return day.subtract({ days: ((days % (weeks * 7)) + weeks * 7) % (weeks * 7) });
  },
  length: { weeks },
});

const profiles: Profile[] = [
  { id: 1, name: 'Every two weeks', active: true, ...byWeeks(2) },
  {
    ...{ id: 2, name: 'Monthly', active: true, length: { months: 1 } },
    findStart: (day) => day.with({ day: 1 }),
  },
  { id: 3, name: 'Weekly, until 2025', active: false, ...byWeeks(1) },
];

/** For which days people are paid together. */
export function payPeriodRoutes(service: Service) {
  const router = Router();
  router.get('/v2/companies/:companyId/lookup/pay-period-profiles', (request, response) => {
    // In the USA people are paid by the hour.
    const own = [1, 4].includes(getSignedIn(service, request).ein_id) ? 1 : 2;
    response.json({
      items: profiles.map(({ id, name, active }) => ({
        ...{ id, name, display_name: name, active },
        ...(request.query.include_emp_profile === 'true' && { is_user_profile: id === own }),
      })),
      _total_count: profiles.length,
    });
  });

  router.get('/ui/lookup/pay-periods', (request, response) => {
    const { profile_id, date, next, previous } = request.query;
    const profile = profiles.find(({ id }) => id === Number(profile_id));
    const day = date ? readDay(date) : getLocalTime(service, request).toPlainDate();
    if (!profile || !day) throw refusePeriod();
    let start = profile.findStart(day);
    if (next) start = start.add(profile.length);
    if (previous) start = profile.findStart(start.subtract({ days: 1 }));
    const end = start.add(profile.length).subtract({ days: 1 });
    const isBefore = Temporal.PlainDate.compare(end, FIRST_DAY) < 0;
    if (isBefore || Temporal.PlainDate.compare(start, LAST_DAY) > 0) throw refusePeriod();
    response.json({
      pay_periods: [
        {
          ...{ start: String(start), end: String(end) },
          first: Temporal.PlainDate.compare(start, FIRST_DAY) <= 0,
          last: Temporal.PlainDate.compare(end, LAST_DAY) >= 0,
        },
      ],
    });
  });
  return router;
}

function readDay(text: unknown) {
  try {
    return Temporal.PlainDate.from(String(text));
  } catch {
    return undefined;
  }
}

const refusePeriod = () =>
  new Refusal(400, {
    errors: [{ code: NO_SUCH_PERIOD, message: 'There is no such pay period.' }],
    warnings: [],
  });
