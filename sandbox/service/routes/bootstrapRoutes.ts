import { Router } from 'express';
import { getLocaleFirstWeekday } from '../../../ui/platform/core/dates/dateNames';
import { describeZone, getCompany, getEmployer } from '../data/companies';
import { type Employee, nameOfEmployee } from '../data/employees';
import { type Language, languageOfLocale } from '../data/languages';
import { locales } from '../data/locales';
import { helpRoles } from '../data/supportTopics';
import { settingsOf, type UserSettings } from '../data/users';
import { getEmployee, initials, photoAddress } from '../people';
import type { Service } from '../Service';
import { type Session, writeCookies } from '../sessions';
import { enter } from '../signIn';
import { listPreferences } from './settingsRoutes';

/** Signs in the default user on pages without a sign-in, such as the component gallery. */
export function demoRoutes(service: Service) {
  const router = Router();
  router.get('/ui/bootstrap/me', (request, response, next) => {
    if (!request.query.demo) return next();
    const session = enter(service, request, service.data.defaultUserId);
    writeCookies(response, session);
    response.json(createUserRecord(service, session));
  });
  return router;
}

/** The signed-in user, and other data that the client loads when it starts. */
export function bootstrapRoutes(service: Service) {
  const router = Router();
  router.get('/ui/bootstrap/me', (request, response) => {
    const session = service.sessions.require(request);
    response.json(createUserRecord(service, session));
  });

  router.get('/ui/bootstrap/dashboards/:name', (_request, response) => {
    response.json({
      widgets: [
        { type: 'TIMESHEET', column: 2 },
        { type: 'ANNOUNCEMENTS', column: 1 },
        { type: 'TODO', column: 1 },
      ],
    });
  });

  router.get('/ui/bootstrap/google/config', (_request, response) => {
    response.json({ client_id: 'halden-voss' });
  });
  // The simulated maps service accepts any key.
  router.get('/ui/bootstrap/google/map-config', (_request, response) => {
    response.json({ map_browser_key: 'sandbox-key', map_client_id: 'halden-voss' });
  });
  return router;
}

export function createUserRecord(service: Service, session: Session) {
  const { id, account_id, company_id, ein_id, parent } = session;
  const employee = getEmployee(service, account_id);
  const settings = settingsOf(employee);
  const { first_name, last_name } = employee;
  const language = languageOfLocale(settings.locale);
  return {
    account_id,
    person_id: account_id + 50_000,
    first_name,
    last_name,
    full_name: nameOfEmployee(employee),
    abbr: initials(employee),
    photo_href: photoAddress(employee),
    ein: describeEmployer(ein_id, language),
    company: { ...getCompany(company_id), enabled_feature_toggles: settings.toggles },
    company_locales: Object.values(locales),
    locale: locales[settings.locale],
    timezone: describeZone(getEmployer(ein_id).zone, language),
    first_week_day: getOwnWeekDay(settings),
    first_screen: { target_url: settings.first_screen },
    preferences: listPreferences(service, employee),
    sub_systems: settings.sub_systems,
    manager: settings.isManager,
    logged_in_with_google: settings.hasDrive ?? false,
    security_items: {},
    navix_search_sources: ['GLOBAL', 'COMPANY'],
    announcements: listToasts(service, employee),
    // The user's role for the help panel. Only users without one can decline the roles that it offers.
    roles: settings.isRoleChanged ? [helpRoles[0]?.role] : [],
    show_personal_experience: settings.hasHelpPanel ?? false,
    environment: { pod: 'sandbox' },
    session: { id, remote: false },
    _links: parent ? { close_account_view: `/ta/CloseAccountView.jsp?ActiveSessionId=${id}` } : {},
  };
}

/** The user's first day of the week, if unusual. Otherwise, it follows the language of the page. */
function getOwnWeekDay({ locale, first_week_day }: UserSettings) {
  const usual = getLocaleFirstWeekday(locale) === 7 ? 'SUN' : 'MON';
  return first_week_day === usual ? undefined : first_week_day;
}

/** The toasts that the client shows after it has started. */
function listToasts({ data }: Service, employee: Employee) {
  const { isAdministrator, isRoleChanged } = settingsOf(employee);
  const { account_id } = employee;
  const kinds = [
    isAdministrator && !data.closedToasts.has(account_id) && 'NAVIX_DOCUMENT',
    isRoleChanged && !data.helpRoles.has(account_id) && 'ROLE_CHANGE',
  ];
  return kinds.filter(Boolean).map((toast_type) => ({ type: 'TOAST', toast_type }));
}

/** An employer with its time zone, as the punch clock needs it. */
export function describeEmployer(id: number, language: Language) {
  const { display_name, zone } = getEmployer(id);
  return { id, display_name, _account_timezone: describeZone(zone, language) };
}
