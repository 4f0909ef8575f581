/*
 * Offers the pay period profiles for a choice and finds single pay periods. The search itself is
 * done by `findPayPeriod`; the route translates the query into a profile, a date and a step, and
 * adds the person and that person's local day.
 */
import { Router } from 'express';
import { findPayPeriod, getProfileId, payPeriodProfiles } from '../payPeriods';
import { getLocalTime, getSignedIn } from '../people';
import { Refusal } from '../refusals';
import type { Service } from '../Service';

const NO_SUCH_PERIOD = 17420;

/** The pay period profiles, and their pay periods. */
export function payPeriodRoutes(service: Service) {
  const router = Router();
  router.get('/v2/companies/:companyId/lookup/pay-period-profiles', (request, response) => {
    const own = getProfileId(getSignedIn(service, request));
    // `is_user_profile` is added only for the exact text "true". Otherwise `false` is spread,
    // which adds no key.
    response.json({
      items: payPeriodProfiles.map(({ id, name, active }) => ({
        id,
        name,
        display_name: name,
        active,
        ...(request.query.include_emp_profile === 'true' && { is_user_profile: id === own }),
      })),
      _total_count: payPeriodProfiles.length,
    });
  });

  router.get('/ui/lookup/pay-periods', (request, response) => {
    const { profile_id: profile, date, next, previous } = request.query;
    // `next` gives a step of 1 and `previous` one of -1. With both or neither, the step is 0. Any
    // text that isn't empty counts as set.
    const period = findPayPeriod(
      { profile, date, by: Number(Boolean(next)) - Number(Boolean(previous)) },
      {
        person: getSignedIn(service, request),
        today: getLocalTime(service, request).toPlainDate(),
      },
    );
    if (!period) {
      throw new Refusal(400, {
        errors: [{ code: NO_SUCH_PERIOD, message: 'There is no such pay period.' }],
        warnings: [],
      });
    }
    // Clients expect a list, even though one period is found at most.
    response.json({ pay_periods: [period] });
  });
  return router;
}
