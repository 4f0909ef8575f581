/*
 * Starts the reports that are due, from a timer that notices when the service's clock reaches a
 * new minute. Each such minute, runSchedules goes through the stored views, collects what is due
 * by the owner's local time, and then sends it in order of priority. A view can be due in three
 * ways, which listDue brings into one form: by email, as a run in the background, and with a
 * payroll.
 */
import type { Server } from 'node:http';
import type { Temporal } from 'temporal-polyfill';
import type { StoredSchedule } from '../../../../ui/platform/reportsFramework/popups/schedule/scheduleRecords';
import { now } from '../../clock';
import { getEmployer } from '../../data/companies';
import { getEmployee } from '../../people';
import type { Service } from '../../Service';
import type { StoredView } from '../reportRecords';
import { isEmailDue, isRunDue } from './isDue';
import { listPayrollsWith, sendWithPayroll } from './payrollRuns';
import { runInBackground, type Sending, sendEmail } from './sendReports';

const MOST_SCHEDULES = 5;
const getSchedule = (view: StoredView) => view.schedule as StoredSchedule | null | undefined;

/** Whether a user has as many scheduled views as are allowed. */
export function isAtScheduleLimit({ data }: Service, company_id: number, account_id: number) {
  // The stored views are keyed by the company's id, a space and the report's key. The space in the
  // prefix keeps company 1 from matching company 12.
  const views = [...data.reportViews].flatMap(([place, own]) =>
    place.startsWith(`${company_id} `) ? own : [],
  );
  // Only enabled schedules for background runs count, not those for emails or payrolls.
  const running = views.filter(
    (view) => view.account_id === account_id && getSchedule(view)?.enabled,
  );
  return running.length >= MOST_SCHEDULES;
}

/** Sends the reports that are due now in their owners' time zones. A failure doesn't stop the rest. */
export async function runSchedules(service: Service) {
  // One moment serves all views, and everything due is collected before the first report is sent,
  // so slow sending can't make a later view miss its minute.
  const moment = now();
  const due = [...service.data.reportViews].flatMap(([place, views]) => {
    const key = place.slice(place.indexOf(' ') + 1);
    return views.flatMap((view) => {
      // Views that come with the report have no owner, and so neither a time zone nor rights to
      // run with.
      if (view.account_id === undefined) return [];
      const { zone } = getEmployer(getEmployee(service, view.account_id).ein_id);
      return listDue({ service, key, view }, moment.toZonedDateTimeISO(zone).toPlainDateTime());
    });
  });
  // The sort is stable, so sendings with equal priority keep the order in which they were found.
  due.sort((one, other) => one.priority - other.priority);
  for (const { send } of due) await send().catch(console.error);
}

interface DueSending {
  /** Scheduled reports with a lower number are sent first. */
  priority: number;
  send: () => Promise<void>;
}

function listDue(sending: Sending, minute: Temporal.PlainDateTime): DueSending[] {
  const { view } = sending;
  const { emailSchedules = [], deliver_with_payroll: delivery } = view;
  const schedule = getSchedule(view);
  return [
    ...emailSchedules
      .filter((email) => isEmailDue(email, minute))
      .map((email) => ({ priority: 0, send: () => sendEmail({ ...sending, schedule: email }) })),
    ...(schedule && isRunDue(schedule, minute)
      ? [{ priority: 0, send: () => runInBackground(sending, schedule) }]
      : []),
    ...listPayrollsWith(sending, minute).map((profile) => ({
      priority: delivery?.priority ?? 0,
      // A payday that several profiles share gives one sending for each of them.
      send: () => sendWithPayroll(sending, profile),
    })),
  ];
}

/** Looks at the schedules once in each minute of the service's clock, until the server is closed. */
export function startSchedules(service: Service, server: Server) {
  const getMinute = () => Math.floor(now().epochMilliseconds / 60_000);
  // Starts with the current minute, so nothing is sent until the next one begins.
  let last = getMinute();
  const timer = setInterval(() => {
    const minute = getMinute();
    if (minute === last) return;
    // Set before the sending starts, since that can take longer than a second and the next tick
    // would otherwise start the same minute again.
    last = minute;
    runSchedules(service).catch(console.error);
  }, 1000);
  // Without this, the timer alone would keep the process running.
  timer.unref();
  server.on('close', () => clearInterval(timer));
}
