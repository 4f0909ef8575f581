import { Router } from 'express';
import { type LocaleId, locales } from '../data/locales';
import { settingsOf } from '../data/users';
import { getSignedIn } from '../people';
import { fail } from '../refusals';
import type { Service } from '../Service';

const WEEKDAYS = ['MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT', 'SUN'];

/** What people choose for themselves. */
export function settingsRoutes(service: Service) {
  const router = Router();
  router
    .route('/ui/settings/me')
    .get((request, response) => {
      const { locale, first_week_day } = settingsOf(getSignedIn(service, request));
      response.json({ locale, first_week_day });
    })
    .put((request, response) => {
      const employee = getSignedIn(service, request);
      const { locale, first_week_day } = { ...settingsOf(employee), ...request.body };
      if (!Object.hasOwn(locales, locale) || !WEEKDAYS.includes(first_week_day)) {
        throw fail(400, 'INVALID_SETTINGS', 'Send a known locale and a day such as "MON".');
      }
      employee.settings = { locale: locale as LocaleId, first_week_day };
      response.json(employee.settings);
    });
  return router;
}
