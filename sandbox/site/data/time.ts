import { quietService, read, siteService, TOLD_IN_FORM } from './siteService';

export interface WorkDay {
  date: string;
  minutes: number;
  /** Times of day such as "08:05"; absent on a day without work. */
  start: string | null;
  end: string | null;
  break_minutes: number;
  job: string;
  status: 'OPEN' | 'APPROVED';
}

export interface Clock {
  /** A moment in UTC. */
  clocked_in_at: string | null;
}

export interface WorkWeek extends Clock {
  days: WorkDay[];
  target_minutes: number;
}

interface Timesheet {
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

export const loadWeek = () => read<WorkWeek>('/ui/time/week');
export const loadTimesheet = () => read<Timesheet>('/ui/time/timesheet');
export const loadTimeOff = () => read<TimeOff>('/ui/time/off');

/** A save may be answered with nothing; then what it has changed is read anew. */
export const saveClock = async (clocked_in: boolean) =>
  (await siteService.put<Clock | null>('/ui/time/clock', { clocked_in })) ?? loadWeek();

export const requestTimeOff = async (request: Pick<TimeOffRequest, 'kind' | 'from' | 'to'>) =>
  (await quietService.post<TimeOff | null>('/ui/time/off', request, undefined, TOLD_IN_FORM)) ??
  loadTimeOff();

export const withdrawTimeOff = async (id: number) =>
  (await siteService.delete<TimeOff | null>(`/ui/time/off/${id}`)) ?? loadTimeOff();

/** Completes a day on which the person forgot to clock out; its end may be "00:00". */
export const saveWorkDay = async (
  date: string,
  day: Pick<WorkDay, 'start' | 'end' | 'break_minutes'>,
) => {
  const path = `/ui/time/timesheet/${date}`;
  const answer = await quietService.put<Timesheet | null>(path, day, undefined, TOLD_IN_FORM);
  return answer ?? loadTimesheet();
};
