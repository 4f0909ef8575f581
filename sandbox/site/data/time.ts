import { localize } from '@tovu/i18n';
import { getTodayDate } from '../../../ui/platform/core/dates/companyNow';
import { isUnanswered } from '../../../ui/platform/core/http/isUnanswered';
import { Device } from '../../../ui/platform/core/shell/Device';
import { StorageService } from '../../../ui/platform/core/storage/StorageService';
import { DEVICE_KEYS } from '../../../ui/platform/core/user/UserConfig';
import type { CostCenter } from './costCenters';
import { holds } from './holds';
import { isLike, type Sample } from './isLike';
import { saveChanges } from './saveChanges';
import { quietService, readList, siteService, TOLD_IN_FORM } from './siteService';
import '../../../ui/platform/core/http/texts';

export interface WorkDay {
  date: string;
  /** The minutes worked, up to now if the employee is still at work. 0 if the clock-out was forgotten. */
  minutes: number;
  /** When the employee started to work, such as "08:05", or `null` on a day without work. */
  start: string | null;
  end: string | null;
  break_minutes: number;
  job: string;
  /** Why the employee was absent all day. */
  absence?: string | null;
  /** The cost center on which the hours are booked. */
  cost_center: CostCenter | null;
  status: 'OPEN' | 'APPROVED';
}

export interface WorkWeek {
  /** In UTC. `null` if the user isn't clocked in. */
  clocked_in_at: string | null;
  days: WorkDay[];
  target_minutes: number;
}

export interface Timesheet {
  days: WorkDay[];
}

export interface TimeOff {
  balances: { kind: string; label: string; days_left: number; allowance: number }[];
  requests: TimeOffRequest[];
}

export interface TimeOffRequest {
  id: number;
  kind: string;
  label: string;
  from: string;
  to: string;
  days: number;
  status: 'PENDING' | 'APPROVED';
}

const TIMESHEET: Sample<Timesheet> = { days: [{ date: '' }] };
const WEEK: Sample<WorkWeek> = { ...TIMESHEET, clocked_in_at: null, target_minutes: 0 };
const TIME_OFF: Sample<TimeOff> = { balances: [{}], requests: [{ from: '', to: '' }] };

export const loadWeek = () => readList<WorkWeek>('/ui/time/week', WEEK);
export const loadTimesheet = () => loadTimesheetOf();
/** Loads the timesheet of an employee whom the user manages, by default the user's own. */
export const loadTimesheetOf = (accountId?: number) =>
  readList<Timesheet>(getTimesheetPath(accountId), TIMESHEET);
const getTimesheetPath = (accountId?: number) =>
  accountId ? `/ui/employees/${accountId}/timesheet` : '/ui/time/timesheet';
export const loadTimeOff = () => readList<TimeOff>('/ui/time/off', TIME_OFF);
/** Loads the time off of an employee whom the user manages. */
export const loadTimeOffOf = (accountId: number) =>
  readList<TimeOff>(`/ui/employees/${accountId}/time-off`, TIME_OFF);

/** Clocks in or out. Resolves with the updated week. */
export async function saveClock(clocked_in: boolean, onUnreached?: () => void) {
  const week = await siteService.confirm<WorkWeek>(
    siteService.put('/ui/time/clock', { clocked_in }),
    {
      sample: WEEK,
      readAnew: loadWeek,
      isSaved: ({ clocked_in_at }) => Boolean(clocked_in_at) === clocked_in,
      onUnreached,
    },
  );
  if (Device.hybrid) storeAttendance().catch(console.error);
  return week;
}

/** Stores whether the user is clocked in, which the phone app shows when there is no network. */
async function storeAttendance() {
  const path = '/ui/bootstrap/mobile';
  const phone = await quietService.get(path, undefined, undefined, { isBackground: true });
  if (!isLike<{ attendance: object }>(phone, { attendance: {} })) return;
  await StorageService.setAsync(DEVICE_KEYS.ATTENDANCE, phone.attendance);
}

export const requestTimeOff = (request: Pick<TimeOffRequest, 'kind' | 'from' | 'to'>) =>
  quietService.confirm<TimeOff>(
    quietService.post('/ui/time/off', request, undefined, TOLD_IN_FORM),
    {
      sample: TIME_OFF,
      readAnew: loadTimeOff,
      isSaved: ({ requests }) => requests.some((stored) => holds(stored, request)),
    },
  );

export const withdrawTimeOff = (id: number) =>
  siteService.confirm<TimeOff>(siteService.delete(`/ui/time/off/${id}`), {
    sample: TIME_OFF,
    readAnew: loadTimeOff,
    isSaved: ({ requests }) => !requests.some((request) => request.id === id),
  });

/** Whether an employee forgot to clock out. A night shift that is still running has minutes already. */
export const isPunchMissing = ({ date, start, end, minutes }: WorkDay) =>
  Boolean(start && !end && !minutes && date < getTodayDate());

/** Whether a day can be completed or corrected: it is over, and nobody has approved it. */
export const isDayOpen = (day: WorkDay) =>
  isPunchMissing(day) || Boolean(day.end && day.date < getTodayDate() && day.status === 'OPEN');

/** The values of a day that users can enter. */
export type DayEntries = Pick<WorkDay, 'start' | 'end' | 'break_minutes' | 'cost_center'>;

export const pickEntries = ({ start, end, break_minutes, cost_center }: WorkDay): DayEntries => ({
  start,
  end,
  break_minutes,
  cost_center,
});

/** Completes or corrects a day; its end may be "00:00". */
export const saveWorkDay = (date: string, day: DayEntries, known: DayEntries, accountId?: number) =>
  saveChanges<Timesheet, DayEntries>(`${getTimesheetPath(accountId)}/${date}`, day, known, {
    sample: TIMESHEET,
    readAnew: () => loadTimesheetOf(accountId),
    isSaved: ({ days }, changes) => days.some((stored) => holds(stored, { ...changes, date })),
  });

/** Approves requests for time off. If the response is lost, only their list shows the result. */
export async function approveTimeOff(requests: readonly unknown[]) {
  const path = '/ui/time/off/approvals';
  const approval = quietService.post(path, { requests }, undefined, TOLD_IN_FORM);
  const answer = await approval.catch((failure) => {
    if (!isUnanswered(failure)) throw failure;
  });
  const isTold = isLike<{ approved: number }>(answer, { approved: 0 });
  return isTold ? answer.approved : quietService.refuse(localize('core.saveUnanswered'));
}
