import type { Server } from 'node:http';
import type { StoredSchedule } from '../../../../ui/platform/reportsFramework/popups/schedule/scheduleRecords';
import { now } from '../../clock';
import { getEmployer } from '../../data/companies';
import { getEmployee } from '../../people';
import type { Service } from '../../Service';
import type { StoredView } from '../views';
import { isEmailDue, isRunDue } from './isDue';
import { runInBackground, sendEmail } from './sendReports';

const MOST_SCHEDULES = 5;
const getSchedule = (view: StoredView) => view.schedule as StoredSchedule | null | undefined;

/** Whether somebody has as many views that run by themselves as are allowed. */
export function isAtScheduleLimit({ data }: Service, company_id: number, account_id: number) {
  const views = [...data.reportViews].flatMap(([place, own]) =>
    place.startsWith(`${company_id} `) ? own : [],
  );
  const running = views.filter(
    (view) => view.account_id === account_id && getSchedule(view)?.enabled,
  );
  return running.length >= MOST_SCHEDULES;
}

/** Sends all that is due in this minute, each by its owner's clock. */
export async function runSchedules(service: Service) {
  const moment = now();
  for (const [place, views] of service.data.reportViews) {
    const key = place.slice(place.indexOf(' ') + 1);
    for (const view of views) {
      if (view.account_id === undefined) continue;
      const { zone } = getEmployer(getEmployee(service, view.account_id).ein_id);
      const minute = moment.toZonedDateTimeISO(zone).toPlainDateTime();
      const sending = { service, key, view };
      for (const schedule of view.emailSchedules ?? []) {
        if (isEmailDue(schedule, minute)) await sendEmail({ ...sending, schedule });
      }
      const schedule = getSchedule(view);
      if (schedule && isRunDue(schedule, minute)) await runInBackground(sending, schedule);
    }
  }
}

/** Looks at the schedules once in each minute of the service's clock, until the server is closed. */
export function startSchedules(service: Service, server: Server) {
  const getMinute = () => Math.floor(now().epochMilliseconds / 60_000);
  let last = getMinute();
  const timer = setInterval(() => {
    const minute = getMinute();
    if (minute === last) return;
    last = minute;
    runSchedules(service).catch(console.error);
  }, 1000);
  timer.unref();
  server.on('close', () => clearInterval(timer));
}
