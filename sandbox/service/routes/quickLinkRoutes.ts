/*
 * Builds the links and actions that belong to an employee, the company, payroll or a pay
 * statement. Only the employee route depends on the user: it reads the record through readVisible,
 * and takes the user's role from the settings to add links and choose actions. The other routes
 * give fixed links, which differ only in language. toPerson makes addresses within the profile,
 * and toLink makes those of other pages.
 */
import { type Request, Router } from 'express';
import { type Employee, nameOfEmployee } from '../data/employees';
import { languageOf, type Text, text } from '../data/languages';
import { settingsOf } from '../data/users';
import { getSignedIn } from '../people';
import type { Service } from '../Service';
import { readVisible } from './employeeRoutes';

/** Links from a record to other pages, and actions for the record. */
export function quickLinkRoutes(service: Service) {
  const router = Router();

  router.get('/ui/employees/:id/quick-links', (request, response) => {
    const employee = readVisible(service, request);
    // Two people matter here: the links are about `employee`, but the role is that of the
    // signed-in user.
    const { isManager } = settingsOf(getSignedIn(service, request));
    // Managers get two more links. The one for hours searches for the full name, and the one for
    // namesakes for the last name only, so that it finds others, too. For everyone else, the empty
    // list adds no entry.
    response.json({
      quick_links: [
        { ...toPerson(employee), display_name: nameOfEmployee(employee), type: 'EMPLOYEE_PROFILE' },
        {
          display_name: TEXTS.person[languageOf(request)],
          type: 'EMPLOYEE_SECTIONS',
          children: SECTIONS.map(({ section, label }) => ({
            ...toPerson(employee, section),
            display_name: label[languageOf(request)],
            type: `EMPLOYEE_${section.toUpperCase()}`,
          })),
        },
        ...(isManager
          ? [
              toLink(request, TEXTS.hours, 'TEAM_HOURS', '/team/hours', nameOfEmployee(employee)),
              toLink(request, TEXTS.namesakes, 'TEAM_PEOPLE', '/team/people', employee.last_name),
            ]
          : []),
      ],
      quick_actions: listActions(service, request, employee).map((type) => ({ type })),
      quick_orvantis_actions: [],
    });
  });

  router.get('/ui/companies/:id/company-quick-links', (request, response) => {
    response.json({
      company_quick_links: [
        toLink(request, TEXTS.people, 'TEAM_PEOPLE', '/team/people'),
        toLink(request, TEXTS.costCenters, 'COST_CENTERS', '/settings/costCenters'),
      ],
    });
  });

  // All pay is calculated from hours, so payroll only has a link to them.
  router.get('/ui/pay/payroll-quick-links', (request, response) => {
    response.json({
      payroll_quick_links: [toLink(request, TEXTS.hours, 'TEAM_HOURS', '/team/hours')],
    });
  });
  router.get('/ui/pay-statements/:id/quick-links', (request, response) => {
    response.json({
      quick_links: [toLink(request, TEXTS.timesheet, 'TIMESHEET', '/time/timesheet/timesheets')],
    });
  });
  return router;
}

function listActions(service: Service, request: Request, employee: Employee) {
  const user = getSignedIn(service, request);
  const { isManager, isAdministrator } = settingsOf(user);
  // This compares objects, not ids, so it relies on both lookups returning the same stored
  // employee.
  const isOwn = user === employee;
  // Each condition gives either a type or `false`, and the filter drops the latter. A manager who
  // isn't an administrator gets "COMMUNICATE" and "REQUEST_TIME_OFF" for a colleague, but only
  // "REQUEST_TIME_OFF" for their own record.
  return [
    isAdministrator && !isOwn && 'LOGIN_AS_EMPLOYEE',
    !isOwn && 'COMMUNICATE',
    (isManager || isOwn) && 'REQUEST_TIME_OFF',
  ].filter((type) => type !== false);
}

/** The page about an employee, or one of its sections. */
function toPerson({ account_id }: Employee, section?: string) {
  // The address already has a query, so the section follows with `&`.
  const page = `/manage/myEmployees/employeeInformation/profile?id=${account_id}`;
  return { spa_href: section ? `${page}&section=${section}` : page };
}

/** `search` is the text that the page searches for. */
function toLink(request: Request, label: Text, type: string, page: string, search?: string) {
  // A name may contain characters with a meaning in addresses. Unencoded, an `&` would end the
  // search text early. A missing or empty text gives the plain page.
  return {
    display_name: label[languageOf(request)],
    type,
    spa_href: search ? `${page}?q=${encodeURIComponent(search)}` : page,
  };
}

/**
 * `section` is used twice: unchanged in the address and in capitals in the type. "timeOff" gives
 * `&section=timeOff` and "EMPLOYEE_TIMEOFF", so a new name changes both.
 */
const SECTIONS = [
  { section: 'contact', label: text('Contact details', 'Kontaktdaten', 'Coordonnées') },
  { section: 'job', label: text('Job', 'Tätigkeit', 'Poste') },
  { section: 'timeOff', label: text('Time off', 'Abwesenheiten', 'Congés') },
];

const TEXTS = {
  person: text('Personal file', 'Personalakte', 'Dossier personnel'),
  hours: text('Hours', 'Stunden', 'Heures'),
  namesakes: text('People with this name', 'Personen mit diesem Namen', 'Personnes de ce nom'),
  people: text('People', 'Personen', 'Personnes'),
  costCenters: text('Cost centers', 'Kostenstellen', 'Centres de coûts'),
  timesheet: text('Timesheet', 'Stundenzettel', 'Feuille de temps'),
};
