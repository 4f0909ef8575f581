/*
 * Lets signed-in users read and change their own settings, and store single named preferences
 * under their account. Settings pass through `pickOwn` on the way out and before they are stored
 * on the employee, so both handlers send the same three fields. Preferences go to a map in the
 * service's data instead, and `listPreferences` later lays them over the defaults from the
 * settings.
 */
import { Router } from 'express';
import type { Employee } from '../data/employees';
import { locales } from '../data/locales';
import { SIGNING_METHODS, settingsOf } from '../data/users';
import { getSignedIn } from '../people';
import { readChanges } from '../readChanges';
import { fail, notFound } from '../refusals';
import type { Service } from '../Service';

const WEEKDAYS = ['MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT', 'SUN'];

/** The settings that users can change themselves. */
export function settingsRoutes(service: Service) {
  const router = Router();
  router
    .route('/ui/settings/me')
    .get((request, response) => {
      response.json(pickOwn(settingsOf(getSignedIn(service, request))));
    })
    .put((request, response) => {
      const employee = getSignedIn(service, request);
      const stored = settingsOf(employee);
      // Fields that the changes leave out keep their stored value, and `pickOwn` drops whatever
      // isn't one of the three fields.
      const settings = pickOwn({ ...stored, ...readChanges(request, stored) });
      const { locale, first_week_day, signing_method } = settings;
      // `Object.hasOwn` ignores inherited keys, so a locale such as "toString" counts as unknown.
      const isKnown = Object.hasOwn(locales, locale) && WEEKDAYS.includes(first_week_day);
      if (!isKnown || !SIGNING_METHODS.includes(signing_method)) {
        throw fail(400, 'INVALID_SETTINGS', 'Send a known locale, day and way of signing.');
      }
      employee.settings = settings;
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
    // Spreading `undefined` adds nothing, so this also works for an account's first preference.
    // Later ones replace the same name and keep the others.
    preferences.set(account_id, { ...preferences.get(account_id), [name]: value });
    response.json({ name, value });
  });
  return router;
}

const pickOwn = ({ locale, first_week_day, signing_method }: ReturnType<typeof settingsOf>) => ({
  locale,
  first_week_day,
  signing_method,
});

/** The user's preferences: the defaults, and those that the user has changed. */
export function listPreferences({ data }: Service, employee: Employee) {
  const defaults = settingsOf(employee).preferences.map(({ name, value }) => [name, value]);
  const preferences = {
    ...Object.fromEntries(defaults),
    ...data.preferences.get(employee.account_id),
  };
  // A changed preference replaces the default of the same name but keeps its place in the list;
  // names without a default follow at the end.
  return Object.entries(preferences).map(([name, value]) => ({ name, value }));
}
