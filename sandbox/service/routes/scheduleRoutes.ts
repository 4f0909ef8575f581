/*
 * Manages when views are sent out and who gets them: schedules for emails, delivery along with a
 * payroll, and the lists of payrolls to choose from. `readView` turns a request into a tuple of
 * run, key, report and view id, and most handlers pass it whole to the functions for email
 * schedules or spread it into `getOwnView`. The routes for payroll lists need no report; they work
 * with the service and the kind of list.
 */
import { type Request, Router } from 'express';
import { languageOf } from '../data/languages';
import type { PayrollListKind } from '../data/payrolls';
import { createRun } from '../reports/createRun';
import { openReport } from '../reports/reportCatalog';
import {
  addEmailSchedule,
  changeEmailSchedule,
  deleteEmailSchedule,
  EMAILED_ROWS,
  getEmailSchedule,
  listEmailSchedules,
  type ViewPlace,
} from '../reports/schedules/emailSchedules';
import {
  changeDelivery,
  describeDelivery,
  describePayrollList,
  listItems,
  listPayrollLists,
  savePayrollList,
} from '../reports/schedules/payrollDelivery';
import { isAtScheduleLimit } from '../reports/schedules/runSchedules';
import { sendEmail } from '../reports/schedules/sendReports';
import { getOwnView } from '../reports/views';
import type { Service } from '../Service';

const SETTINGS = '/ui/reports/:key/settings';
const EMAILS = `${SETTINGS}/:id/email-configs`;

/** The schedules by which views run, and the recipients of the rows. */
export function scheduleRoutes(service: Service) {
  const router = Router();
  // The order of the tuple matters, because `getOwnView` receives its parts as separate arguments.
  // The id is undefined on addresses without `:id`. Unlike `readReport`, this opens the report
  // without parameters and takes nothing from the body.
  const readView = (request: Request): ViewPlace => {
    const key = String(request.params.key);
    const run = createRun(service, request, { language: languageOf(request) });
    return [run, key, openReport(key), request.params.id];
  };

  // The GET route for a single view in `reportRoutes` fits this address and the next one too, with
  // the last word as the id. These routes answer only if their router sees the request first.
  router.get(`${SETTINGS}/schedule-report-limit`, (request, response) => {
    // The company comes from the run and the account from the session, and the limit is checked
    // for the two together.
    const [{ company_id }] = readView(request);
    const { account_id } = service.sessions.require(request);
    response.json({ limit_exceeded: isAtScheduleLimit(service, company_id, account_id) });
  });
  router.get(`${SETTINGS}/schedule-info`, (_request, response) => {
    response.json({ show_never_expire_option: true });
  });

  router.get(
    '/ui/screen/tovu.program.reports.email.UiScreen_ReportEmailConfiguration',
    (_request, response) => {
      // Tells the client the same limit on rows that `EMAILED_ROWS` sets on the server, so the two
      // can't drift apart.
      response.json({
        items: [{ id: 'max_rows', visible: true, properties: { limit: EMAILED_ROWS } }],
      });
    },
  );

  router
    .route(EMAILS)
    .get((request, response) => void response.json(listEmailSchedules(readView(request))))
    .post((request, response) => {
      response.status(201).json(addEmailSchedule(readView(request), request.body));
    });
  // Sends a schedule's email at once. The schedule is named in the body as `config_id`, not in the
  // address, and the answer waits until `sendEmail` has finished.
  router.post(`${EMAILS}/emailed`, async (request, response) => {
    const place = readView(request);
    const [, key] = place;
    const schedule = getEmailSchedule(place, request.body.config_id);
    await sendEmail({ service, key, view: getOwnView(...place), schedule, isAsked: true });
    response.json({});
  });
  router
    .route(`${EMAILS}/:schedule`)
    .get((request, response) => {
      response.json(getEmailSchedule(readView(request), request.params.schedule));
    })
    .put((request, response) => {
      const { schedule } = request.params;
      response.json(changeEmailSchedule(readView(request), schedule, request.body));
    })
    .delete((request, response) => {
      deleteEmailSchedule(readView(request), request.params.schedule);
      response.json({});
    });

  router
    .route(`${SETTINGS}/:id/deliver-with-payroll`)
    .get((request, response) => {
      response.json(describeDelivery(getOwnView(...readView(request))));
    })
    .put((request, response) => {
      changeDelivery(getOwnView(...readView(request)), request.body);
      response.json({});
    });

  // Both kinds get the same set of routes. The kind is part of the address, as in
  // `/ui/payroll-types/lists`, and is also the value passed to the functions.
  const LISTS: PayrollListKind[] = ['pay-period-profiles', 'payroll-types'];
  for (const kind of LISTS) {
    const path = `/ui/${kind}/lists`;
    const readWriter = (request: Request) => ({ service, language: languageOf(request) });
    router
      .route(path)
      .get((_request, response) => void response.json(listPayrollLists(service, kind)))
      .post((request, response) => {
        savePayrollList(readWriter(request), kind, request.body);
        response.json({});
      });
    // Has to be registered before the route with `:id`, which would otherwise take
    // "available-items" for the id of a list.
    router.get(`${path}/available-items`, (_request, response) => {
      response.json(listItems(kind));
    });
    router
      .route(`${path}/:id`)
      .get((request, response) => {
        response.json(describePayrollList(service, kind, request.params.id));
      })
      .put((request, response) => {
        // The id as the last argument names the list to change; the POST route above leaves it
        // out.
        savePayrollList(readWriter(request), kind, request.body, request.params.id);
        response.json({});
      });
  }
  return router;
}
