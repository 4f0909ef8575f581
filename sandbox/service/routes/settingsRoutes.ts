import { Router } from 'express';
import type { Employee } from '../data/employees';
import { type LocaleId, locales } from '../data/locales';
import { settingsOf } from '../data/users';
import { getSignedIn } from '../people';
import { fail, notFound } from '../refusals';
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

  router.post('/ui/accounts/:id/preferences', (request, response) => {
    const { account_id } = service.sessions.require(request);
    const { name, value } = request.body ?? {};
    if (Number(request.params.id) !== account_id)
      throw notFound(`The account ${request.params.id}`);
    if (typeof name !== 'string' || value === undefined) {
      throw fail(400, 'INVALID_PREFERENCE', 'Send a "name" and its "value".');
    }
    const { preferences } = service.data;
    preferences.set(account_id, { ...preferences.get(account_id), [name]: value });
    response.json({ name, value });
  });
  return router;
}

/** With those that the person has changed. */
export function listPreferences({ data }: Service, employee: Employee) {
  const defaults = settingsOf(employee).preferences.map(({ name, value }) => [name, value]);
  const preferences = {
    ...Object.fromEntries(defaults),
    ...data.preferences.get(employee.account_id),
  };
  return Object.entries(preferences).map(([name, value]) => ({ name, value }));
}
